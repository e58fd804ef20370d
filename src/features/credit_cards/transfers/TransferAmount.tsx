import ArrowRightLeftIcon from 'lucide/dist/esm/icons/arrow-right-left.mjs';
import { PaymentAmount } from '@/banking/payments/PaymentAmount';
import { PaymentAmountBubble } from '@/banking/payments/PaymentAmountBubble';
import { useTranslation } from '@/i18n/useTranslation';
import { useAmountMistake } from '@/ui/form/useAmountText';

interface Props {
  currency: string;
  /** What the payer has available. */
  funds: string | undefined;
  amount: string;
  onChange: (amount: string) => void;
  lacksFunds: boolean;
  /** Shown when nothing is wrong with the amount itself. */
  error: string | false | undefined;
}

/** The amount of a transfer, as the user types it. */
export const TransferAmount = ({ currency, funds, amount, onChange, lacksFunds, error }: Props) => {
  const { t } = useTranslation();
  const getMistake = useAmountMistake();
  return (
    <PaymentAmountBubble
      icon={ArrowRightLeftIcon}
      upperText={currency}
      lowerText={funds}
      error={getMistake(amount) ?? (lacksFunds ? t('formFieldValidation.notEnoughFunds') : error)}
    >
      <PaymentAmount editable currency={currency} amount={amount} onChange={onChange} />
    </PaymentAmountBubble>
  );
};
