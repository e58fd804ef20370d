// The first step of an activation: the card's settings and limits, and the marketing question if it is unanswered.
import CircleQuestionMarkIcon from 'lucide/dist/esm/icons/circle-question-mark.mjs';
import { useState } from 'react';
import { CardContactlessSettings } from '@/banking/cards/limits/CardContactlessSettings';
import {
  CardLimitsSelectContainer,
  useMissingLimits,
} from '@/banking/cards/limits/CardLimitsSelectContainer';
import { useAction } from '@/banking/requests/useAction';
import { UserPermission } from '@/core/enumerations';
import type { Bank } from '@/core/graphql/bank';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { PaymentCard } from '@/core/store/cardRecords';
import { useIsLoggedInUser, useProfileSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { StepLayout } from '@/ui/flow/StepLayout';
import { useDialogs } from '@/ui/modal/useDialogs';
import { ActivationConsentDetails } from './ActivationConsentDetails';
import { updateConsents } from './activation.changes';
import { GetConsentsDocument } from './activation.generated';
import { OnlinePaymentsToggle } from './OnlinePaymentsToggle';
import type { useFollowingMonthlyLimit } from './useFollowingMonthlyLimit';

/** The operation replaces all consents of the customer, so the others are read first, and sent back. */
const saveConsent = (bank: Bank, consentRuvo: boolean) =>
  bank.inTurn('marketing consents', async () => {
    // Read inside the turn, just before the write, so the answer is merged into the consents as
    // they are then and not into those the screen loaded earlier.
    const consents = await bank.query(GetConsentsDocument, { select: (data) => data.getConsents });
    // A failed read ends the operation with its own outcome. Going on would send the new answer
    // without the customer's other consents.
    if (!consents.ok) return consents;
    // `consentRuvo` stands after the spread, so the new answer overrides the one just read.
    return bank.change(updateConsents, {
      variables: { consents: { ...consents.data, consentRuvo } },
    });
  });

interface Props<Edited> {
  card: Edited;
  setCard: (card: Edited) => void;
  /**
   * Held by the caller, so the state of the limits outlives this step.
   */
  limits: ReturnType<typeof useFollowingMonthlyLimit>;
  /** Called with valid limits, once the marketing question is settled. */
  onConfirm: () => void;
  loading?: boolean;
}

/**
 * A press on the button goes through `missing.guard` to `next`, which either calls `onConfirm` at
 * once or asks the marketing question first. In the second case `answer` saves the reply and calls
 * `onConfirm` only after the bank has taken it.
 */
export const CardActivationLimits = <Edited extends PaymentCard>({
  card,
  setCard,
  limits,
  onConfirm,
  loading = false,
}: Props<Edited>) => {
  const { t } = useTranslation();
  const { confirm } = useDialogs();
  const missing = useMissingLimits(card);
  // Keeps the question from being asked again when the user comes back from the next step, even if
  // `consents` still holds the null it was loaded with.
  const [hasAnswered, setAnswered] = useState(false);
  const { isUnderage, rights } = useProfileSelector();
  // Underage customers in their own profile may answer for themselves; only somebody else acting
  // in that profile is left out.
  const isOwnProfile = useIsLoggedInUser();
  // Parents don't answer for their child.
  const mayAnswer = rights.clientData === UserPermission.FULL && (isOwnProfile || !isUnderage);
  // Used only to decide whether to ask. Saving reads the consents again.
  const { data: consents } = useBankQuery(GetConsentsDocument, {
    select: (data) => data.getConsents,
    allowPartial: false,
  });
  const saving = useAction(saveConsent, { name: t('cardsView.changeNames.consent') });
  const nextTitle = t('cardsView.activation.nextButton');

  const answer = async (consentRuvo: boolean) => {
    registerMatomoEvent('Card activation', `${consentRuvo ? 'Confirm' : 'Decline'} consents button click`);
    const outcome = await saving.run(consentRuvo);
    // After a failure the step stays open and the question counts as unanswered, so the next press
    // asks it again.
    if (!outcome.ok) return;
    setAnswered(true);
    onConfirm();
  };

  const next = async () => {
    registerMatomoEvent('Card activation', 'Next button click', nextTitle);
    // If the consents can't be read, the question is left out.
    if (!mayAnswer || hasAnswered || consents?.consentRuvo !== null) return onConfirm();
    // Reached only when `consentRuvo` is null, which means unanswered. A stored true or false
    // skips the question, and so does the undefined of consents that are still loading or have
    // failed, since it isn't null either.
    const isGiven = await confirm({
      icon: CircleQuestionMarkIcon,
      title: t('consents.campaigns.title'),
      details: <ActivationConsentDetails />,
      // A refusal is an answer too and is saved as false. It needs its own callback, because a
      // falsy result of `confirm` saves nothing by itself below.
      onDecline: () => answer(false),
    });
    if (isGiven) await answer(true);
  };

  return (
    <StepLayout
      title={t('cardsView.activation.settingsTitle')}
      footer={
        <PrimaryButton
          title={nextTitle}
          handleClick={missing.guard(next)}
          incomplete={missing.isIncomplete}
          loading={loading || saving.isRunning}
        />
      }
    >
      <OnlinePaymentsToggle card={card} onUpdate={setCard} />
      <CardContactlessSettings card={card} onUpdate={setCard} />
      <CardLimitsSelectContainer card={card} missing={missing} {...limits} />
    </StepLayout>
  );
};
