// The rows of a loan's details.

import CalendarClockIcon from 'lucide-react-native/icons/calendar-clock';
import PercentIcon from 'lucide-react-native/icons/percent';
import ReceiptTextIcon from 'lucide-react-native/icons/receipt-text';
import { View } from 'react-native';
import { formatDay } from '@/core/dates';
import { formatMoney, formatRate } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { testID } from '@/core/testID';
import type { LoanDetails } from '@/features/lending/loans/loanRecords';
import { debtText, getIsWarranty, hasDebt } from '@/features/lending/loans/loanRules';
import { useTranslation } from '@/i18n/useTranslation';
import { AccordionButton } from '@/ui/buttons/AccordionButton';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { LabelValue } from '@/ui/lists/LabelValue';
import { StateWithIcon } from '@/ui/lists/StateWithIcon';
import { Text } from '@/ui/text/Text';
import { Typography } from '@/ui/theme/typography';

/**
 * Shared by the panes here, which take the whole loan and choose their own fields, so the caller
 * doesn't need to know which kind of loan uses which field.
 */
type Props = { loan: LoanDetails };

/**
 * Used both by Fact and by the accordion in InterestPane, so a rate has the same text style
 * whether its row opens or not.
 */
const valueStyle = Typography.paragraphText.P14;

interface FactProps {
  icon: IconSource;
  title: string;
  value: string;
  /**
   * Goes to the value's text, not to the row, so a UI test that looks it up reads the value
   * itself.
   */
  automationId?: string;
}

/**
 * Title and value must arrive translated and formatted. Both translate flags are off, so the texts
 * aren't looked up as translation keys.
 */
export const Fact = ({ icon, title, value, automationId }: FactProps) => (
  <StateWithIcon
    icon={<Icon icon={icon} size={20} />}
    title={title}
    translateTitle={false}
    details={value}
    translateDetails={false}
    detailsStyle={valueStyle}
    detailsAutomationId={automationId}
    hideRightIcon
  />
);

/** The next payment and the debt or prepayment; either may be missing. */
export const NextPaymentPane = ({ loan, showPayment }: Props & { showPayment: boolean }) => {
  const { t } = useTranslation();
  // With showPayment off, the payment is dropped here. The date is then empty too, and the row
  // shrinks to the debt text or to nothing.
  const payment = showPayment ? loan.schedule?.nextPayment : undefined;
  const date = formatDay(payment?.paymentDate);
  const debt = debtText(loan, t);
  // The text alone doesn't tell a debt from a prepayment, as debtText can return either. This flag
  // does, and it sets the row's error state and the text's tone.
  const isInDebt = hasDebt(loan);
  // The date stands for the whole payment: without it the sum is hidden as well, even if the
  // schedule has an amount. When a date has no amount, the sum is shown as zero in the system
  // currency.
  if (!date && !debt) return null;

  return (
    <StateWithIcon
      icon={<Icon icon={CalendarClockIcon} size={20} />}
      error={isInDebt}
      title={date ? t('loans.nextPayment', { date }) : undefined}
      translateTitle={false}
      titleTextAutomationId="next-payment-date"
      hideRightIcon
      details={
        <View>
          {date ? (
            <Text variant="P14Bold" {...testID('next-payment-sum')}>
              {formatMoney(payment?.totalAmount ?? { value: '0', currency: systemCurrency })}
            </Text>
          ) : null}
          {debt ? (
            <Text
              variant={date ? 'P14Bold' : 'P16Bold'}
              tone={isInDebt ? 'error' : 'primary'}
              {...testID('debt')}
            >
              {debt}
            </Text>
          ) : null}
        </View>
      }
    />
  );
};

/**
 * The parts behind a floating rate: its base, its margin and the day of the next change.
 * InterestPane puts them inside its accordion.
 */
const InterestDetails = ({ loan }: Props) => {
  const { t } = useTranslation();
  return (
    <>
      <LabelValue
        label={t('loans.euribor')}
        value={formatRate(loan.loanInterestBase)}
        automationId="euribor"
      />
      <LabelValue
        label={t('loans.marginal')}
        value={formatRate(loan.loanInterestMargin)}
        automationId="marginal"
      />
      <LabelValue
        label={t('loans.interestChange')}
        value={formatDay(loan.nextInterestChange)}
        automationId="interest-change"
      />
    </>
  );
};

export const InterestPane = ({ loan }: Props) => {
  const { t } = useTranslation();
  const isWarranty = getIsWarranty(loan.loanSubType.value);
  // A warranty is priced by its guarantee fee, so its rate comes from another field than the
  // interest of other loans.
  const rate = isWarranty ? formatRate(loan.guaranteeFee?.value) : formatRate(loan.loanInterest);
  // An empty rate stays empty. Without this check the word for "yearly" would stand alone in the
  // row.
  const value = rate && `${rate} ${t('loans.yearly')}`;

  // A rate that doesn't float has no parts to unfold, so it gets a plain row. Both forms use the
  // id "interest-rate", so a test finds the rate without knowing which one is shown.
  if (!loan.isFloating) {
    const title = t(isWarranty ? 'loans.warrantyFee' : 'loans.interest');
    return <Fact icon={PercentIcon} title={title} value={value} automationId="interest-rate" />;
  }
  return (
    <AccordionButton
      icon={<Icon icon={PercentIcon} size={20} />}
      title={t('loans.interest')}
      smallDetails={value}
      smallDetailsAutomationId="interest-rate"
      detailsStyle={valueStyle}
      details={<InterestDetails loan={loan} />}
    />
  );
};

/**
 * The deadline is a plain number of days, so it is turned into text here. The fallback to an empty
 * string keeps a missing value from being shown as "undefined", while 0 is still shown as "0".
 */
export const FactoringDetailsPane = ({ loan }: Props) => {
  const { t } = useTranslation();
  return (
    <AccordionButton
      icon={<Icon icon={ReceiptTextIcon} size={20} />}
      title={t('loans.factConditions')}
      details={
        <>
          <LabelValue label={t('loans.factServiceFee')} value={formatRate(loan.factServiceFeePercentage)} />
          <LabelValue
            label={t('loans.maxFinancingDate')}
            value={String(loan.factInvoiceDeadlineDays ?? '')}
          />
          <LabelValue label={t('loans.billsFactDate')} value={formatDay(loan.loanLimitLastUsedDate)} />
          <LabelValue label={t('loans.factAdvance')} value={formatRate(loan.factAdvancePercentage)} />
        </>
      }
    />
  );
};
