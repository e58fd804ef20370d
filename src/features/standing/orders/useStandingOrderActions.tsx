// Concluding, changing and ending a standing order.
import { useNavigation } from '@react-navigation/native';
import FileTextIcon from 'lucide-react-native/icons/file-text';
import { useRef } from 'react';
import { finishFlow } from '@/banking/navigation/rootNavigation';
import type { Routes } from '@/banking/navigation/routes';
import { useLeaveFinished } from '@/banking/navigation/useLeaveFinished';
import { useBankAction } from '@/banking/requests/useBankAction';
import {
  isAgreementInForce,
  type RegularPaymentAgreement,
  reloadStandingOrders as reload,
  toRegularPaymentAgreement,
} from '@/banking/standing/regularPayments';
import { type BankError, mutateBank, queryBank } from '@/core/graphql/request';
import { deepEqual } from '@/core/values';
import { useSigning } from '@/features/signing/useSigning';
import { failureMessage, usesDefaultMessage } from '@/features/standing/signingFailure';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useDialogs } from '@/ui/modal/useDialogs';
import { RecurringConsentModalContent } from './RecurringConsentModalContent';
import { createInitiateRegularPaymentAgreement as toInput } from './standingOrderForm';
import {
  CheckModifyRegularPaymentAgreementDocument,
  ConfirmRegularPaymentAgreementDocument,
  DeleteRegularPaymentAgreementDocument,
  InitiateRegularPaymentAgreementDocument,
  ModifyRegularPaymentAgreementDocument,
  SignRlpAgreementDocument,
} from './standingOrders.generated';
import { getAmountText } from './standingOrderTexts';

/**
 * Each request that takes a whole agreement as its only variable uses this shape. Signing builds
 * its own variables, because it also sends the signRequest.
 */
const variablesOf = (agreement: RegularPaymentAgreement) => ({ regularPaymentAgreement: toInput(agreement) });

/**
 * Runs the conclusion, change and ending of an agreement for one screen. Each is a useBankAction
 * of its own, but they share the signing, the failure toast and the way out. Errors take one of
 * two paths: those returned from an action are left to useBankAction, while those passed to
 * showFailure are shown here and the action resolves with undefined, so that none is reported
 * twice.
 */
