// One loan, lease, guarantee or factoring contract.

import { StyleSheet, View } from 'react-native';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import type { LoanDetails } from '@/core/store/loans';
import { LoanRing } from '@/features/lending/loans/LoanRing';
import { agreementText, loanTitle, ringOf, stateText } from '@/features/lending/loans/loanRules';
import { useTranslation } from '@/i18n/useTranslation';
import { QueryView } from '@/ui/feedback/QueryView';
import { SupportContacts } from '@/ui/feedback/SupportContacts';
import { HeaderTitle } from '@/ui/headers/HeaderTitle';
import { Paper } from '@/ui/layout/Paper';
import { Screen } from '@/ui/layout/Screen';
import { Facts } from '@/ui/lists/Facts';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { LoanManager } from './LoanManager';
import { loanFacts } from './loanFacts';
import { useLoanDetails } from './useLoanDetails';

/**
 * Expects a loaded loan: `QueryView` passes it in, so nothing here deals with loading or errors.
 */
const Details = ({ loan }: { loan: LoanDetails }) => {
  const { t } = useTranslation();
  // A name of blanks only becomes '' and counts as no manager, so the general support contacts are
  // shown instead of a card without a name.
  const manager = loan.loanManager?.trim();

  // The ring is left out when there is no amount to draw. The explicit `null` matters, because
  // React Native fails on a bare string outside `Text`, which `&&` could let through. A manager's
  // missing phone or mail becomes '', for which `LoanManager` shows no row.
  return (
    <>
      {ringOf(loan).amount?.value ? (
        <View style={styles.ring}>
          <LoanRing loan={loan} />
        </View>
      ) : null}
      <Facts rows={loanFacts(loan, t)} />
      {manager ? (
        <LoanManager
          name={manager}
          phoneNumber={loan.loanManagerPhone ?? ''}
          email={loan.loanManagerEmail ?? ''}
        />
      ) : (
        <Paper style={styles.support}>
          <Text variant="P14" tone="secondary" align="center">
            <SupportContacts />
          </Text>
        </Paper>
      )}
    </>
  );
};

/**
 * Kept apart from `LoanDetailsView` so that `useLoanDetails` is called only with a loan id. Hooks
 * can't be called conditionally within one component, so the check has to happen one level up.
 */
const LoanScreen = ({ params }: Pick<ScreenProps<'LoanDetails'>['route'], 'params'>) => {
  const query = useLoanDetails(params);
  const { t } = useTranslation();
  const { data: loan, loading, error } = query;

  // The query has finished without an error and still has no loan, for example for an id that is
  // not among the customer's contracts. Both other conditions are needed: without `!loading` the
  // screen would redirect before the answer came, and without `!error` the failure would never be
  // seen.
  if (!loan && !loading && !error) return <Redirect to="loans" />;
  // Until the loan is there the header shows the general title, so the screen has one during
  // loading and after an error too. The same `query` goes to `QueryView`, which gets the loading
  // and error states along with the data.
  return (
    <Screen
      title={
        loan ? (
          <HeaderTitle
            title={loanTitle(loan)}
            details={agreementText(loan, t)}
            extraDetails={stateText(loan, t)}
            titleAutomationId="loan-type"
            detailsAutomationId="agreement-number"
          />
        ) : (
          t('loans.title')
        )
      }
      contentStyle={styles.content}
    >
      <QueryView query={query}>{(details) => <Details loan={details} />}</QueryView>
    </Screen>
  );
};

/**
 * The route can be opened without parameters, hence the optional access. Without an id there is
 * nothing to load, and the user goes to the list of loans.
 */
export const LoanDetailsView = ({ route: { params } }: ScreenProps<'LoanDetails'>) =>
  params?.loanId ? <LoanScreen params={params} /> : <Redirect to="loans" />;

const styles = StyleSheet.create({
  content: { gap: Sizing.spacer.small },
  support: { padding: Sizing.spacer.base },
  ring: { alignItems: 'center', marginTop: Sizing.spacer.small, marginBottom: Sizing.spacer.base },
});
