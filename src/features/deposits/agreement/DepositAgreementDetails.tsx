// An agreement's details, in a collapsible panel.

import FileTextIcon from 'lucide/dist/esm/icons/file-text.mjs';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  getinterestFrequencyDescription,
  getProlongationDescription,
} from '@/banking/deposits/depositDisplay';
import {
  AutomaticRenewal,
  type DepositAgreement,
  DepositTypeCode,
  hasEnded,
  isDepositType,
  isNotStarted,
} from '@/banking/deposits/depositRecords';
import { formatDay } from '@/core/dates';
import { formatMoney, formatRate } from '@/core/money/amount';
import { InfoButton } from '@/features/deposits/InfoButton';
import { track } from '@/features/deposits/track';
import { useTranslation } from '@/i18n/useTranslation';
import { AccordionButton } from '@/ui/buttons/AccordionButton';
import { Icon } from '@/ui/icons/Icon';
import { LabelValue } from '@/ui/lists/LabelValue';
import { useDialogs } from '@/ui/modal/useDialogs';
import { IS_NARROW, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { getFinalAmount } from './finalAmount';

/**
 * `place` only starts the analytics action, and the dialog is the same in both. The hook returns
 * the handler to call on a press.
 */
export const useShowPeriodInfoModal = (place: 'New' | 'Settings view') => {
  const { inform } = useDialogs();
  const { t } = useTranslation();
  return () => {
    track(`${place} Children´s deposit period notification clicked`);
    inform({
      title: t('childDeposit.periodInfoTitle'),
      body: t('childDeposit.periodInfoDetails'),
    });
  };
};

/**
 * `false` lets a caller write `condition && text` for a row that applies to some deposits only.
 */
type FactProps = { label: string; value: string | false; icon?: ReactNode; wraps?: boolean };

/** Renders nothing without a value. */
export const Fact = ({ label, value, icon, wraps }: FactProps) =>
  value ? (
    <LabelValue
      label={label}
      value={value}
      labelIcon={icon}
      wraps={wraps}
      style={styles.fact}
      labelStyle={styles.text}
      valueStyle={styles.text}
    />
  ) : null;

/**
 * One list serves every kind of deposit. Rows that don't apply get `false` as their value and drop
 * out in `Fact`, so the kinds differ in the conditions below and not in separate layouts.
 */
const Facts = ({ agreement }: { agreement: DepositAgreement }) => {
  const { backgroundChampDefault } = useTheme().colorThemeTokens;
  const showPeriodInfo = useShowPeriodInfoModal('Settings view');
  const { inform } = useDialogs();
  const { t } = useTranslation();

  const { depositAmount, calculatedInterestAmount, accruedInterestAmount, automaticProlongation } = agreement;
  // The two flags split the deposits into three groups: child, savings and, as `isFixed`, whatever
  // is neither. A new type code therefore counts as fixed until it is excluded here.
  const isChild = isDepositType(agreement, DepositTypeCode.CHILD);
  // Only this group shows the calculated interest, the final amount and the automatic extension.
  const isFixed = !isChild && !isDepositType(agreement, DepositTypeCode.SAVINGS);
  // A dialog with a title alone; the explanation is the title.
  const explainRenewal = () => inform({ title: t('depositDetails.agreementDetails.interestRenewalInfo') });

  // A started savings deposit shows amount, rate, accrued interest, dates, linked account and
  // interest payout. A child deposit has its own account number instead of the payout, and a
  // button that explains the period. A fixed one adds calculated interest and final amount, and
  // the extension until it has ended. Accrued interest waits for the start. A missing end date is
  // spelled out instead of hiding the row. The renewal button depends on the renewal kind alone,
  // yet can't appear by itself, because `Fact` drops the icon together with an empty value.
  return (
    <>
      <View style={[styles.figures, { backgroundColor: backgroundChampDefault }]}>
        <Fact label={t('depositDetails.agreementDetails.amount')} value={formatMoney(depositAmount)} />
        <Fact
          label={t('depositDetails.agreementDetails.interest')}
          value={formatRate(agreement.interestRate)}
        />
        <Fact
          label={t('depositDetails.agreementDetails.calculatedInterest')}
          value={isFixed && formatMoney(calculatedInterestAmount)}
        />
        <Fact
          label={t('depositDetails.agreementDetails.finalAmount')}
          value={isFixed && formatMoney(getFinalAmount(agreement))}
        />
        <Fact
          label={t('depositDetails.agreementDetails.accruedInterest')}
          value={!isNotStarted(agreement) && formatMoney(accruedInterestAmount)}
        />
      </View>
      <Fact
        label={t('depositDetails.agreementDetails.startDate')}
        value={formatDay(agreement.activationDate)}
      />
      <Fact
        label={t('depositDetails.agreementDetails.endDate')}
        value={formatDay(agreement.endDate) || t('deposits.noEndDate')}
        icon={isChild && <InfoButton about={t('childDeposit.period')} onPress={showPeriodInfo} />}
      />
      <Fact label={t('depositDetails.agreementDetails.account')} value={agreement.principalAccountNumber} />
      <Fact
        label={t('childDepositDetails.depositAccount')}
        value={isChild && agreement.depositAccountNumber}
      />
      <Fact
        label={t('depositDetails.agreementDetails.interestPayout')}
        value={!isChild && t(getinterestFrequencyDescription(agreement.interestPaymentFrequencyType))}
      />
      <Fact
        label={t('depositDetails.agreementDetails.automaticExtension')}
        value={isFixed && !hasEnded(agreement) && t(getProlongationDescription(automaticProlongation))}
        wraps
        icon={
          automaticProlongation === AutomaticRenewal.INTEREST && (
            <InfoButton about={t('depositDetails.automaticProlongationTitle')} onPress={explainRenewal} />
          )
        }
      />
    </>
  );
};

/**
 * The facts are handed over as an element, and `isOpen` goes to the panel as it is; when omitted,
 * the panel's own default applies.
 */
export const DepositAgreementDetails = ({
  agreement,
  isOpen,
}: {
  agreement: DepositAgreement;
  isOpen?: boolean;
}) => (
  <AccordionButton
    title="depositDetails.agreementDetails.title"
    icon={<Icon icon={FileTextIcon} size={20} />}
    bubbleDiameter={40}
    isOpen={isOpen}
    details={<Facts agreement={agreement} />}
  />
);

/**
 * `text` is used for label and value alike, so both shrink together on a narrow screen.
 */
const styles = StyleSheet.create({
  figures: {
    marginVertical: Sizing.spacer.extraSmall,
    paddingVertical: Sizing.spacer.extraSmall,
    paddingHorizontal: Sizing.spacer.medium,
    borderRadius: Sizing.borderRadius.base,
  },
  // Small enough for an account number to stay on one line on the narrowest phone.
  text: { fontSize: IS_NARROW ? 13 : 14, letterSpacing: 0 },
  fact: { paddingVertical: Sizing.spacer.extraSmall },
});
