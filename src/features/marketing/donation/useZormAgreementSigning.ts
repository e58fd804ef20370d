/*
 * Joins the programme in two bank requests with a signing between them. The first request starts
 * the signing and supplies both the container and the agreement's details; the second concludes
 * the agreement with those details and the signed container's id. Both run inside one `useAction`,
 * whose `isRunning` the joining modals pass on as `isJoining`. Failures before the signature are
 * handled by `sign`'s callbacks, later ones by the toast at the end.
 */
import { useNavigation } from '@react-navigation/native';
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import { unlessUnknown, withReason } from '@/banking/requests/unlessUnknown';
import { useAction } from '@/banking/requests/useAction';
import { failure } from '@/core/graphql/request';
import { DeepLinkFlowCompletionPath, registerDeepLinkFlowEndingEvents } from '@/core/links/deepLinkFlows';
import { noop } from '@/core/values';
import type { FailureReason } from '@/features/signing/signSession';
import { useSigning } from '@/features/signing/useSigning';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { concludeAgreement, signAgreement } from './donation.changes';
import { PROGRAMME_NAME, track } from './programme';

/**
 * A reason that isn't listed gives `undefined`, which leaves `sign` without a message from here.
 */
const failureMessages: Partial<Record<FailureReason, string>> = {
  timeout: 'authentication.smart_id.timeout',
  notStarted: 'charity.zormelin.agreementFailure',
};

/** Has the programme's agreement signed, and concludes it. */
export const useZormAgreementSigning = () => {
  const navigation = useNavigation();
  const { sign } = useSigning();
  const { showToast } = useModalProvider();
  const { t } = useTranslation();

  return useAction(
    async (bank) => {
      const signing = await sign({
        start: (signRequest) =>
          bank.change(signAgreement, {
            variables: { signRequest },
            // A response without a container selects nothing, so there is no signing to go on
            // with. Otherwise the agreement is put beside the container's fields, because the
            // concluding request reads it later from `signing.started`.
            select: ({ signZormAgreement: agreement }) =>
              agreement?.containerResponse && { ...agreement.containerResponse, agreement },
          }),
        failureMessage: ({ reason }) => failureMessages[reason],
        onFailure: ({ reason }) =>
          track(reason === 'notStarted' ? 'Failed to activate Kilvaru' : 'Kilvaru signing failed'),
      });
      // Without a signature there is nothing to conclude, and `onFailure` does the tracking for
      // failed signings.
      if (signing.status !== 'signed') return;
      // Runs alongside the joining: it isn't awaited, and a rejection is swallowed so that it
      // can't stop the agreement from being concluded.
      registerDeepLinkFlowEndingEvents(DeepLinkFlowCompletionPath.CHARITY).catch(noop);

      const { containerId } = signing;
      const { partnerCode, agreementNumber, agreementDate } = signing.started.agreement;
      // The second request needs all three values. If, say, `agreementNumber` is null, no request
      // is sent, and a `refused` failure takes the same path as a refusal by the bank.
      const outcome =
        partnerCode && agreementNumber && agreementDate
          ? await bank.change(concludeAgreement, {
              variables: { charityAgreement: { partnerCode, agreementNumber, containerId, agreementDate } },
              select: (data) => data.initiateCharityAgreement,
            })
          : failure('refused');
      if (!outcome.ok) {
        // A dropped request ends quietly, with neither a toast nor a tracked failure.
        if (outcome.error.kind === 'dropped') return;
        // An unknown outcome is a warning and not an error, since the agreement may have been
        // concluded after all. The toast doesn't close by itself.
        void showToast(
          unlessUnknown(
            outcome.error,
            withReason(t('charity.zormelin.agreementFailure'), outcome.error.message),
          ),
          outcome.error.kind === 'unknown' ? ToastStyle.WARNING : ToastStyle.ERROR,
          { autoClose: false },
        );
        track('Failed to activate Kilvaru');
        return;
      }
      // The signing takes time, and the customer may have moved on: the tab changes only if this
      // screen is still in focus, while the success toast is shown either way.
      if (navigation.isFocused()) rootNavigation.navigate('cardsTab');
      void showToast(t('charity.zormelin.agreementSuccess'), ToastStyle.SUCCESS);
      track('Kilvaru activated successfully');
    },
    {
      name: t('partners.changeNames.joining', { partner: PROGRAMME_NAME }),
    },
  );
};
