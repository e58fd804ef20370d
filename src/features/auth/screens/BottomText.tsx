// A line at the foot of the sign-in screen that leads to a page of the bank.
import { StyleSheet } from 'react-native';
import { openExternalLink } from '@/core/links/links';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useDelayed } from '@/core/useDelayed';
import { Text } from '@/ui/text/Text';
import { IS_TINY } from '@/ui/theme/sizing';

interface Props {
  text?: string;
  linkText: string;
  link: string;
  shouldBeVisible: boolean;
}

const DELAY = 200;

/**
 * Without text only the link shows. On tiny screens the link starts on a new line after the text;
 * elsewhere it follows directly with no space added, so the text has to bring its own.
 */
export const BottomText = ({ text, linkText, link, shouldBeVisible }: Props) => {
  const isVisible = useDelayed(shouldBeVisible, DELAY);
  if (!isVisible) return null;

  const onLinkPressed = () => {
    // The link's text goes along as the event's detail, so a changed or translated text is
    // reported under a different name.
    registerMatomoEvent('Authentication', 'Become client button click', linkText);
    openExternalLink(link);
  };

  return (
    <Text variant={IS_TINY ? 'P14' : 'P16'} align="center" style={styles.line}>
      {text}
      {text && IS_TINY ? '\n' : null}
      <Text role="link" onPress={onLinkPressed} tone="interactive">
        {linkText}
      </Text>
    </Text>
  );
};

const styles = StyleSheet.create({
  line: { paddingVertical: 4 },
});
