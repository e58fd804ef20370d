// The amount, its currency, and what the payer's account holds.
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { fundsOf, getAccount } from '@/banking/accounts/accountSelection';
import { PaymentAmount } from '@/banking/payments/PaymentAmount';
import { PaymentBubble } from '@/banking/payments/PaymentBubble';
import { formatMoney } from '@/core/money/amount';
import { toSentAmount } from '@/core/money/typedAmount';
import { useAccountsSelector } from '@/core/store/selectors';
import { testID } from '@/core/testID';
import { useTranslation } from '@/i18n/useTranslation';
import { WithFieldError } from '@/ui/form/FieldError';
import { useAmountMistake } from '@/ui/form/useAmountText';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';
import type { MissingInPayment } from './useMissingInPayment';
import type { PaymentDraft } from './usePaymentDraft';

interface Props {
  draft: PaymentDraft;
  missing: MissingInPayment;
  recipientCanBeUpdated: boolean;
  currencySelect: ReactNode;
}

export const CenterBubble = ({ draft, missing, recipientCanBeUpdated, currencySelect }: Props) => {
  const accounts = useAccountsSelector();
  const { t } = useTranslation();
  const getMistake = useAmountMistake();
  const { ref, error } = missing.at('amount');
  const { amount, beneficiaryName, remitterAccount } = draft.order;
  const [typedAmount, setTypedAmount] = useState(amount.value);
  const payer = getAccount(accounts, remitterAccount, undefined);
  const balance = (payer && formatMoney(fundsOf(payer))) || t('statementView.noAmount');

  const onAmountChange = (typed: string) => {
    setTypedAmount(typed);
    draft.update({ amount: { ...draft.getOrder().amount, value: toSentAmount(typed) } });
  };

  return (
    <View style={styles.block}>
      <WithFieldError error={getMistake(typedAmount) ?? error}>
        <PaymentBubble name={beneficiaryName} newReceiver={recipientCanBeUpdated}>
          {currencySelect}
          <PaymentAmount
            editable
            ref={ref}
            amount={typedAmount}
            currency={amount.currency}
            onChange={onAmountChange}
          />
          <Text
            variant="L12Tight"
            tone="secondary"
            align="center"
            style={styles.balance}
            {...testID('account-balance')}
          >
            {`${t('paymentForm.availableBalance')}: ${balance}`}
          </Text>
        </PaymentBubble>
      </WithFieldError>
    </View>
  );
};

const styles = StyleSheet.create({
  block: { alignSelf: 'center', marginVertical: Sizing.spacer.small },
  balance: { minHeight: MIN_TOUCH_SIZE, maxWidth: '80%', paddingTop: Sizing.spacer.small },
});
