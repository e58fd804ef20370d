// One loan, lease, guarantee or factoring contract.

import BanknoteIcon from 'lucide-react-native/icons/banknote';
import CalendarCheckIcon from 'lucide-react-native/icons/calendar-check';
import { StyleSheet, View } from 'react-native';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { formatDay } from '@/core/dates';
import { formatMoney } from '@/core/money/amount';
import { LoanRing } from '@/features/lending/loans/LoanRing';
import { getLoanSubTypeIcon } from '@/features/lending/loans/loanIcons';
import type { LoanDetails } from '@/features/lending/loans/loanRecords';
import {
  agreementText,
  getIsFactoring,
  getIsWarranty,
  getLoanDueDateTitleString,
  hasDebt,
  isLeasingProper,
  loanTitle,
  ringOf,
  stateText,
  TOTAL_WARRANTY,
} from '@/features/lending/loans/loanRules';
import { useTranslation } from '@/i18n/useTranslation';
import { QueryView } from '@/ui/feedback/QueryView';
import { HeaderTitle } from '@/ui/headers/HeaderTitle';
import { Screen } from '@/ui/layout/Screen';
import { Sizing } from '@/ui/theme/sizing';
import { LoanManager } from './LoanManager';
import { Fact, FactoringDetailsPane, InterestPane, NextPaymentPane } from './panes';
import { useLoanDetails } from './useLoanDetails';

const limitTitleOf = (loan: LoanDetails) => {
  if (isLeasingProper(loan)) return 'loans.leasingLimit';
  return getIsFactoring(loan.loanSubType.value) ? 'loans.facotringLimit' : 'loans.loanLimit';
};

const Details = ({ loan }: { loan: LoanDetails }) => {
  const { t } = useTranslation();
  const code = loan.loanSubType.value;
  const isWarranty = getIsWarranty(code);
  const isFactoring = getIsFactoring(code);
  const isTotalWarranty = code === TOTAL_WARRANTY;
  const hasPayments = Boolean(loan.schedule) && !isFactoring && !isWarranty;
  const icon = getLoanSubTypeIcon(loan);
  const endDate = formatDay(loan.loanEndDate);
  const manager = loan.loanManager?.trim();

  return (
    <>
      {ringOf(loan).amount?.value ? (
        <View style={styles.ring}>
          <LoanRing loan={loan} />
        </View>
      ) : null}
      {hasPayments ? <NextPaymentPane loan={loan} showPayment /> : null}
      {isWarranty && !isTotalWarranty ? (
        <Fact icon={icon} title={t('loans.warrantyReceiver')} value={loan.guaranteeRecipient ?? ''} />
      ) : null}
      {!hasPayments && !isTotalWarranty && hasDebt(loan) ? (
        <NextPaymentPane loan={loan} showPayment={false} />
      ) : null}
      {isWarranty ? null : (
        <Fact
          icon={BanknoteIcon}
          title={t(limitTitleOf(loan))}
          value={formatMoney(loan.loanLimit)}
          automationId="loan-amount"
        />
      )}
      {isLeasingProper(loan) ? (
        <Fact icon={icon} title={t('loans.assetName')} value={loan.asset ?? ''} />
      ) : null}
      {isTotalWarranty ? null : <InterestPane loan={loan} />}
      {isFactoring ? <FactoringDetailsPane loan={loan} /> : null}
      {endDate ? (
        <Fact
          icon={CalendarCheckIcon}
          title={t(getLoanDueDateTitleString(code))}
          value={endDate}
          automationId="term-of-agreement"
        />
      ) : null}
      {manager ? (
        <LoanManager
          name={manager}
          phoneNumber={loan.loanManagerPhone ?? ''}
          email={loan.loanManagerEmail ?? ''}
        />
      ) : null}
    </>
  );
};

const LoanScreen = ({ params }: Pick<ScreenProps<'LoanDetails'>['route'], 'params'>) => {
  const query = useLoanDetails(params);
  const { t } = useTranslation();
  const { data: loan, loading, error } = query;

  if (!loan && !loading && !error) return <Redirect to="loans" />;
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

export const LoanDetailsView = ({ route: { params } }: ScreenProps<'LoanDetails'>) =>
  params?.loanId ? <LoanScreen params={params} /> : <Redirect to="loans" />;

const styles = StyleSheet.create({
  content: { gap: Sizing.spacer.small },
  ring: { alignItems: 'center', marginTop: Sizing.spacer.small, marginBottom: Sizing.spacer.base },
});