export const useStandingOrderActions = ({
  isNew,
  navigateBack,
}: {
  /**
   * Affects nothing but the wording of failureText. Whether an agreement is concluded or changed
   * depends on which returned function is called.
   */
  isNew: boolean;
  navigateBack?: boolean;
}) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const leaveFinished = useLeaveFinished();
  const { showToast } = useModalProvider();
  const { confirm } = useDialogs();
  const { sign } = useSigning();
  // An agreement whose confirmation failed may be in force all the same. A second one would pay twice.
  const unconfirmed = useRef<{ id: string; agreement: RegularPaymentAgreement }>(undefined);

  // Serves both as the toast text when the bank gives no message and as the fallbackMessage of the
  // conclusion and the change.
  const failureText = isNew
    ? t('recurringPaymentAgreementDetails.agreementCreationFailed')
    : t('recurringPaymentAgreementDetails.agreementModifyFailed');

  // Stays silent for a dropped request and for a screen that is no longer in front. Called without
  // an error, as after a signing, it shows failureText; otherwise the bank's message goes first.
  const showFailure = (error?: BankError) => {
    if (error?.kind === 'dropped' || !navigation.isFocused()) return;
    void showToast(error?.message ?? failureText, ToastStyle.ERROR, { autoClose: false });
  };

  // params matter only on the way to the payments tab. When going back, the opening screen appears
  // as it was and they are not used.
  const leave = (params?: Routes['paymentsTab']) => {
    // Both conditions are needed: a screen opened with navigateBack may still have nothing beneath
    // it, and goBack would then lead nowhere. The payments tab is the way out in that case.
    const goesBack = navigateBack && navigation.canGoBack();
    leaveFinished(goesBack ? navigation.goBack : () => finishFlow({ name: 'paymentsTab', params }), {
      keepsOrigin: goesBack,
    });
  };

  // Call it only after the bank has accepted, as it leaves the screen and reports success without
  // checking anything.
  const finish = (message: string) => {
    leave({ showAgreements: 'RECURRING_PAYMENTS' });
    void showToast(message, ToastStyle.SUCCESS);
  };

  /** Resolves with the agreement and its new container, or with undefined if it wasn't signed. */
  const signAgreement = async (agreement: RegularPaymentAgreement) => {
    // The request before this one may have taken a while. If the user has left the screen
    // meanwhile, no signing is started, and the caller treats it like an unsigned agreement.
    if (!navigation.isFocused()) return undefined;
    const outcome = await sign({
      // The bank receives the full terms along with the signRequest, so what is signed is the
      // agreement passed in here. The later confirmation or change must send the same terms.
      start: (signRequest) =>
        mutateBank(SignRlpAgreementDocument, {
          variables: { signRequest, rlpAgreement: toInput(agreement) },
          select: (data) => data.signRlpAgreement,
        }),
      failureMessage,
    });
    // Returns a copy with the new container. The confirmation and the change build their variables
    // from this copy, which is how the signature reaches the bank.
    if (outcome.status === 'signed') return { ...agreement, signatureContainerId: outcome.containerId };
    // A cancelled signing and each failure except an unknown customer show failureText. For an
    // unknown customer the signing shows its own message, so a toast here would be one too many.
    if (outcome.status === 'cancelled' || !usesDefaultMessage(outcome)) showFailure();
    return undefined;
  };

  const finishConclusion = () => finish(t('recurringPaymentAgreementDetails.agreementSigned'));

  // Names the earlier agreement by beneficiary and amount, so that the customer can tell what is
  // already in force before ordering another. Resolves with a falsy value if they decline.
  const wantsAnother = (inForce: RegularPaymentAgreement) =>
    confirm({
      title: t('recurringPaymentAgreementDetails.alreadyInForce.title'),
      details: t('recurringPaymentAgreementDetails.alreadyInForce.details', {
        order: `${inForce.beneficiaryName}, ${getAmountText(t, inForce)}`,
      }),
      status: 'warning',
    });

  // Concluding takes three requests: initiate, sign, confirm. Only the last can put an agreement
  // in force, and its answer may get lost. Example: 50 euros a month is confirmed but the answer
  // never arrives, and the list can't be loaded either. The agreement is remembered and the error
  // shown. On the next try, the same 50 euros found in force counts as success, while 60 euros
  // first leads to the question whether a second agreement is wanted.
  const conclusion = useBankAction(
    async (agreement: RegularPaymentAgreement) => {
      // Set only after a confirmation has failed on this screen, so a first attempt goes straight
      // to the initiation.
      if (unconfirmed.current) {
        const { id, agreement: earlier } = unconfirmed.current;
        const inForce = await isAgreementInForce(id);
        // Without an answer it stays unknown whether the earlier agreement is in force. Going on
        // could create a second one, so the attempt ends here with the error.
        if (!inForce.ok) return inForce;
        // If the earlier agreement is not in force, nothing stands in the way and a new one is
        // initiated from the start.
        if (inForce.data) {
          // Both sides are agreements as they were passed to this action, before the bank's data
          // and the container were added. Comparing with the signed one instead would find a
          // difference even when the customer changed nothing.
          if (deepEqual(earlier, agreement)) return finishConclusion();
          // The terms differ, so this may be a real second order. Declining ends the run without
          // an error and without leaving the screen.
          if (!(await wantsAnother(earlier))) return;
        }
      }
      const initiated = await mutateBank(InitiateRegularPaymentAgreementDocument, {
        variables: variablesOf(agreement),
        select: (data) => data.initiateRegularPaymentAgreement,
      });
      // showFailure returns undefined, so the action ends without an error of its own and the
      // toast is the only message.
      if (!initiated.ok) return showFailure(initiated.error);
      // What gets signed is made from the bank's answer together with the entered agreement. Its
      // agreementId is the one by which the agreement is looked up later.
      const signed = await signAgreement(toRegularPaymentAgreement(initiated.data, agreement));
      // signAgreement has already dealt with the message.
      if (!signed) return;
      const confirmed = await mutateBank(ConfirmRegularPaymentAgreementDocument, {
        variables: variablesOf(signed),
        select: (data) => data.confirmRegularPaymentAgreement,
      });
      if (confirmed.ok) return finishConclusion();
      // Stored before the kind of error is looked at, so that every failed confirmation is
      // followed up on the next attempt. The id comes from the signed agreement, the terms from
      // the entered one, as the comparison above needs them.
      unconfirmed.current = { id: signed.agreementId, agreement };
      // A definite refusal needs no lookup. Only when the bank may have carried out the request
      // without its answer arriving is the list worth asking.
      if (!confirmed.error.isOutcomeUnknown) return confirmed;
      const listed = await isAgreementInForce(signed.agreementId);
      // Success needs both a loaded list and the agreement in it. If the list fails to load or
      // lacks the agreement, the error of the confirmation is returned, and the next attempt
      // checks again.
      return listed.ok && listed.data ? finishConclusion() : confirmed;
    },
    { fallbackMessage: failureText, reload },
  );

  // The caller decides on needsSigning; nothing here compares the agreement with its earlier
  // terms. A change that needs a signature but is passed with false is sent with the container it
  // already has.
  const change = useBankAction(
    async (agreement: RegularPaymentAgreement, { needsSigning }: { needsSigning: boolean }) => {
      // A query, so it changes nothing at the bank. It comes first to spare the customer a
      // signature for a change that won't be accepted.
      const check = await queryBank(CheckModifyRegularPaymentAgreementDocument, {
        variables: variablesOf(agreement),
        // An answer of false or null leaves select as undefined, while true passes unchanged.
        select: (data) => data.checkModifyRegularPaymentAgreement || undefined,
      });
      if (!check.ok) return showFailure(check.error);
      // A signed copy, the agreement as it came, or undefined if the signing didn't succeed. Only
      // the last one stops the change.
      const approved = needsSigning ? await signAgreement(agreement) : agreement;
      if (!approved) return;
      const modified = await mutateBank(ModifyRegularPaymentAgreementDocument, {
        variables: variablesOf(approved),
        select: (data) => data.modifyRegularPaymentAgreement,
      });
      // finish returns nothing, so only a failed result is passed on to useBankAction.
      return modified.ok ? finish(t('recurringPaymentAgreementDetails.agreementModified')) : modified;
    },
    { fallbackMessage: failureText, reload },
  );

  // Sends the agreement without a check or a signature. No fallbackMessage is set here, unlike for
  // the conclusion and the change, since failureText speaks of those two.
  const deletion = useBankAction(
    async (agreement: RegularPaymentAgreement) => {
      const deleted = await mutateBank(DeleteRegularPaymentAgreementDocument, {
        variables: variablesOf(agreement),
        select: (data) => data.deleteRegularPaymentAgreement,
      });
      // A failed deletion returns before the reload and the exit, so the customer stays on the
      // screen with the agreement still there.
      if (!deleted.ok) return deleted;
      // The list must not show it any more.
      await reload();
      // Runs only after the awaited reload, so the payments tab opens on a list that has been
      // fetched again.
      finish(t('recurringPaymentAgreementDetails.agreementEnded'));
    },
    { reload },
  );

  // The consent is asked for on every attempt, also when the run then finds that an earlier
  // agreement is already in force.
  const conclude = async (agreement: RegularPaymentAgreement) => {
    const isConfirmed = await confirm({
      title: t('recurringPaymentAgreementDetails.consent.title'),
      details: <RecurringConsentModalContent />,
      icon: FileTextIcon,
    });
    if (isConfirmed) await conclusion.run(agreement);
  };

  // Nothing is sent unless the dialog is confirmed. The deletion starts only afterwards.
  const revoke = async (agreement: RegularPaymentAgreement) => {
    const title = t('recurringPaymentAgreementDetails.revokeAgreementTitle');
    if (await confirm({ title, status: 'failure' })) await deletion.run(agreement);
  };

  // conclude and revoke start their action after the dialog, so isBusy stays false while that
  // dialog is open. The question about another agreement and the signing happen within an action
  // and do count as busy.
  return {
    conclude,
    modify: change.run,
    revoke,
    isBusy: conclusion.isRunning || change.isRunning || deletion.isRunning,
  };
};
