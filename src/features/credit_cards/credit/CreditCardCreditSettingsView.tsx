// A credit card's credit: what is used, what it costs and when it is due.

import ArrowRightLeftIcon from 'lucide/dist/esm/icons/arrow-right-left.mjs';
import PlusIcon from 'lucide/dist/esm/icons/plus.mjs';
import { allowsPaymentsFromSome } from '@/banking/accounts/accountSelection';
import { CreditDebt } from '@/banking/cards/CreditDebt';
import { CurrentCard } from '@/banking/cards/CurrentCard';
import { useCreditCardDetails } from '@/banking/cards/cardApi';
import { headerDetails } from '@/banking/cards/cardTexts';
import { CardButton, TileRow } from '@/banking/cards/tiles/CardButton';
import { OVBonusPointsInfo } from '@/banking/cards/tiles/OVBonusPointsInfo';
import { WithCard } from '@/banking/cards/WithCard';
import type { ScreenProps } from '@/banking/navigation/routes';
import { CardClass } from '@/core/enumerations';
import { isNonZero } from '@/core/money/amount';
import type { CreditCard } from '@/core/store/cardRecords';
import { useAccountsEurSelector } from '@/core/store/selectors';
import { CreditToCurrentTransferModalContent } from '@/features/credit_cards/transfers/CreditToCurrentTransferModalContent';
import { CurrentToCreditTransferModalContent } from '@/features/credit_cards/transfers/CurrentToCreditTransferModalContent';
import { useTranslation } from '@/i18n/useTranslation';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { QueryView } from '@/ui/feedback/QueryView';
import { Screen } from '@/ui/layout/Screen';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { trackCredit } from './analytics';
import { CreditRing } from './CreditRing';
import { LoanType } from './creditRules';
import { InterestPane, MonthlyChargesPane, paneStyles, WideCreditPaymentButton } from './panes';
import { RepaymentSettingsPane } from './RepaymentSettingsPane';

/**
 * The tiles follow two permissions of the card. With both there are two tiles, with payment alone
 * there is one, with repayment alone there is a wide button, and with neither there is nothing.
 */
const PaymentButtons = ({ card }: { card: CreditCard }) => {
  const { t } = useTranslation();
  const { showSheet } = useModalProvider();
  const { showErrorMessage } = useErrorMessages();
  // Looks at the customer's euro accounts, not at the card: the question is whether money may be
  // paid from at least one of them.
  const mayPay = allowsPaymentsFromSome(useAccountsEurSelector());
  const { canMakePayment, canMakeRepayment } = card.permissions;
  const fromCard = t('creditCard.creditSettings.paymentButton.fromCard');
  const toCard = t('creditCard.creditSettings.paymentButton.toCard');

  // Both transfers open through here, so they have to accept the same props, a card and onClose.
  // The sheet passes on the card it gets from CurrentCard, not the one captured at the press.
  const openTransfer = (Transfer: typeof CurrentToCreditTransferModalContent) =>
    void showSheet(({ onClose }) => (
      <CurrentCard of={card} onClose={onClose}>
        {(current) => <Transfer card={current} onClose={onClose} />}
      </CurrentCard>
    ));
  const payToAccount = () => {
    trackCredit('Credit card from card to account button click', fromCard);
    openTransfer(CreditToCurrentTransferModalContent);
  };
  // The press is reported before the right to pay is checked, so refused attempts are counted too.
  // Without that right the customer gets a message and no sheet. The other direction has no such
  // check, as its money doesn't leave an account.
  const payToCard = () => {
    trackCredit('Credit card from account to card button click', toCard);
    if (!mayPay) return showErrorMessage('eBillsAndRecurringPayments.noRightToPay');
    openTransfer(CurrentToCreditTransferModalContent);
  };

  if (!canMakePayment) return canMakeRepayment ? <WideCreditPaymentButton onPress={payToCard} /> : null;
  return (
    <TileRow>
      <CardButton
        tallButton
        label={fromCard}
        icon={ArrowRightLeftIcon}
        iconTone="interactive"
        onPress={payToAccount}
        automationId="from-card-btn"
      />
      {canMakeRepayment ? (
        <CardButton
          tallButton
          label={toCard}
          icon={PlusIcon}
          iconTone="interactive"
          onPress={payToCard}
          automationId="to-card-btn"
        />
      ) : null}
    </TileRow>
  );
};

/**
 * The ring and the payment buttons need just the card, so they stand outside QueryView and show
 * while the details load or after they fail. The debt and the panes need the details and wait for
 * them.
 */
const CreditSettings = ({ card, title }: { card: CreditCard; title: string }) => {
  const { t } = useTranslation();
  const query = useCreditCardDetails(card.cardNumber, { cache: true });
  // Decides on two panes. Interest shows for an interest-bearing loan. Monthly charges need a
  // campaign and a loan that isn't repaid in full, so an interest-bearing card with a campaign
  // shows both, and a card repaid in full shows neither.
  const loanType = card.loanType.value;

  return (
    <Screen
      title={title}
      details={headerDetails(card, t)}
      contentStyle={paneStyles.column}
      automationId="credit-settings-screen"
    >
      <CreditRing card={card} />
      <PaymentButtons card={card} />
      <QueryView query={query}>
        {(details) => (
          <>
            {isNonZero(details.loanDebt) ? <CreditDebt amount={details.loanDebt} /> : null}
            <RepaymentSettingsPane card={card} details={details} />
            {loanType === LoanType.INTEREST_BEARING ? <InterestPane terms={details} /> : null}
            {details.cardMonthlyChargesHasCampaign && loanType !== LoanType.REPAID_IN_FULL ? (
              <MonthlyChargesPane details={details} />
            ) : null}
          </>
        )}
      </QueryView>
      <OVBonusPointsInfo parentView="CCsettings" />
    </Screen>
  );
};

export const CreditCardCreditSettingsView = ({ route }: ScreenProps<'CreditCardCreditSettings'>) => {
  const title = useTranslation().t('creditCard.creditSettings.title');
  // WithCard turns the route's card number into a credit card before CreditSettings mounts, so the
  // hooks in there can count on a card. The title goes to both, which keeps it the same before and
  // after.
  return (
    <WithCard cardClass={CardClass.CREDIT} cardNumber={route.params?.cardNumber} title={title}>
      {(card) => <CreditSettings card={card} title={title} />}
    </WithCard>
  );
};
