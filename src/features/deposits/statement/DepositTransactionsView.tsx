// The interest that a deposit has paid, year by year, and its total once every year has loaded.
import PercentIcon from 'lucide/dist/esm/icons/percent.mjs';
import ReceiptTextIcon from 'lucide/dist/esm/icons/receipt-text.mjs';
import { useGetDepositProfile } from '@/banking/deposits/depositQueries';
import { StatementRow } from '@/banking/deposits/StatementRow';
import { usePeriods } from '@/banking/deposits/usePeriods';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { WithRecord } from '@/banking/navigation/WithRecord';
import { toBookings } from '@/banking/statements/bookings';
import { nowInModelFormat, rangeForYear, toCalendarDay } from '@/core/dates';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { decimalOf, formatMoney } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { addAmounts } from '@/core/money/decimal';
import { useToday } from '@/i18n/useToday';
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

/**
 * Derived from the query and toBookings instead of written out, so a changed query shows up here
 * as a type error. NonNullable is needed twice because both the statement and its payments may be
 * null; [number] then takes one element.
 */
type Payment = ReturnType<
  typeof toBookings<
    NonNullable<
      NonNullable<GetDepositInterestStatementQuery['getDepositInterestStatement']>['payments']
    >[number]
  >
>[number];

/**
 * Fetches the interest of one year, given as a start and end day. Without a year the query is
 * skipped, which lets useYears call this hook unconditionally even when no earlier year has been
 * asked for.
 */
const useYear = (id: string, year: ReturnType<typeof rangeForYear> | undefined) =>
  useBankQuery(GetDepositInterestStatementDocument, {
    variables: { id, startDate: year?.[0], endDate: year?.[1] },
    // Missing payments without an error mean a year that paid nothing, so the result is an empty
    // list. Missing payments with an error give undefined, so that a failed year isn't shown as
    // one without interest. Payments that did arrive are kept even beside an error.
    select: (data, errors) => {
      const payments = data.getDepositInterestStatement?.payments;
      return payments || !errors ? toBookings(payments ?? []) : undefined;
    },
    skip: !year,
  });

/** The loaded years, newest first. The next one can be asked for only when the one before it has arrived. */
const useYears = (id: string, minDate: string) => {
  const today = useToday();
  // Counts years back from today, with minDate handed to rangeForYear as the lower bound.
  const { newest, earlier, join } = usePeriods<Payment>((yearsBack) =>
    rangeForYear(yearsBack, minDate, today),
  );
  // Both hooks run on each render, in the same order, and join merges their results with the
  // periods kept so far.
  const { periods: years, ...statement } = join(useYear(id, newest), useYear(id, earlier));
  // Takes the oldest year asked for: the earlier one if there is one, otherwise the newest. The
  // dates start with the year, so comparing them as text follows the calendar: '2023-01-01' >
  // '2022-03-10' offers another year, while a start equal to minDate ends the list.
  const [startDate] = earlier ?? newest;
  return { ...statement, years, hasEarlier: startDate > minDate };
};

const InterestStatement = ({ id, minDate }: { id: string; minDate: string }) => {
  const { years, query, hasEarlier, showEarlier } = useYears(id, minDate);
  const { t } = useTranslation();

  const noPayments = <NoDataBlock icon={ReceiptTextIcon} title={t('main.noTransactionsTitle')} />;
  // A year without payments keeps its heading and shows the notice under it, so it can be told
  // from a year that hasn't loaded.
  const sections = years.map(({ startDate, rows }) => ({
    key: startDate,
    title: startDate.slice(0, 4),
    rows,
    notice: rows.length === 0 && noPayments,
  }));

  // The order of the checks matters. While the latest year is loading, failed or incomplete,
  // QueryView shows that state and its child adds nothing. Then comes the button, as long as years
  // remain. The total is reached last, so it is never a sum of some years only.
  const renderFooter = () => {
    if (!query.data || query.isPartial) return <QueryView query={query}>{() => null}</QueryView>;
    if (hasEarlier)
      return (
        <TransparentButton
          brandedButton
          title={t('statementView.showEarlier')}
          leadsOn
          handleClick={showEarlier}
          automationId="show-btn"
        />
      );
    const total = addAmounts(...years.flatMap(({ rows }) => rows.map(({ amount }) => decimalOf(amount))));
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

/**
 * The statement needs the deposit's activation date as its lower bound, so the profile is loaded
 * first and InterestStatement mounts only inside WithRecord.
 */
export const DepositTransactionsView = ({ route: { params } }: ScreenProps<'DepositTransactions'>) => {
  // Called before the check of params because hooks can't follow an early return; hence the
  // optional id.
  const query = useGetDepositProfile(params?.id);
  const { t } = useTranslation();
  if (!params) return <Redirect to="moreTab" />;
  // If the activation date yields no calendar day, the current date becomes the bound.
  return (
    <WithRecord query={query} title={t('childDepositDetails.transactions')} start="moreTab">
      {({ depositAgreement: { activationDate } }) => (
        <InterestStatement id={params.id} minDate={toCalendarDay(activationDate) ?? nowInModelFormat()} />
      )}
    </WithRecord>
  );
};
