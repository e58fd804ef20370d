// The interest that a deposit has paid, year by year, and its total once every year has loaded.
import PercentIcon from 'lucide-react-native/icons/percent';
import ReceiptTextIcon from 'lucide-react-native/icons/receipt-text';
import { useState } from 'react';
import { useGetDepositProfile } from '@/banking/deposits/depositApi';
import { StatementRow } from '@/banking/deposits/StatementRow';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { WithRecord } from '@/banking/navigation/WithRecord';
import { nowInModelFormat, rangeForYear, toCalendarDay } from '@/core/dates';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { decimalOf, formatMoney } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { addAmounts } from '@/core/money/decimal';
import { useTranslation } from '@/i18n/useTranslation';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { NoDataBlock } from '@/ui/feedback/NoDataBlock';
import { QueryView } from '@/ui/feedback/QueryView';
import { Icon } from '@/ui/icons/Icon';
import { Screen } from '@/ui/layout/Screen';
import { Facts } from '@/ui/lists/Facts';
import { RowList } from '@/ui/lists/RowList';
import { SmallBubble } from '@/ui/shapes/Bubble';
import {
  GetDepositInterestStatementDocument,
  type GetDepositInterestStatementQuery,
} from './interestStatement.generated';

type Payments = NonNullable<
  NonNullable<GetDepositInterestStatementQuery['getDepositInterestStatement']>['payments']
>;

/** The loaded years, newest first. The next one can be asked for only when the one before it has arrived. */
const useGetTransactionRanges = (id: string, minDate: string) => {
  const [years, setYears] = useState<{ year: string; payments: Payments }[]>([]);
  const [index, setIndex] = useState(0);
  const [startDate, endDate] = rangeForYear(index, minDate);
  const query = useBankQuery(GetDepositInterestStatementDocument, {
    variables: { id, startDate, endDate },
    select: (data) => data.getDepositInterestStatement?.payments,
    onData: (payments) => setYears([...years.slice(0, index), { year: startDate.slice(0, 4), payments }]),
  });
  return {
    years,
    query,
    isLoaded: years.length > index,
    hasEarlier: startDate > minDate,
    showEarlier: () => setIndex(years.length),
  };
};

const InterestStatement = ({ id, minDate }: { id: string; minDate: string }) => {
  const { years, query, isLoaded, hasEarlier, showEarlier } = useGetTransactionRanges(id, minDate);
  const { t } = useTranslation();

  const noPayments = <NoDataBlock icon={ReceiptTextIcon} title={t('main.noTransactionsTitle')} />;
  const sections = years.map(({ year, payments }) => ({
    key: year,
    title: year,
    rows: payments,
    notice: payments.length === 0 && noPayments,
  }));

  const renderFooter = () => {
    if (!isLoaded) return <QueryView query={query}>{() => null}</QueryView>;
    if (hasEarlier)
      return (
        <TransparentButton
          brandedButton
          title={t('statementView.showEarlier')}
          handleClick={showEarlier}
          automationId="show-btn"
        />
      );
    const total = addAmounts(
      ...years.flatMap(({ payments }) => payments.map(({ amount }) => decimalOf(amount))),
    );
    return (
      <Facts
        rows={[[t('depositDetails.totalInterests'), formatMoney({ value: total, currency: systemCurrency })]]}
      />
    );
  };

  return (
    <Screen
      title={t('childDepositDetails.transactions')}
      details={t('depositDetails.paidInterests')}
      scroll={false}
    >
      <RowList
        sections={sections}
        keyOf={(payment) => payment.id}
        footer={renderFooter()}
        renderRow={({ description, valueDate, ...payment }) => (
          <StatementRow
            {...payment}
            income
            beneficiary={description}
            date={valueDate}
            numberOfTitleLines={1}
            icon={
              <SmallBubble diameter={38}>
                <Icon icon={PercentIcon} size={18} />
              </SmallBubble>
            }
          />
        )}
      />
    </Screen>
  );
};

export const DepositTransactionsView = ({ route: { params } }: ScreenProps<'DepositTransactions'>) => {
  const query = useGetDepositProfile(params?.id);
  const { t } = useTranslation();
  if (!params) return <Redirect to="moreTab" />;
  return (
    <WithRecord query={query} title={t('childDepositDetails.transactions')} start="moreTab">
      {({ depositAgreement: { activationDate } }) => (
        <InterestStatement id={params.id} minDate={toCalendarDay(activationDate) ?? nowInModelFormat()} />
      )}
    </WithRecord>
  );
};
