// The choice of what happens to a term deposit at its end.

import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getProlongationDescription } from '@/banking/deposits/depositDisplay';
import { AutomaticRenewal, InterestPaymentFrequency } from '@/banking/deposits/depositRecords';
import { formatDay } from '@/core/dates';
import { formatRate } from '@/core/money/amount';
import { track } from '@/features/deposits/track';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SelectableListItem } from '@/ui/lists/SelectableListItem';
import { useDialogs } from '@/ui/modal/useDialogs';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { Fact } from './DepositAgreementDetails';
import { formatCount } from './timeLeft';

/**
 * The choice is a plain string that may be null or undefined, so it can hold a value the dialog
 * doesn't offer. It is matched against the options rather than used as it is.
 */
interface Request {
  choice: string | null | undefined;
  frequency: string;
  /** What a renewal would earn in addition. */
  offer?: { percentage: string; period: number; endDate: string | null };
}

/**
 * The order here is the order of the radio items, as getRenewals filters without sorting.
 */
const renewals = [AutomaticRenewal.INTEREST, AutomaticRenewal.FIXED, AutomaticRenewal.NONE];

/** Interest that is paid monthly can't be added to the deposit. */
export const getRenewals = (frequency: string) =>
  renewals.filter(
    (renewal) => renewal !== AutomaticRenewal.INTEREST || frequency !== InterestPaymentFrequency.MONTHLY,
  );

/**
 * The selection lives in this component until the button hands it to onConfirm, so tapping an item
 * commits nothing. An offer's summary is hidden for NONE alone, which means that it also shows
 * while nothing is selected yet.
 */
const RenewalModalContent = ({
  choice,
  frequency,
  offer,
  onConfirm,
}: Request & { onConfirm: (renewal: AutomaticRenewal) => void }) => {
  const options = getRenewals(frequency);
  // Looking the choice up among the options leaves nothing selected when it is missing or not
  // offered. With INTEREST as the choice and MONTHLY as the frequency, the options are FIXED and
  // NONE, find gives undefined, and the button stays disabled until the user picks one.
  const [selected, setSelected] = useState(options.find((renewal) => renewal === choice));
  const translation = useTranslation();
  const { t } = translation;

  return (
    <View style={styles.content}>
      <View role="radiogroup">
        {options.map((renewal) => (
          <SelectableListItem
            key={renewal}
            id={renewal}
            title={t(getProlongationDescription(renewal))}
            isSelected={renewal === selected}
            onSelected={setSelected}
          />
        ))}
      </View>
      {offer && selected !== AutomaticRenewal.NONE ? (
        <View style={styles.summary}>
          <Text variant="P16Bold">{t('depositDetails.summary')}</Text>
          <Fact label={t('depositDetails.addedInterest')} value={`+${formatRate(offer.percentage)}`} />
          <Fact label={t('depositDetails.period')} value={formatCount(offer.period, 'month', translation)} />
          <Fact label={t('depositDetails.newPeriod')} value={formatDay(offer.endDate)} />
        </View>
      ) : null}
      <PrimaryButton
        title={t('deposits.createDeposit.confirm')}
        disabled={!selected}
        handleClick={() => selected && onConfirm(selected)}
      />
    </View>
  );
};

/** Resolves with undefined when it is dismissed. */
export const useOpenRenewalModal = () => {
  const { choose } = useDialogs();
  const { t } = useTranslation();
  return async (request: Request) => {
    track('Automatic extension Change button clicked');
    // The pick callback serves as onConfirm, so the value of the confirmed item becomes the result
    // of the dialog.
    const renewal = await choose<AutomaticRenewal>(
      (pick) => <RenewalModalContent {...request} onConfirm={pick} />,
      {
        title: t('deposits.createDeposit.automaticRenewal'),
      },
    );
    // A dismissed dialog gives undefined, which is reported as Close. This and the disabled state
    // of the button both go by truthiness, so an AutomaticRenewal value must not be falsy.
    track(`Automatic extension change ${renewal ? 'Confirm' : 'Close'} button clicked`);
    return renewal;
  };
};

const styles = StyleSheet.create({
  content: { gap: Sizing.spacer.base },
  summary: { paddingHorizontal: Sizing.spacer.medium },
});
