// Asks whether money leaves a deposit at once for a fee, or later for free.
import CalendarClockIcon from 'lucide/dist/esm/icons/calendar-clock.mjs';
import HandCoinsIcon from 'lucide/dist/esm/icons/hand-coins.mjs';
import ZapIcon from 'lucide/dist/esm/icons/zap.mjs';
import { StyleSheet, View } from 'react-native';
import { formatDay } from '@/core/dates';
import { decimalOf, formatMoney } from '@/core/money/amount';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useProfileSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { ValueRow } from '@/ui/lists/ValueRow';
import { useDialogs } from '@/ui/modal/useDialogs';
import { Sizing } from '@/ui/theme/sizing';
import { DepositTypeCode, isDepositType, PAYMENT_TYPE, PAYOUT_TYPE } from './depositRecords';
import { getPayoutOptions, type Payout } from './payoutRules';

/**
 * The payout type doesn't affect which options are offered; it only words the analytics event.
 */
type Request = Payout & { payoutType: PAYOUT_TYPE };

interface Props extends ReturnType<typeof getPayoutOptions> {
  isSaver: boolean;
  payoutType: PAYOUT_TYPE;
  /**
   * Comes ready-made, since its wording depends on the fee and on the largest amount that can
   * leave.
   */
  feeNote: string;
  onSave: (type: PAYMENT_TYPE) => void;
}

/**
 * Shows a row for each speed on offer. A sum that exceeds the balance together with the fee only
 * turns the hint into an error: the fast row can still be pressed, so the caller must be ready for
 * that choice.
 */
const PayoutOptions = ({ isSaver, payoutType, feeNote, onSave, ...options }: Props) => {
  const { offersFast, offersSlow, noticeDays, exceedsBalance } = options;
  const { t } = useTranslation();

  const choose = (type: PAYMENT_TYPE) => {
    const purpose = payoutType === PAYOUT_TYPE.WITHDRAW ? 'withdraw' : 'termination';
    const speed = type === PAYMENT_TYPE.FAST ? 'Immediatly' : 'next day';
    // Only savers are counted. The purpose and the speed become part of the event's name, so
    // rewording them starts a new event in the statistics.
    if (isSaver) registerMatomoEvent('Savings', `Coinvale ${purpose} ${speed} button clicked`);
    onSave(type);
  };

  return (
    <View style={styles.options}>
      {offersFast ? (
        <ValueRow
          onWhite
          icon={ZapIcon}
          value={t('digitalSaver.payment.methodPrompt.fast')}
          hint={feeNote}
          hintTone={exceedsBalance ? 'error' : 'primary'}
          onPress={() => choose(PAYMENT_TYPE.FAST)}
          automationId={AutomationIds.coinvale.withdrawImmediately}
        />
      ) : null}
      {offersSlow ? (
        <ValueRow
          onWhite
          icon={CalendarClockIcon}
          value={
            isSaver
              ? t('digitalSaver.payment.methodPrompt.duringNextDay')
              : t('depositDetails.methodPrompt.forFreeTitle', { days: noticeDays })
          }
          hint={t('digitalSaver.payment.methodPrompt.forFree')}
          onPress={() => choose(PAYMENT_TYPE.SLOW)}
          automationId={AutomationIds.coinvale.withdrawNextDay}
        />
      ) : null}
    </View>
  );
};

/** Resolves with undefined when it is dismissed, or when the money can't be paid out now. */
export const usePayoutPrompt = () => {
  const { customerType } = useProfileSelector();
  const { choose, inform } = useDialogs();
  const { t } = useTranslation();

  return async ({ payoutType, ...payout }: Request) => {
    const { agreement } = payout;
    const currency = agreement.depositCurrency;
    // No day is passed, so the notice is counted from the moment of asking.
    const options = getPayoutOptions(payout, customerType);
    const isSaver = isDepositType(agreement, DepositTypeCode.DIGITAL_SAVER);
    // The deposit's own currency steps in when the fee is missing or its currency is empty.
    const fee = formatMoney({ value: decimalOf(payout.fee), currency: payout.fee?.currency || currency });
    // Happens when the fee is unknown or above the balance and the end is too near for a free
    // payout. A saver without an end date is always offered the slow way, so there is a date to
    // show here.
    if (isSaver && !options.offersFast && !options.offersSlow) {
      const date = formatDay(agreement.endDate);
      return inform({ title: t('digitalSaver.payment.methodPrompt.lessThanFee', { fee, date }) });
    }
    const maxAmount = formatMoney({ value: options.maxAmount, currency });
    // For a saver of 10.10 with a fee of 0.20, asking for all 10.10 gives the note that names 9.90
    // as the most that can be paid out at once.
    const feeNote =
      isSaver && options.exceedsBalance
        ? t('digitalSaver.payment.methodPrompt.sumExceedsBalance', { fee, maxAmount })
        : t('digitalSaver.payment.methodPrompt.feeIsApplied', { fee });
    // Pressing a row hands its payment type to `pick`, which settles the promise that the caller
    // awaits.
    return choose<PAYMENT_TYPE>(
      (pick) => <PayoutOptions {...options} {...{ isSaver, payoutType, feeNote }} onSave={pick} />,
      { title: t('digitalSaver.payment.methodPrompt.title'), icon: HandCoinsIcon },
    );
  };
};

const styles = StyleSheet.create({ options: { gap: Sizing.spacer.small } });
