// Saving, signing and declining an offer.
import { useNavigation } from '@react-navigation/native';
import { useRef } from 'react';
import { finishFlow } from '@/banking/navigation/rootNavigation';
import type { StackParams } from '@/banking/navigation/routes';
import { useLeaveFinished } from '@/banking/navigation/useLeaveFinished';
import { loadCreditCardOffer } from '@/banking/offers/offerQueries';
import { CaseStatus } from '@/banking/offers/offerRecords';
import { useAction } from '@/banking/requests/useAction';
import { CardClass } from '@/core/enumerations';
import { Events, emit } from '@/core/events';
import type { Bank } from '@/core/graphql/bank';
import { failure } from '@/core/graphql/request';
import { DeepLinkFlowCompletionPath, registerDeepLinkFlowEndingEvents } from '@/core/links/deepLinkFlows';
import type { CreditCardOffer } from '@/core/store/ccOffer';
import { useIsCompany, useProfileSelector } from '@/core/store/selectors';
import { noop } from '@/core/values';
import { trackOffer } from '@/features/lending/analytics';
import { useSigning } from '@/features/signing/useSigning';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useDialogs } from '@/ui/modal/useDialogs';
import {
  concludeOffer,
  saveCompanyOffer,
  saveCreditCardOffer,
  signOffer,
  terminateOffer,
} from './offerActions.changes';
import type { OfferTermsFragment } from './offerActions.generated';
import { hasEnded, hasOtherTerms } from './offerForm';
import { reloadCase } from './reloadCase';
import { useReturnToCards, useReturnToFirstCard } from './useReturnToCards';

/** The word that a company's analytics actions carry. */
export const useBusinessPrefix = () => (useIsCompany() ? 'business ' : '');

const useManualProcessing = () => {
  const returnToCards = useReturnToCards();
  const { showToast } = useModalProvider();
  const { t } = useTranslation();
  return () => {
    returnToCards();
    void showToast(t('creditCardOffer.manualProcessing'), ToastStyle.SUCCESS);
  };
};

/** What a saved or signed offer has come to, for a user who has left it. */
const effectOf = (status: string) => {
  if (status === CaseStatus.MANUAL_PROCESSING) return 'accepted';
  return status === CaseStatus.SIGNED ? 'made' : 'prepared';
};

const failedSaves: readonly string[] = [
  '',
  CaseStatus.TERMINATED,
  CaseStatus.EXPIRED,
  CaseStatus.ADD_LOAN_FAILED,
];

/** Closes the screens of an offer that has ended while they were open. */
const useLeaveEnded = () => {
  const returnToFirstCard = useReturnToFirstCard();
  return () => {
    returnToFirstCard();
    return failure('refused', 'creditCardOffer.hasEnded');
  };
};

export const useConfirmCCOffer = ({ applicationId, terms: offer }: StackParams['CCOfferConfirm']) => {
  const navigation = useNavigation();
  const isCompany = useIsCompany();
  const business = useBusinessPrefix();
  const announceManualProcessing = useManualProcessing();
  const leaveEnded = useLeaveEnded();
  const { t } = useTranslation();

  return useAction(
    async (bank) => {
      trackOffer(`Conclude ${business}credit card agreement button clicked`);
      // A private customer's terms name no offer: they would be saved for whichever there is now.
      const current = await loadCreditCardOffer(bank);
      if (!current.ok) return current;
      if (hasEnded(current.data, applicationId)) return leaveEnded();
      const failureOf = (status: string) => failedSaves.includes(status);
      const outcome = isCompany
        ? await bank.change(saveCompanyOffer, {
            variables: { applicationId, offer },
            select: (data) => data.saveJkkOffer,
            failureOf,
            effectOf,
          })
        : await bank.change(saveCreditCardOffer, {
            variables: { offer },
            select: (data) => data.saveCreditCardOffer,
            failureOf,
            effectOf,
          });
      if (!outcome.ok)
        return outcome.error.kind === 'refused' && hasEnded(await reloadCase(bank), applicationId)
          ? leaveEnded()
          : outcome;
      if (outcome.data === CaseStatus.MANUAL_PROCESSING) announceManualProcessing();
      else if (navigation.isFocused()) navigation.navigate('CCOfferPreview', { applicationId });
      return outcome;
    },
    { name: t('cardsView.ordering.ccAgreement') },
  );
};

const hasChanged = failure('refused', 'creditCardOffer.hasChanged');

