// A company's reason for terminating a deposit.
import { StyleSheet, View } from 'react-native';
import type { DepositAgreement } from '@/banking/deposits/depositRecords';
import { track } from '@/features/deposits/track';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SelectableListItem } from '@/ui/lists/SelectableListItem';
import { ValueRow } from '@/ui/lists/ValueRow';
import { useDialogs } from '@/ui/modal/useDialogs';
import { Sizing } from '@/ui/theme/sizing';

/**
 * Taken from the agreement's own list, so the type follows any change to the records.
 */
type Reason = DepositAgreement['cancellationReasons'][number];

/** Resolves with the confirmed reason, or with undefined when the user closes a modal. */
export const useTerminationReason = () => {
  const { choose } = useDialogs();
  const { t } = useTranslation();

  // Shows the chosen reason, or a prompt to pick one. Without a reason the button answers 'list'
  // instead of 'confirm', so 'confirm' always comes with a reason.
  const showField = (reason?: Reason) =>
    choose<'list' | 'confirm'>(
      (pick) => (
        <View style={styles.form}>
          <ValueRow
            onWhite
            label={t('depositDetails.terminationReason')}
            value={reason?.translation || t('depositDetails.pick')}
            valueTone={reason?.translation ? 'primary' : 'secondary'}
            onPress={() => pick('list')}
          />
          <PrimaryButton
            title={t('depositDetails.confirm')}
            incomplete={!reason}
            handleClick={() => pick(reason ? 'confirm' : 'list')}
          />
        </View>
      ),
      { title: t('depositDetails.terminationTitle') },
    );

  // The tick compares objects, not codes, so `ticked` has to be an element of the same `reasons`
  // array; a copy with an equal code would show no tick.
  const showList = (reasons: Reason[], ticked?: Reason) =>
    choose<Reason>(
      (pick) => (
        <View role="radiogroup">
          {reasons.map((reason) => (
            <SelectableListItem
              key={reason.code}
              id={reason}
              title={reason.translation}
              isSelected={reason === ticked}
              onSelected={pick}
            />
          ))}
        </View>
      ),
      { title: t('depositDetails.terminationReason') },
    );

  // Alternates between the two modals by calling itself: the field, the list, then the field again
  // with the picked reason, until the user confirms. For example, picking A, reopening the list
  // and picking B ends with B once confirmed. Nothing is stored between the rounds but the
  // `reason` argument.
  const askReason = async (reasons: Reason[], reason?: Reason): Promise<Reason | undefined> => {
    const step = await showField(reason);
    if (step === 'confirm') track('Term deposit termination reason Confirm button clicked');
    if (!step) return undefined;
    if (step === 'confirm') return reason;
    const picked = await showList(reasons, reason);
    // Closing the list ends the whole question with undefined, even if a reason was picked in an
    // earlier round; it doesn't lead back to the field.
    return picked ? askReason(reasons, picked) : undefined;
  };

  return askReason;
};

const styles = StyleSheet.create({ form: { gap: Sizing.spacer.largeBase } });
