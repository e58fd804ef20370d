/*
 * Shows an overdue amount as a row in the error tone, with a dialog behind it that explains the
 * debt.
 */
import TriangleAlertIcon from 'lucide/dist/esm/icons/triangle-exclamation-point.mjs';
import { type Amount, formatMoney } from '@/core/money/amount';
import { useTranslation } from '@/i18n/useTranslation';
import { ValueRow } from '@/ui/lists/ValueRow';
import { useDialogs } from '@/ui/modal/useDialogs';
import { infoModalOption } from './cardTexts';

/** What is overdue on a card's credit. A press explains how to pay it. */
export const CreditDebt = ({ amount }: { amount: Amount }) => {
  const { t } = useTranslation();
  const { inform } = useDialogs();
  const explain = () => {
    // The title and text are chosen by `infoModalOption`, which gets the debt alone, so nothing
    // else about the card can affect them.
    const { title, details } = infoModalOption({ loanDebt: amount }, t);
    inform({ title, body: details, status: 'warning' });
  };
  return (
    <ValueRow
      icon={TriangleAlertIcon}
      label={t('cardsView.actions.debt')}
      value={formatMoney(amount)}
      valueTone="error"
      onPress={explain}
    />
  );
};
