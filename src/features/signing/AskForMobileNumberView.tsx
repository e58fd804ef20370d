/*
 * Lets a person type a mobile number in a full-screen overlay and writes it, with the country
 * prefix, into the configuration. While it is edited, the number lives in local state without the
 * prefix, and `missing` checks it on each render and guards the confirming. The result goes out
 * through `close`: 'stored' once the number has been handed to the configuration, 'back' from the
 * arrow, the lower button and the back press.
 */
import ArrowLeftIcon from 'lucide/dist/esm/icons/arrow-left.mjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { changeConfiguration, getConfiguration } from '@/core/configuration/configurationRecord';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { useSpokenText } from '@/ui/accessibility/spokenTexts';
import { IconButton } from '@/ui/buttons/IconButton';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { useMissing } from '@/ui/form/useMissing';
import { KeyboardAvoidingModalContainer } from '@/ui/layout/keyboard';
import { CustomSafeArea } from '@/ui/layout/safeArea';
import { FullScreenOverlay } from '@/ui/modal/FullScreenOverlay';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { mobileNumberMistake, withoutPrefix, withPrefix } from './mobileNumber';
import { PhoneNumberInputField } from './PhoneNumberInputField';
import type { DialogControls } from './SigningProvider';

/** Asks for the number that Mobile-ID needs, and stores it for the last person. */
export const AskForMobileNumberView = ({ visible, close, onHidden }: DialogControls<'stored' | 'back'>) => {
  const { t } = useTranslation();
  const spoken = useSpokenText();
  const { colorThemeTokens } = useTheme();
  // Read once, by the lazy initializer, so it stays the number from when the view mounted, even
  // after `onConfirm` has written another. It fills the field at first and is then what the typed
  // number is checked beside.
  const [storedNumber] = useState(() => withoutPrefix(getConfiguration().lastPerson?.phoneNumber ?? ''));
  const [number, setNumber] = useState(storedNumber);

  // Worked out anew on each render, so the mistake follows the typing. The key `number` has to
  // match the one in `missing.at('number')` below.
  const missing = useMissing({
    number: mobileNumberMistake(number, storedNumber, t),
  });

  // Leaves the configuration as it was.
  const onBack = () => close('back');

  // The button and the keyboard's submit share this handler, so neither goes around the guard.
  const onConfirm = missing.guard(() => {
    // The spread comes first, so that the person's other fields survive and `phoneNumber` alone is
    // replaced. With no last person the empty value is kept, rather than an object that holds
    // nothing but a number.
    changeConfiguration(({ lastPerson }) => ({
      lastPerson: lastPerson && { ...lastPerson, phoneNumber: withPrefix(number) },
    }));
    close('stored');
  });

  // `visible` also drives the field's `isActive`, so the field gives up the focus as the closing
  // begins and not when the overlay has gone.
  return (
    <FullScreenOverlay
      name={t('askForMobileNumberView.title')}
      visible={visible}
      onHidden={onHidden}
      disableCloseOnDrag
      disableCloseOnBackdropPress
      onBackPress={onBack}
    >
      <KeyboardAvoidingModalContainer
        style={[styles.page, { backgroundColor: colorThemeTokens.backgroundChampDefault }]}
      >
        <CustomSafeArea style={styles.content}>
          <View style={styles.form}>
            <IconButton
              icon={ArrowLeftIcon}
              label={spoken('back')}
              onPress={onBack}
              style={styles.back}
              automationId={AutomationIds.backArrow}
            />
            <Text variant="P20Bold" role="heading">
              {t('askForMobileNumberView.title')}
            </Text>
            <PhoneNumberInputField
              {...missing.at('number')}
              phoneNumber={number}
              isActive={visible}
              handleChange={setNumber}
              onSubmit={onConfirm}
            />
          </View>
          <PrimaryButton
            title={t('paymentConfirmForm.confirm')}
            handleClick={onConfirm}
            incomplete={missing.isIncomplete}
          />
          <TransparentButton title={t('automatedPayments.failureDetails.closeButton')} handleClick={onBack} />
        </CustomSafeArea>
      </KeyboardAvoidingModalContainer>
    </FullScreenOverlay>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flex: 1, gap: Sizing.spacer.small },
  form: { flex: 1, gap: Sizing.spacer.largeBase, paddingTop: Sizing.spacer.base },
  back: { alignSelf: 'flex-start' },
});
