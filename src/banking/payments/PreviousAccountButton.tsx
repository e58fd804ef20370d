import { useTranslation } from '@/i18n/useTranslation';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import type { Recipient, TypedRecipient } from './typedRecipient';

interface Props {
  entered: Recipient;
  filled: Recipient;
  onPress: (typed: TypedRecipient) => void;
}

/** For an account field that is empty since another name was typed: that may have been only a correction. */
export const PreviousAccountButton = ({ entered, filled: { name, accountNumber }, onPress }: Props) => {
  const { t } = useTranslation();
  if (entered.accountNumber || !accountNumber || !name) return null;
  return (
    <TransparentButton
      brandedButton
      title={t('paymentForm.previousAccount', { name })}
      handleClick={() => onPress({ accountNumber })}
    />
  );
};
