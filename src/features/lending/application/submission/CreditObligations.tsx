// A private customer's last step: liabilities elsewhere, confirmations and the tax-data consent.
import InfoIcon from 'lucide/dist/esm/icons/info.mjs';
import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import { toSentAmount } from '@/core/money/typedAmount';
import { useProfileSelector } from '@/core/store/selectors';
import { trackOrder } from '@/features/lending/analytics';
import { applyForCreditCard } from '@/features/lending/application/application.changes';
import type { StepProps } from '@/features/lending/application/applicationState';
import { EuroField, formStyles } from '@/features/lending/fields';
import { reloadOffer } from '@/features/lending/offers/useReturnToCards';
import { useTranslation } from '@/i18n/useTranslation';
import { IconButton } from '@/ui/buttons/IconButton';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { YellowNotification } from '@/ui/feedback/Notification';
import { StepLayout } from '@/ui/flow/StepLayout';
import { useMissing } from '@/ui/form/useMissing';
import { Dialog } from '@/ui/modal/Dialog';
import { useSheetLock } from '@/ui/modal/useSheetLock';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { toPrivateApplication } from './applicationRecords';
import { CreditCardConfirmationsModal, RiaConsentWebViewSheet, TaxesConsentsModal } from './dialogs';
import { useTaxConsent } from './useTaxConsent';

/**
 * The keys do double duty: `Total` builds its text keys from them (`loans` and `loansInfo`) and
 * looks up the event to track. A new total therefore needs an entry here as well as both texts.
 */
const infoActions = {
  loans: 'Monthly liabilities notification clicked',
  creditLimits: 'Total credit limits notification clicked',
};

/**
 * `ref` and `error` come from `missing.at(...)` and pass through to the field unchanged, so the
 * form check can mark this total.
 */
interface TotalProps extends Pick<ComponentProps<typeof EuroField>, 'ref' | 'error'> {
  name: keyof typeof infoActions;
  value: string;
  editable: boolean;
  onChange: (text: string) => void;
  onSubmit?: () => void;
}

/**
 * One amount field with an info button beside it. Everything except `name` goes on to `EuroField`.
 * The open state of the explanation is local, so each total opens its own dialog without the step
 * knowing.
 */
const Total = ({ name, ...field }: TotalProps) => {
  const [isInfoOpen, setInfoOpen] = useState(false);
  const { t } = useTranslation();
  const label = t(`cardsView.ordering.${name}`);
  const info = t(`cardsView.ordering.${name}Info`);

  const explain = () => {
    trackOrder(infoActions[name]);
    setInfoOpen(true);
  };

  return (
    <View style={styles.total}>
      <View style={styles.field}>
        <EuroField {...field} label={label} wrapsLabel />
      </View>
      <View style={styles.info}>
        <IconButton icon={InfoIcon} label={info} onPress={explain} />
      </View>
      <Dialog visible={isInfoOpen} onClose={() => setInfoOpen(false)} title={label}>
        <Text variant="L14">{info}</Text>
      </Dialog>
    </View>
  );
};

/**
 * Holds no amounts itself: both live in the order state and change through `update`.
 * `useTaxConsent` decides which dialog shows and when the application is sent, while this
 * component supplies the sending and what follows it.
 */
export const CreditObligations = ({ state, update, isVirtual, onContinue }: StepProps) => {
  const profile = useProfileSelector();
  const { t } = useTranslation();

  // The hook calls this only once the bank has given a consent reference, which may be straight
  // after the confirmations or after the applicant has visited the consent page. The outcome
  // returned here tells the hook whether to unlock the form again.
  const consent = useTaxConsent(async (bank, reference, consentsGiven) => {
    const sent = await bank.change(applyForCreditCard, {
      variables: { creditCardApplication: toPrivateApplication(state, { profile, isVirtual }, reference) },
      select: (data) => data.insertCreditCardApplication,
      effectOf: () => 'accepted',
    });
    // Also after a failure: the application may have arrived although its response didn't.
    reloadOffer();
    // A failed outcome goes back to the hook, which returns to 'editing', so the applicant stays
    // on this step with the typed amounts and can try again.
    if (!sent.ok) return sent;
    trackOrder('Credit card application sent succefully');
    onContinue();
    // `sent.data` is what `select` picked from the response. `consentsGiven` is true only if the
    // bank had first sent the applicant to the consent page, and false if it had a reference at
    // once.
    rootNavigation.navigate('CreditOfferStatus', { decision: sent.data, consentsGiven });
    return sent;
  });
  // This follows `isRunning`, not `isBusy`: while a question merely waits for an answer no request
  // is under way, and the lock isn't asked for.
  useSheetLock(consent.isRunning);
  const zeroIfNone = t('cardsView.ordering.zeroIfNone');
  // The check is on the text that would be sent, not on its numeric value: a result of '0' is a
  // non-empty string and counts as filled in, while an empty field doesn't. `getObligations` tests
  // the same two results, so once nothing is missing here the application carries both totals.
  const missing = useMissing({
    loans: !toSentAmount(state.monthlyLiabilities) && zeroIfNone,
    creditLimits: !toSentAmount(state.otherCreditLimits) && zeroIfNone,
  });
  // Shared by the button and by the second field's submit. The button is disabled while the flow
  // is busy, but the keyboard doesn't go through the button, so the check is repeated here.
  // Without it a submit could put a flow that is already under way back to its confirmations.
  const apply = missing.guard(() => {
    if (!consent.isBusy) void consent.start();
  });

  // The three dialogs at the end stay mounted, and each is visible in a different stage of the
  // consent flow, so no two are asked to show together. Fields and button are locked by `isBusy`,
  // which also covers the time a dialog is open.
  return (
    <StepLayout
      step={3}
      title={t('cardsView.ordering.obligationsTitle')}
      footer={
        <PrimaryButton
          title={t('cardsView.ordering.submit')}
          disabled={consent.isBusy}
          incomplete={missing.isIncomplete}
          loading={consent.isRunning}
          handleClick={apply}
        />
      }
    >
      <View style={formStyles.fields}>
        <YellowNotification text={t('cardsView.ordering.obligationsInfo')} />
        <Total
          {...missing.at('loans')}
          name="loans"
          value={state.monthlyLiabilities}
          editable={!consent.isBusy}
          onChange={(monthlyLiabilities) => update({ monthlyLiabilities })}
        />
        <Total
          {...missing.at('creditLimits')}
          name="creditLimits"
          value={state.otherCreditLimits}
          editable={!consent.isBusy}
          onChange={(otherCreditLimits) => update({ otherCreditLimits })}
          onSubmit={apply}
        />
      </View>
      <CreditCardConfirmationsModal {...consent.confirmations} loading={consent.isRunning} />
      <TaxesConsentsModal {...consent.question} />
      <RiaConsentWebViewSheet {...consent.page} />
    </StepLayout>
  );
};

const styles = StyleSheet.create({
  total: { flexDirection: 'row', gap: Sizing.spacer.small },
  field: { flex: 1 },
  // As high as the field, without the error below it.
  info: { height: 64, justifyContent: 'center' },
});
