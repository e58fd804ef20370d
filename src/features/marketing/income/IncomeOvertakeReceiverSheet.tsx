// Asks to whom at the employer the signed application is to be sent.
import { validateEmail } from '@/core/validation/validation';
import { useTranslation } from '@/i18n/useTranslation';
import { Notification, NotificationType } from '@/ui/feedback/Notification';
import { FormField } from '@/ui/form/FormField';
import { Text } from '@/ui/text/Text';
import { track } from './application';
import { SheetStep } from './SheetStep';
import { useCheckedField } from './useCheckedField';

const texts = 'incomeOvertake.sheet.application';

interface Props {
  receiver: string;
  hasEntries: boolean;
  /**
   * Takes each edit of the address up to the sheet, which keeps it among the application's
   * changes. It is therefore still there when the user goes back to the preview and returns.
   */
  onChange: (receiver: string) => void;
  onSign: () => void;
  onLeave: () => void;
}

export const IncomeOvertakeReceiverSheet = ({ receiver, hasEntries, onChange, onSign, onLeave }: Props) => {
  // Validity is worked out on each render, while the field shows the error that `useCheckedField`
  // reports.
  const { hasError, check } = useCheckedField(Boolean(validateEmail(receiver)));
  const { t } = useTranslation();

  // Reached from the button and from submitting the field. The second way isn't stopped by a
  // disabled button, so the check here is what keeps an invalid address from being signed.
  const sign = () => {
    track('Confirm application button clicked');
    if (check()) onSign();
  };

  // An empty field disables the button without showing an error.
  const action = { title: t(`${texts}.sign`), disabled: !receiver || hasError, handleClick: sign };

  return (
    <SheetStep title={t(`${texts}.receiverTitle`)} action={action} onBack={onLeave} hasEntries={hasEntries}>
      <Text variant="P16Bold">{t(`${texts}.receiver.textTitle`)}</Text>
      <Text variant="P14" tone="secondary">
        {t(`${texts}.receiver.text`)}
      </Text>
      <FormField
        label={t(`${texts}.receiver.emailInput`)}
        value={receiver}
        keyboardType="email-address"
        error={hasError && t('emailValidationError')}
        onChange={onChange}
        onBlur={check}
        onSubmit={sign}
      />
      <Notification type={NotificationType.INFO} title={t(`${texts}.receiver.notification`)} />
    </SheetStep>
  );
};
