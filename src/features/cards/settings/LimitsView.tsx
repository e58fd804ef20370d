// Changes a debit or credit card's settings and limits. Every change is signed as a card contract.
import GlobeIcon from 'lucide/dist/esm/icons/globe.mjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { repaymentOf, saveSettings, useCreditCardDetails, withLatestCard } from '@/banking/cards/cardApi';
import { requestCardsRefresh } from '@/banking/cards/cardEvents';
import { cardChangeName, headerDetails } from '@/banking/cards/cardTexts';
import { explainCardRefusal, stateChangeOf } from '@/banking/cards/findStateChange';
import { CardContactlessSettings } from '@/banking/cards/limits/CardContactlessSettings';
import {
  CardLimitsSelectContainer,
  useMissingLimits,
} from '@/banking/cards/limits/CardLimitsSelectContainer';
import { withLimits, withParsedLimits } from '@/banking/cards/limits/limitRules';
import { RuvoCashLimits } from '@/banking/cards/limits/RuvoCashLimits';
import { useEditedCard } from '@/banking/cards/useEditedCard';
import type { ScreenProps } from '@/banking/navigation/routes';
import { useAction } from '@/banking/requests/useAction';
import { CardClass } from '@/core/enumerations';
import type { Bank } from '@/core/graphql/bank';
import { failure } from '@/core/graphql/request';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { PaymentCard } from '@/core/store/cardRecords';
import { deepEqual } from '@/core/values';
import { useCardContractSigning } from '@/features/signing/useCardContractSigning';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { LoadingFailed } from '@/ui/feedback/LoadingFailed';
import { QueryView } from '@/ui/feedback/QueryView';
import { ToastStyle } from '@/ui/feedback/Toast';
import { DecoratedToggle } from '@/ui/form/Toggle';
import { Icon } from '@/ui/icons/Icon';
import { Screen } from '@/ui/layout/Screen';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { Sizing } from '@/ui/theme/sizing';
import { usePaymentCard } from './CardScreen';

/**
 * Edits collect in a draft and reach the bank only through `submit`, which checks for missing
 * limits, fetches the latest card, has the contract signed and then saves. The form keeps three
 * cards apart: the current one, the one it was opened with and the one last saved.
 */
