// Opens a children's deposit: consent, creation and activation. Nothing is signed.

import FileTextIcon from 'lucide-react-native/icons/file-text';
import { useState } from 'react';
import {
  type CreatedDeposit,
  initiateDepositActivation,
  initiateDepositV2,
  readDepositOffers,
  reloadDeposits,
} from '@/banking/deposits/depositApi';
import { toInputInitiateChildDeposit } from '@/banking/deposits/depositInputs';
import { type DepositOpeningOption, DepositTypeCode, isDepositType } from '@/banking/deposits/depositRecords';
import { useBankAction } from '@/banking/requests/useBankAction';
import { type CalendarDay, nowInModelFormat } from '@/core/dates';
import { DepositType } from '@/core/enumerations';
import { failure } from '@/core/graphql/request';
import { useResend } from '@/core/graphql/useResend';
import { DeepLinkFlowCompletionPath, registerDeepLinkFlowEndingEvents } from '@/core/links/deepLinkFlows';
import type { BankAccount } from '@/core/store/profileRecords';
import { stringContainsSpecialCharacters } from '@/core/validation/validation';
import { deepEqual, noop } from '@/core/values';
import { track } from '@/features/deposits/track';
import { useReturnToDeposits } from '@/features/deposits/useReturnToDeposits';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useDialogs } from '@/ui/modal/useDialogs';

/** The date is part of the input: a repeat after midnight is still the same request. */
const activate = ({ activationDate, ...deposit }: CreatedDeposit & { activationDate: CalendarDay }) =>
  initiateDepositActivation(deposit, undefined, { activationDate });

export const useInitiateChildDeposit = (
  option: DepositOpeningOption,
  onOptionChange: (option: DepositOpeningOption) => void,
) => {
  // Kept after a failed activation, so that the next attempt creates no second agreement.
  const [created, setCreated] = useState<{ depositId: string; immutableHash: string }>();
  const creation = useResend(initiateDepositV2);
  const activation = useResend(activate);
  const mayExist = created !== undefined || creation.isOutcomeUnknown;
  const returnToDeposits = useReturnToDeposits();
  const { confirm } = useDialogs();
  const { showToast } = useModalProvider();
  const { t } = useTranslation();

  const askConsent = async () => {
    const isConfirmed = await confirm({
      icon: FileTextIcon,
      title: t('childDeposit.conditionsTitle'),
      details: t('childDeposit.conditionsDetails'),
      confirmTitle: t('childDeposit.accept'),
      declineTitle: t('childDeposit.dontAccept'),
      showCloseButton: true,
      onDecline: () => track('Children´s deposit terms and conditions Disagree button clicked'),
    });
    if (isConfirmed) track('Children´s deposit terms and conditions Agree button clicked');
    return isConfirmed;
  };

  /** Nothing that is sent names the starting capital or the interest: the bank's present ones count. */
  const checkTerms = async () => {
    const offers = await readDepositOffers();
    const current = offers.ok && offers.data.find((offer) => isDepositType(offer, DepositTypeCode.CHILD));
    if (!current || deepEqual(current, option)) return offers;
    onOptionChange(current);
    return failure('refused', 'deposits.createDeposit.termsHaveChanged');
  };

  const open = async (account: BankAccount, name: string) => {
    if (stringContainsSpecialCharacters(name))
      return failure('refused', 'recurringPaymentAgreementDetails.specialCharacterError');
    track('New Children´s deposit Conclude agreement button clicked');
    if (!mayExist) {
      const terms = await checkTerms();
      if (!terms.ok) return terms;
      if (!(await askConsent())) return;
    }

    const initiated = created
      ? ({ ok: true, data: created } as const)
      : await creation.send(toInputInitiateChildDeposit(name, account, option));
    if (initiated.ok) setCreated(initiated.data);
    const activated = initiated.ok
      ? await activation.send({ ...initiated.data, activationDate: nowInModelFormat() })
      : initiated;
    track(`New Children´s deposit agreement ${activated.ok ? 'opened' : 'failedd'}`);
    if (!initiated.ok || !activated.ok) return activated;

    registerDeepLinkFlowEndingEvents(DeepLinkFlowCompletionPath.CHILD_DEPOSIT).catch(noop);
    registerDeepLinkFlowEndingEvents(DeepLinkFlowCompletionPath.MORE, DepositType.CHILD_DEPOSIT).catch(noop);
    returnToDeposits({ name: 'ChildDepositDetailsView', params: { id: initiated.data.depositId } });
    void showToast(t('childDeposit.success'), ToastStyle.SUCCESS);
  };

  return {
    ...useBankAction(open, {
      name: t('childDeposit.title'),
      fallbackMessage: 'childDeposit.failure',
      reload: reloadDeposits,
    }),
    mayExist,
  };
};