interface Signing {
  applicationId: string;
  /** The terms of the document on the screen. */
  drawn?: Partial<OfferTermsFragment>;
  /** Shows the terms that the next signature is for. */
  reloadAgreement: () => Promise<unknown>;
}

export const useSignCCOffer = ({ applicationId, drawn = {}, reloadAgreement }: Signing) => {
  const { customerType } = useProfileSelector();
  const leaveFinished = useLeaveFinished();
  const business = useBusinessPrefix();
  const announceManualProcessing = useManualProcessing();
  const { sign } = useSigning();
  const hasSentActivation = useRef(false);
  const leaveEnded = useLeaveEnded();
  const { t } = useTranslation();

  const trackFailure = () => trackOffer(`Failed to conclude ${business}credit card agreement`);

  const announceSigned = () => {
    registerDeepLinkFlowEndingEvents(DeepLinkFlowCompletionPath.CARDS, CardClass.CREDIT).catch(noop);
    trackOffer(`${business ? 'Business credit' : 'Credit'} card agreement concluded successfully`);
    leaveFinished(() => finishFlow({ name: 'cardsTab' }));
    emit(Events.CC_OFFER_SIGNED, customerType, drawn.creditCardType ?? '');
  };

  const isSigned = (offer: CreditCardOffer) =>
    offer.applicationId === applicationId && offer.caseStatus === CaseStatus.SIGNED;

  return useAction(
    async (bank) => {
      trackOffer(`Sign ${business}credit card agreement button clicked`);
      // The signature names the application alone.
      const current = await loadCreditCardOffer(bank);
      if (!current.ok) return current;
      if (hasSentActivation.current && isSigned(current.data)) return announceSigned();
      if (hasEnded(current.data, applicationId)) return leaveEnded();
      if (hasOtherTerms(current.data, drawn)) return hasChanged;
      const signing = await sign({
        withCustomSessionId: true,
        checkTerms: async () => {
          const started = await loadCreditCardOffer(bank);
          return started.ok && hasOtherTerms(started.data, drawn) ? hasChanged : started;
        },
        start: (signRequest) =>
          bank.change(signOffer, {
            variables: { signRequest, applicationId },
            select: (data) => data.signCreditCardOfferV2,
          }),
      });
      if (signing.status === 'failed') trackFailure();
      if (signing.status !== 'signed') return;

      hasSentActivation.current = true;
      const outcome = await bank.change(concludeOffer, {
        variables: { containerId: signing.containerId, applicationId },
        select: (data) => data.activateCreditCardContractV3,
        failureOf: (status) => status !== CaseStatus.SIGNED && status !== CaseStatus.MANUAL_PROCESSING,
        effectOf,
      });
      if (outcome.ok)
        return outcome.data === CaseStatus.SIGNED ? announceSigned() : announceManualProcessing();
      if (outcome.error.kind === 'dropped') return outcome;
      const after = await reloadCase(bank);
      if (isSigned(after)) return announceSigned();
      trackFailure();
      if (hasEnded(after, applicationId)) return leaveEnded();
      return outcome.error.kind === 'refused' && hasOtherTerms(after, drawn) ? hasChanged : outcome;
    },
    { name: t('cardsView.ordering.ccAgreement'), onReloaded: reloadAgreement },
  );
};

/** Asks first. It counts as running while the question is open. */
export const useTerminateCCOffer = (applicationId: string) => {
  const returnToFirstCard = useReturnToFirstCard();
  const leaveEnded = useLeaveEnded();
  const business = useBusinessPrefix();
  const { confirm } = useDialogs();
  const { t } = useTranslation();

  const terminate = async (bank: Bank, pressAction: string) => {
    trackOffer(pressAction);
    const isConfirmed = await confirm({
      status: 'warning',
      title: t('ebillContract.cancelConfirmation'),
      details: t('creditCardOffer.declineDetails'),
    });
    trackOffer(`${isConfirmed ? 'Decline' : 'Continue with'} ${business}agreement button clicked`);
    if (!isConfirmed) return;
    const outcome = await bank.change(terminateOffer, {
      variables: { applicationId },
      select: (data) => data.terminateCreditCardOffer,
    });
    if (!outcome.ok && outcome.error.kind === 'dropped') return outcome;
    const after = outcome.ok ? undefined : await reloadCase(bank);
    const isDeclined = after?.applicationId === applicationId && after.caseStatus === CaseStatus.TERMINATED;
    if (!after || isDeclined) return returnToFirstCard();
    return hasEnded(after, applicationId) ? leaveEnded() : outcome;
  };

  return useAction(terminate, { name: t('creditCardOffer.changeNames.refusal') });
};