const LimitsForm = ({ card }: { card: PaymentCard }) => {
  const { t } = useTranslation();
  const { showToast } = useModalProvider();
  const { signCardContract } = useCardContractSigning();
  const isCredit = card.cardClass === CardClass.CREDIT;
  // Needed for a credit card alone, whose repayment terms go into the contract that is signed.
  const details = useCreditCardDetails(card.cardNumber, { skip: !isCredit, isToSign: true });
  // `draft` is the card as edited on the screen, while `applyTo` carries the same edits over to a
  // newer copy of the card.
  const [draft, edit, applyTo] = useEditedCard(card);
  // A return reloads the card, which may have been blocked meanwhile.
  const [opened] = useState(card);

  // A credit card has no confirm button until its details are there, because the contract could
  // not include the repayment without them.
  const isReady = !isCredit || details.data !== undefined;
  const missing = useMissingLimits(draft);
  const [saved, setSaved] = useState(card);
  // Both sides are parsed first, so only a difference that remains after parsing counts as a
  // change.
  const differsFrom = (known: PaymentCard) => !deepEqual(withParsedLimits(draft), withParsedLimits(known));
  // On a slow line, the card shows only later what the bank has saved.
  const isSavedSince = saved.immutableHash === card.immutableHash;
  // Say the card's limit is 500 and 800 has just been saved. While the card still shows 500 under
  // the same hash, the draft differs from it but not from `saved`, so nothing counts as changed.
  // Once the hash differs, the comparison with the card alone decides.
  const isChanged = differsFrom(card) && (!isSavedSince || differsFrom(saved));

  const toggleOnlinePayments = (isECommerceAllowed: boolean) => {
    registerMatomoEvent('Card settings', 'Online shopping toggle interaction', `to ${isECommerceAllowed}`);
    edit({ ...draft, isECommerceAllowed });
  };

  // Works on the card as the bank has it now, not on the one shown, so changes made elsewhere are
  // not overwritten by old values.
  const save = async (bank: Bank, latest: PaymentCard) => {
    // Without the current limits there is nothing to apply the edits to, so it stops before
    // signing.
    if (latest.lacksLimits) return failure('refused', 'errors.noResponse');
    const changed = withParsedLimits(applyTo(latest));
    // The same was on its way already.
    if (deepEqual(changed, withParsedLimits(latest)))
      return { ok: true as const, data: latest.immutableHash };
    // The repayment is part of the signed contract only; `saveSettings` below gets the card
    // without it.
    const signing = await signCardContract(
      bank,
      { ...changed, ...repaymentOf(details.data) },
      { fallback: true },
    );
    // Undefined stands for neither success nor refusal: `confirm` then shows no success message,
    // and the draft stays as it was.
    if (signing.status !== 'signed') return undefined;
    // Compares against the card as first opened, so that a refusal can be explained by what has
    // happened to the card since.
    return explainCardRefusal(opened, await saveSettings(bank, changed, signing));
  };

  const { run: confirm, isRunning } = useAction(
    async (bank) => {
      registerMatomoEvent(
        'Card settings',
        'Confirmation button click',
        t('cardsView.settings.confirmButton'),
      );
      // If the card has changed state since the form was opened, the user learns it here, before
      // being asked to sign.
      const change = stateChangeOf(opened);
      if (change) return failure('refused', change);
      const outcome = await withLatestCard(bank, card, (latest) => save(bank, latest));
      if (!outcome?.ok) return outcome;
      const message = `${t('cardsView.settings.settingsAppliedSuccessfully')}\n${t('cardsView.settings.limitsWillBeChangedShortly')}`;
      void showToast(message, ToastStyle.SUCCESS);
      // Set only after success. It keeps the button disabled until the reloaded card arrives.
      setSaved(draft);
      return outcome;
    },
    { name: cardChangeName('limits', card, t) },
  );

  // The button and the question on leaving both use this, so neither gets round the check for
  // missing limits.
  const submit = missing.guard(confirm);

  // The settings edit the draft, whereas `RuvoCashLimits` shows the card itself and takes no
  // edits.
  const form = (
    <View style={styles.form}>
      <DecoratedToggle
        title="cardsView.activation.limits.eCommerceAllowed"
        image={<Icon icon={GlobeIcon} />}
        value={draft.isECommerceAllowed}
        onUpdate={toggleOnlinePayments}
      />
      <CardContactlessSettings card={draft} onUpdate={edit} />
      <CardLimitsSelectContainer
        card={draft}
        missing={missing}
        updateLimit={(change) => edit(withLimits(draft, change))}
      />
      <RuvoCashLimits card={card} />
    </View>
  );

  return (
    <Screen
      title={t('cardsView.settings.limitsDetails.title')}
      details={headerDetails(card, t)}
      hasEntries={isChanged}
      leaveQuestion={{
        title: 'cardsView.settings.unsavedChangesConfirmation',
        isToConfirm: true,
        // Only a yes starts saving; with another answer nothing is sent from here.
        onAnswer: (answer) => answer === 'yes' && submit(),
      }}
      backDisabled={isRunning}
      locked={isRunning}
      footer={
        isReady ? (
          <PrimaryButton
            title={t('cardsView.settings.confirmButton')}
            disabled={!isChanged}
            incomplete={missing.isIncomplete}
            loading={isRunning}
            handleClick={submit}
            automationId="confirm-btn"
          />
        ) : null
      }
    >
      {isCredit ? <QueryView query={details}>{() => form}</QueryView> : form}
    </Screen>
  );
};

export const LimitsView = ({ route }: ScreenProps<'CardLimits'>) => {
  const { t } = useTranslation();
  const card = usePaymentCard(route.params?.cardNumber);
  // The key gives each card a form of its own. Without it, the draft, the opened card and the
  // saved card would carry over when the number changes.
  if (card && !card.lacksLimits) return <LimitsForm key={card.cardNumber} card={card} />;
  return (
    <Screen title={t('cardsView.settings.limitsDetails.title')}>
      {card ? <LoadingFailed onRetry={requestCardsRefresh} /> : null}
    </Screen>
  );
};

const styles = StyleSheet.create({
  form: { gap: Sizing.spacer.small },
});
