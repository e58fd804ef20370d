/*
 * Draws the amount field of both transfer forms inside a bubble, with the currency above and the
 * available funds below. It keeps no state: the text comes in as amount and goes out through
 * onChange. One error shows at a time, in this order: a mistake in the typed text, funds that fall
 * short, then the caller's own error.
 */
import ArrowRightLeftIcon from 'lucide/dist/esm/icons/arrow-right-left.mjs';
import type { Ref } from 'react';
import type { TextInputInstance } from 'react-native';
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
  /**
   * Callers spread it in, together with error, from missing.at('amount').
   */
  ref: Ref<TextInputInstance>;
}

/** The amount of a transfer, as the user types it. */
export const TransferAmount = ({ currency, funds, amount, onChange, lacksFunds, error, ref }: Props) => {
  const { t } = useTranslation();
  const getMistake = useAmountMistake();
  return (
    <PaymentAmountBubble
      icon={ArrowRightLeftIcon}
      upperText={currency}
      lowerText={funds}
      error={getMistake(amount) ?? (lacksFunds ? t('formFieldValidation.notEnoughFunds') : error)}
    >
      <PaymentAmount editable ref={ref} currency={currency} amount={amount} onChange={onChange} />
    </PaymentAmountBubble>
  );
};
