/*
 * Runs the signing of the loyalty contract and settles what the app shows afterwards. The signing
 * starts through the action's own bank client and is then polled through the background one.
 * Unless it was cancelled, the contract is read again, and that read is weighed together with the
 * signing's result to tell success, failure and an unknown outcome apart. Success stores the
 * contract before the sheet closes.
 */
import { useAction } from '@/banking/requests/useAction';
import { endDoubts } from '@/core/changes/doubts';
import { CardClass } from '@/core/enumerations';
import { type Bank, backgroundBank } from '@/core/graphql/bank';
import { DeepLinkFlowCompletionPath, registerDeepLinkFlowEndingEvents } from '@/core/links/deepLinkFlows';
import { setOvContract } from '@/core/store/profile';
import { useProfileSelector } from '@/core/store/selectors';
import { dispatch } from '@/core/store/store';
import { noop } from '@/core/values';
import { type SignObject, SignStatus } from '@/features/signing/signSession';
import { reasonOf, useSigning } from '@/features/signing/useSigning';
import { useTranslation } from '@/i18n/useTranslation';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { loyaltyContractOf, signOvCard } from './loyalty.changes';
import { GetAppProfileOvContractDocument, GetOvSignStatusDocument } from './loyalty.generated';
import { isInForce, selectContract } from './loyaltyContract';

/** The loyalty back end reports a started signing in either of two fields. */
const withStatus = (started: SignObject): SignObject => ({
  ...started,
  status: [started.status, started.sessionCode].includes(SignStatus.SIGNING_STARTED)
    ? SignStatus.SIGNING_STARTED
    : SignStatus.SIGNING_FAILED,
});

/**
 * A response without customerId is treated as a failed query, so an empty profile is not mistaken
 * for one without a contract.
 */
const getOvContract = (bank: Bank) =>
  bank.query(GetAppProfileOvContractDocument, {
    select: selectContract,
    failureOf: ({ customerId }) => !customerId,
  });

/** Signs the loyalty card contract. The bank concludes it by itself once the signature is complete. */
export const useOvContractSigning = (closeSheet: () => void) => {
  const { t } = useTranslation();
  const { sign } = useSigning();
  const { personalCode } = useProfileSelector();
  const { showToast } = useModalProvider();
  const { showErrorMessage } = useErrorMessages();

  return useAction(
    async (bank) => {
      const signing = await sign({
        start: ({ channel }) =>
          bank.change(signOvCard, {
            variables: { signChannel: channel, personalCode },
            // A missing signOVCard passes through as it is; otherwise the two fields are reduced
            // to one status. With SIGNING_STARTED in sessionCode alone, the result is still
            // SIGNING_STARTED.
            select: (data) => data.signOVCard && withStatus(data.signOVCard),
          }),
        atBank: {
          operation: 'signOVCard',
          poll: ({ signRequest, signal }) =>
            backgroundBank.query(GetOvSignStatusDocument, {
              variables: { signChannel: signRequest.channel, personalCode },
              select: (data) => data.getOVSignStatus?.message,
              signal,
            }),
        },
        // No message from the signing itself: the one to show is chosen after the contract has
        // been read.
        failureMessage: () => null,
      });
      if (signing.status === 'cancelled') return;

      // After a failure too: the contract may have been concluded while the poll's responses were lost.
      const contract = await getOvContract(bank);
      if (contract.ok) await endDoubts([loyaltyContractOf(personalCode)]);
      const reason = signing.status === 'failed' ? reasonOf(signing) : undefined;
      // The outcome is unknown when the read failed on the network or with GraphQL errors; that
      // message then takes precedence over the signing's own reason.
      const isUnknown = !contract.ok && (contract.error.kind === 'network' || contract.error.graphQLErrors);
      // A failed signing still counts as success when the contract that was read is in force.
      if (isUnknown || (signing.status === 'failed' && !(contract.ok && isInForce(contract.data)))) {
        closeSheet();
        return showErrorMessage(isUnknown ? 'errors.outcomeUnknown' : reason);
      }
      // Reached when the signing did not fail but the read did in some other way; the failed
      // result goes back to useAction.
      if (!contract.ok) return contract;
      registerDeepLinkFlowEndingEvents(DeepLinkFlowCompletionPath.CARDS, CardClass.OV).catch(noop);
      dispatch(setOvContract(contract.data));
      closeSheet();
      void showToast(t('cardsView.creditCard.plastic.contractSigned'), ToastStyle.SUCCESS);
    },
    { name: t('cardsView.changeNames.loyaltyContract') },
  );
};
