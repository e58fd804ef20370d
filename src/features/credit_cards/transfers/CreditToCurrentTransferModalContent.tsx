// Moves money from a card's credit to the current account that it is linked to.

import { useState } from 'react';
import { View } from 'react-native';
import { notEnoughFunds } from '@/banking/accounts/notEnoughFunds';
import { requestCardsRefresh } from '@/banking/cards/cardEvents';
import { cardTitle } from '@/banking/cards/cardTexts';
import { MAX_DESCRIPTION_LENGTH_FOR_EXTERNAL_BANK } from '@/banking/payments/orderValidation';
import { moneyValues } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import type { CreditCard } from '@/core/store/cardRecords';
import { useProfileSelector, useTheAccountSelector } from '@/core/store/selectors';
import { FinePrint } from '@/features/credit_cards/FinePrint';
import { useTranslation } from '@/i18n/useTranslation';
import { FormField } from '@/ui/form/FormField';
import { useMissing } from '@/ui/form/useMissing';
import { Text } from '@/ui/text/Text';
import { TransferAmount } from './TransferAmount';
import { TransferCard, TransferSheet } from './TransferSheet';
import { beneficiaryNameOf, checkAmount, createTransferOrder, inSystemCurrency } from './transferRules';
import { useCreditCardPaymentActions } from './useCreditCardPaymentActions';

const TEXTS = 'creditCard.transferToCurrentAccount';

/**
 * Stands both above the form's amount and as the heading of the confirmation step, so the receiver
 * reads the same in both. With an account name, the number and the bank go in a second line;
 * without one, the number alone takes the place of the name.
 */
const ReceivingAccount = ({ card }: { card: CreditCard }) => {
  const { t } = useTranslation();
  const account = useTheAccountSelector(card.cardAccount, systemCurrency);
  // When the selector yields no account, an ordinary card shows nothing here, while an additional
  // card goes on and shows the bare number from card.cardAccount.
  if (!account && !card.isAdditionalCard) return null;
  return (
    <View>
      <Text variant="P16Bold" align="center">
        {account?.accountName || card.cardAccount}
      </Text>
      {account?.accountName ? (
        <Text variant="P12" tone="secondary" align="center">
          {`${card.cardAccount} ${t('ruvoBankShort')}`}
        </Text>
      ) : null}
    </View>
  );
};

interface Props {
  card: CreditCard;
  onClose: () => void;
}

/**
 * Holds what is typed and derives the amount, the errors and the order from it on each render;
 * TransferSheet then sends the order and swaps the form for the confirmation.
 */
export const CreditToCurrentTransferModalContent = ({ card, onClose }: Props) => {
  const { t } = useTranslation();
  const profile = useProfileSelector();
  const actions = useCreditCardPaymentActions('toAccount', { card, onClose });
  const [typedAmount, setTypedAmount] = useState('');
  const defaultDescription = t(`${TEXTS}.defaultDescriptionValue`);
  // Prefilled, so the description can be left as it is. Both hasEntries and isReplaceable compare
  // with the default text: while the two are equal, the description doesn't count as entered.
  const [typedDescription, setTypedDescription] = useState<string>(defaultDescription);

  const funds = card.loanMonthlyAvailable.value;
  // Typing 1 443,60 against funds of 1443.60 gives the amount 1443.60; typing 1 443,61 gives
  // lacksFunds and no amount.
  const { amount, lacksFunds } = checkAmount(typedAmount, funds);
  const description = typedDescription.trim();
  // checkAmount also leaves out the amount when the funds fall short, so lacksFunds has to be
  // looked at first, or an amount that is too large would be reported as a required field.
  const missing = useMissing({
    amount: lacksFunds ? notEnoughFunds(requestCardsRefresh) : !amount && t('formFieldValidation.required'),
    description: !description,
  });
  // Trimming makes a description of mere spaces empty, and then there is no order. The Pay button
  // and submitting the description field both send this same order, behind missing.guard.
  const order =
    amount && description
      ? createTransferOrder({
          from: inSystemCurrency(card.loanAccount),
          to: card.cardAccount,
          beneficiaryName: beneficiaryNameOf(card, profile),
          amount,
          description,
        })
      : undefined;

  return (
    <TransferSheet
      actions={actions}
      order={order}
      missing={missing}
      hasEntries={typedAmount !== '' || typedDescription !== defaultDescription}
      confirmation={{
        heading: <ReceivingAccount card={card} />,
        source: cardTitle(card, t),
        payerName: profile.customerName,
        canConfirm: true,
      }}
    >
      <TransferCard card={card} />
      <ReceivingAccount card={card} />
      <TransferAmount
        {...missing.at('amount')}
        currency={systemCurrency}
        funds={funds && t(`${TEXTS}.availableBalance`, moneyValues(card.loanMonthlyAvailable))}
        amount={typedAmount}
        onChange={setTypedAmount}
        lacksFunds={lacksFunds}
      />
      <FormField
        {...missing.at('description')}
        label={t(`${TEXTS}.descriptionLabel`)}
        value={typedDescription}
        onChange={setTypedDescription}
        onSubmit={missing.guard(() => order && actions.pay(order))}
        maxLength={MAX_DESCRIPTION_LENGTH_FOR_EXTERNAL_BANK}
        multiLineEnabled
        isReplaceable={typedDescription === defaultDescription}
        hasDismissActive
        onDarkBackground
      />
      <FinePrint>{t(`${TEXTS}.finePrint`)}</FinePrint>
    </TransferSheet>
  );
};
