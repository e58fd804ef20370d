// The loans tab: the customer's loans and leases, and the products that they can apply for.

import HandCoinsIcon from 'lucide/dist/esm/icons/hand-coins.mjs';
import { useRef } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet } from 'react-native';
import { ScreenContentCards } from '@/banking/marketing/ContentCardsBlock';
import { ContentCardPlacings } from '@/banking/marketing/contentCardRules';
import { UserPermission } from '@/core/enumerations';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useIsCompany, useProfileSelector } from '@/core/store/selectors';
import { SectionHeader } from '@/features/lending/SectionHeader';
import { useTranslation } from '@/i18n/useTranslation';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { NoRights } from '@/ui/feedback/NoRights';
import { QueryView } from '@/ui/feedback/QueryView';
import { RowGuard } from '@/ui/lists/RowGuard';
import { Sizing } from '@/ui/theme/sizing';
import { LoanItem, LoanItemSkeleton } from './LoanItem';
import { loanKey } from './loanRules';
import { NewApplications } from './NewApplications';
import { useLoanList } from './useLoanList';

/**
 * Applies to private customers; a company may apply whatever the profile's age is.
 */
const ADULT_AGE = 18;
/** With more cards than this, the products are out of sight. */
const CARDS_IN_VIEW = 2;
/**
 * Used twice in the loader's style, as its height and in its negative margin. Both must stay equal
 * for the loader to take no room.
 */
const LOADER_HEIGHT = 50;

export const LoansOverviewView = () => {
  const { age, rights, isFakeVarnelProfile } = useProfileSelector();
  const isCompany = useIsCompany();
  const query = useLoanList();
  const scroller = useRef<ScrollViewInstance>(null);
  const { t } = useTranslation();

  const mayApply = isCompany || age >= ADULT_AGE;
  // Three loans show the link and two don't. A list that hasn't arrived counts as zero, so the
  // link can't appear before the loans.
  const showLink = mayApply && (query.data?.length ?? 0) > CARDS_IN_VIEW;
  // The rights value is ignored for a profile with the isFakeVarnelProfile flag.
  const mayView = isFakeVarnelProfile || rights.loanAgreement !== UserPermission.NONE;
  // The missing right matters only when the list has arrived empty. Loans that did arrive are
  // shown regardless, a failed query shows its error, and while the data is undefined the
  // comparison with 0 is false, so the notice doesn't flash during loading.
  const isForbidden = !mayView && !query.error && query.data?.length === 0;
  const empty = { icon: HandCoinsIcon, title: t('loans.noLoans') };

  // The products come after the loans, whose number isn't known before.
  const isFirstLoad = query.loading && !query.data && !query.error;

  // Scrolling to the end reaches the products because they are the last block of the scroll view.
  // A block added after them would break this.
  const scrollToEnd = () => {
    registerMatomoEvent('Loans', 'Scroll down to new loans block');
    scroller.current?.scrollToEnd();
  };

  // A first load shows the placeholder and holds the products back, so they don't jump down when
  // the loans arrive. It ends with data or with an error, so a failed query still leaves the
  // products available. A later refetch keeps the old loans on screen and adds the small loader.
  // The rows are keyed by loanKey, because ids from different systems may coincide.
  return (
    <ScrollView ref={scroller} showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
      <ScreenContentCards type={ContentCardPlacings.LOANS} />
      <SectionHeader
        title={t('loans.myLoans')}
        action={showLink ? { title: t('loans.newLoan'), onPress: scrollToEnd } : undefined}
      />
      {isForbidden ? (
        <NoRights title={t('loans.noRights')} />
      ) : (
        <QueryView query={query} empty={empty} skeleton={<LoanItemSkeleton />} style={styles.notice}>
          {(loans) =>
            loans.map((loan) => (
              <RowGuard key={loanKey(loan)}>
                <LoanItem loan={loan} />
              </RowGuard>
            ))
          }
        </QueryView>
      )}
      {query.loading && query.data ? <CustomLoader style={styles.loader} /> : null}
      {mayApply && !isFirstLoad ? (
        <>
          <SectionHeader title={t('loans.newLoan')} />
          <NewApplications />
        </>
      ) : null}
    </ScrollView>
  );
};

/**
 * The loader adds its height of 50 and one more gap to the column, and its bottom margin takes
 * away exactly both. The sum is zero, so nothing below moves when a refetch starts or ends. If the
 * column's gap changes, the margin must change with it.
 */
const styles = StyleSheet.create({
  content: {
    gap: Sizing.spacer.small,
    paddingHorizontal: Sizing.spacer.base,
    paddingBottom: Sizing.spacer.large,
  },
  notice: { marginBottom: 0 },
  /** Over the next title's empty middle, which stays where it is. */
  loader: { height: LOADER_HEIGHT, marginBottom: -LOADER_HEIGHT - Sizing.spacer.small },
});
