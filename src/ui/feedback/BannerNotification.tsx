// A card that invites the user to set something up.
import { StyleSheet } from 'react-native';
import { testID } from '@/core/testID';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { Paper } from '@/ui/layout/Paper';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

interface Props {
  title: string;
  details: string;
  buttonText: string;
  buttonAction: () => void;
}

/**
 * The texts carry the automation ids of a modal's title and description, so a search for those ids
 * finds them here too, even while no modal is open.
 */
export const BannerNotification = ({ title, details, buttonText, buttonAction }: Props) => (
  <Paper style={styles.card}>
    <Text variant="P16Bold" {...testID(AutomationIds.modal.title)}>
      {title}
    </Text>
    <Text variant="P14" {...testID(AutomationIds.modal.desc)}>
      {details}
    </Text>
    <SecondaryButton title={buttonText} handleClick={buttonAction} style={styles.button} />
  </Paper>
);

/**
 * The button's margin adds to the card's gap, which sets it further from the details than the
 * details are from the title.
 */
const styles = StyleSheet.create({
  card: { gap: Sizing.spacer.macro, padding: Sizing.spacer.base },
  button: { marginTop: Sizing.spacer.small },
});
