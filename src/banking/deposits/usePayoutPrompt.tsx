// Asks whether money leaves a deposit at once for a fee, or later for free.
import CalendarClockIcon from 'lucide-react-native/icons/calendar-clock';
import HandCoinsIcon from 'lucide-react-native/icons/hand-coins';
import ZapIcon from 'lucide-react-native/icons/zap';
import { StyleSheet, View } from 'react-native';
import { decimalOf, formatMoney } from '@/core/money/amount';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useProfileSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { ValueRow } from '@/ui/lists/ValueRow';
import { iconHeader, useDialogs } from '@/ui/modal/useDialogs';
import { Sizing } from '@/ui/theme/sizing';
import { DepositTypeCode, isDepositType, PAYMENT_TYPE, PAYOUT_TYPE } from './depositRecords';
import { getPayoutOptions, type Payout } from './payoutRules';

type Request = Payout & { payoutType: PAYOUT_TYPE };

const PaymentConfirmationModalContent = ({
  onSave,
  ...payout
}: Request & { onSave: (type: PAYMENT_TYPE) => void }) => {
  const { customerType } = useProfileSelector();
  const { t } = useTranslation();

  const { agreement, payoutType } = payout;
  const { offersFast, offersSlow, noticeDays, exceedsBalance, maxAmount } = getPayoutOptions(
    payout,
    customerType,
  );
  const isSaver = isDepositType(agreement, DepositTypeCode.DIGITAL_SAVER);
  const fee = formatMoney({
    value: decimalOf(payout.fee),
    currency: payout.fee?.currency || agreement.depositCurrency,
  });
  const feeNote =
    isSaver && exceedsBalance
      ? t('digitalSaver.payment.methodPrompt.sumExceedsBalance', {
          fee,
          maxAmount: formatMoney({ value: maxAmount, currency: agreement.depositCurrency }),
        })
      : t('digitalSaver.payment.methodPrompt.feeIsApplied', { fee });

  const choose = (type: PAYMENT_TYPE) => {
    const purpose = payoutType === PAYOUT_TYPE.WITHDRAW ? 'withdraw' : 'termination';
    const speed = type === PAYMENT_TYPE.FAST ? 'Immediatly' : 'next day';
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

/** Resolves with undefined when it is dismissed. */
export const usePayoutPrompt = () => {
  const { choose } = useDialogs();
  const { t } = useTranslation();
  return (request: Request) =>
    choose<PAYMENT_TYPE>((pick) => <PaymentConfirmationModalContent {...request} onSave={pick} />, {
      title: t('digitalSaver.payment.methodPrompt.title'),
      ...iconHeader(HandCoinsIcon),
    });
};

const styles = StyleSheet.create({ options: { gap: Sizing.spacer.small } });
