// The customer's donation agreement: the donated total, its cards, and withdrawal.
import CoinsIcon from 'lucide/dist/esm/icons/coins.mjs';
import CreditCardIcon from 'lucide/dist/esm/icons/credit-card.mjs';
import LogOutIcon from 'lucide/dist/esm/icons/log-out.mjs';
import { StyleSheet, View } from 'react-native';
import { Redirect } from '@/banking/navigation/Redirect';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { type Amount, decimalOf, formatMoney, moneyValues } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import type { CharityAgreement } from '@/core/store/donation';
import { useSelector } from '@/core/store/store';
import { Emblem } from '@/features/marketing/Artwork';
import { ProgrammeScreen } from '@/features/marketing/ProgrammeScreen';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { BulletListLoader } from '@/ui/feedback/BulletListLoader';
import { QueryView } from '@/ui/feedback/QueryView';
import { Paper } from '@/ui/layout/Paper';
import { ValueRow } from '@/ui/lists/ValueRow';
import { Text } from '@/ui/text/Text';
import { globalStyles } from '@/ui/theme/palette';
import { Sizing } from '@/ui/theme/sizing';
import { GetCharityTotalAmountDocument, type GetCharityTotalAmountQuery } from './donation.generated';
import { useShowRelatedCardsModal } from './joiningModals';
import { programmeLook, track } from './programme';
import { useWithdrawal } from './useWithdrawal';

/**
 * Prefix of the translation keys for this programme's details. The programme's name is kept under
 * charityView, so its key is written out in full.
 */
const texts = 'charity.charityDetails.APM01';

/**
 * Takes only the number from the amount. The currency is the system's, so a sum that the bank
 * leaves out can still be formatted, as in '0,00 EUR'.
 */
const toSum = (amount: Amount | null | undefined) => ({ value: decimalOf(amount), currency: systemCurrency });

/** Nothing has been donated where the bank leaves them out. */
const selectTotals = ({ getCharityTotalAmount: totals }: GetCharityTotalAmountQuery) => ({
  totalContribution: toSum(totals?.totalContribution),
  clientContribution: toSum(totals?.clientContribution),
  bankContribution: toSum(totals?.bankContribution),
});

/**
 * Has a query and a QueryView of its own, so totals that are loading or have failed take up only
 * their own card. The linked cards and the withdrawal below stay usable meanwhile.
 */
const Totals = () => {
  // selectTotals turns a missing sum into zero and can't tell one that failed from one that is
  // empty. Partial data is therefore not allowed, or a failure would look like no donations.
  const query = useBankQuery(GetCharityTotalAmountDocument, { select: selectTotals, allowPartial: false });
  const { t } = useTranslation();
  // Uses the same two styles as the loaded card, so their shared minimum height keeps the rows
  // below from jumping when the sums arrive.
  const skeleton = (
    <Paper style={[styles.card, styles.totals]}>
      <BulletListLoader />
    </Paper>
  );
  return (
    <QueryView query={query} skeleton={skeleton}>
      {({ totalContribution, clientContribution, bankContribution }) => (
        <Paper style={[styles.card, styles.totals]}>
          <Text variant="P12" tone="secondary">
            {t(`${texts}.donatedAmountTitle`)}
          </Text>
          <Text variant="P26Bold">{formatMoney(totalContribution)}</Text>
          <Text variant="P14" tone="secondary">
            {t(`${texts}.myDonatedAmount`, moneyValues(clientContribution))}
            {'\n'}
            {t(`${texts}.othersDonatedAmount`, moneyValues(bankContribution))}
          </Text>
        </Paper>
      )}
    </QueryView>
  );
};

/**
 * Takes an agreement that is known to exist; CharityDetailsView checks that first. This keeps the
 * modal and withdrawal hooks out of the case where the screen only redirects.
 */
const Details = ({ agreement }: { agreement: CharityAgreement }) => {
  const showRelatedCardsModal = useShowRelatedCardsModal();
  const { withdraw, isWithdrawing } = useWithdrawal();
  const { t } = useTranslation();

  const showCards = () => {
    track('Related cards button clicked');
    showRelatedCardsModal();
  };

  // The withdrawal row is there only while the agreement has no end date. After a withdrawal the
  // agreement stays open until its last day, so the totals and cards remain, but there is nothing
  // left to withdraw from. An end date of 20 March 2026 thus removes this one row and nothing
  // else.
  return (
    <ProgrammeScreen title={t('charity.title')}>
      <Paper style={styles.card}>
        <View style={styles.header}>
          <Emblem {...programmeLook} />
          <Text variant="P16Bold" style={globalStyles.flex}>
            {t('charity.charityView.APM01.title')}
          </Text>
        </View>
        <Text variant="P14" tone="secondary">
          {t(`${texts}.details`)}
        </Text>
      </Paper>
      <Totals />
      <ValueRow
        icon={CoinsIcon}
        value={t(`${texts}.charitableAmountTitle`)}
        hint={`${t(`${texts}.charitableAmountDescription`)}\n${t(`${texts}.charitableAmountDescriptionInfo`)}`}
      />
      <ValueRow icon={CreditCardIcon} value={t(`${texts}.relatedCards`)} onPress={showCards} />
      {agreement.endDate ? null : (
        <ValueRow
          icon={LogOutIcon}
          value={t(`${texts}.unsubscribe.button`)}
          loading={isWithdrawing}
          onPress={withdraw}
          automationId={AutomationIds.zormelin.withdraw}
        />
      )}
    </ProgrammeScreen>
  );
};

export const CharityDetailsView = () => {
  // Reads the first agreement in the store and loads nothing itself, so the store must have been
  // filled before, at the sign-in or by the programme's screen. When the agreements in the store
  // change, the selector renders the screen again, and a new end date takes the withdrawal row
  // away.
  const [agreement] = useSelector(({ donation }) => donation.agreements);
  // An empty list gives undefined, as when a link leads a customer here who has not joined. The
  // programme's screen then takes over and offers to join.
  return agreement ? <Details agreement={agreement} /> : <Redirect to="Charity" />;
};

const styles = StyleSheet.create({
  card: { gap: Sizing.spacer.medium, padding: Sizing.spacer.base },
  header: { flexDirection: 'row', alignItems: 'center', gap: Sizing.spacer.medium },
  totals: { justifyContent: 'center', gap: Sizing.spacer.macro, minHeight: 128 },
});
