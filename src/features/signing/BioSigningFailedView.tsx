/*
 * Shows a failure dialog with a button for each other way to sign, and reports the choice through
 * `close`. A press closes with that row's channel, while a dismissal closes with no result, so the
 * opener can tell the two apart. No signing starts here: that is left to the opener.
 */
import { StyleSheet, View } from 'react-native';
import { SignChannel } from '@/core/signChannel';
import { Pressable } from '@/ui/buttons/Pressable';
import { StateWithIcon } from '@/ui/lists/StateWithIcon';
import { Dialog } from '@/ui/modal/Dialog';
import { ResultContent } from '@/ui/modal/ResultContent';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { MobileIdLogo, SmartIdLogo } from './methodLogos';
import type { DialogControls } from './SigningProvider';

/**
 * The order of the rows is the order of the buttons. `as const` keeps each channel a literal
 * value, which the type below depends on.
 */
const methods = [
  { channel: SignChannel.SMARTID, title: 'authentication.smart_id.smartIdShort', Logo: SmartIdLogo },
  { channel: SignChannel.MOBILEID, title: 'authentication.mobile_id.mobileIdShort', Logo: MobileIdLogo },
] as const;

/**
 * Follows the rows above, so adding one also widens the result that openers have to handle.
 */
export type OtherMethod = (typeof methods)[number]['channel'];

interface Props extends DialogControls<OtherMethod> {
  title: string;
  details?: string;
}

/** Offers Smart-ID and Mobile-ID after a failed biometric signature. */
export const BioSigningFailedView = ({ title, details, visible, close, onHidden }: Props) => {
  const { colorThemeTokens } = useTheme();
  // The arrow in `onClose` takes no arguments, so a dismissal gives undefined whatever the dialog
  // passes. Inside the `map`, `title` is the row's and hides the prop that names the dialog.
  return (
    <Dialog title={title} status="failure" visible={visible} onClose={() => close()} onHidden={onHidden}>
      <ResultContent details={details}>
        {methods.map(({ channel, title, Logo }) => (
          <Pressable
            key={channel}
            role="button"
            onPress={() => close(channel)}
            style={({ pressed }) => [
              styles.choice,
              { backgroundColor: colorThemeTokens.backgroundChampDefault },
              pressed && styles.pressed,
            ]}
          >
            <StateWithIcon
              title={title}
              style={styles.row}
              backgroundColor={colorThemeTokens.backgroundChamp400}
              icon={
                <View style={styles.logo}>
                  <Logo color={colorThemeTokens.textIconPrimary} />
                </View>
              }
            />
          </Pressable>
        ))}
      </ResultContent>
    </Dialog>
  );
};

/**
 * The logos fill their container, so the 22 by 22 box is what gives them a size.
 */
const styles = StyleSheet.create({
  choice: { borderRadius: Sizing.borderRadius.base },
  row: { backgroundColor: 'transparent' },
  pressed: { opacity: 0.5 },
  logo: { width: 22, height: 22 },
});
