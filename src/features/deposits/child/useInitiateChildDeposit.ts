// Opens a children's deposit: consent, creation and activation. Nothing is signed.

import FileTextIcon from 'lucide/dist/esm/icons/file-text.mjs';
import { useState } from 'react';
import { activateDeposit, type CreatedDeposit, openDeposit } from '@/banking/deposits/depositActions';
import { toInputInitiateChildDeposit } from '@/banking/deposits/depositInputs';
import { readDepositOffer } from '@/banking/deposits/depositQueries';
import { type DepositOpeningOption, DepositTypeCode } from '@/banking/deposits/depositRecords';
import { useAction } from '@/banking/requests/useAction';
import { DepositType } from '@/core/enumerations';
import type { Bank } from '@/core/graphql/bank';
import { failure, type Outcome } from '@/core/graphql/request';
import { DeepLinkFlowCompletionPath, registerDeepLinkFlowEndingEvents } from '@/core/links/deepLinkFlows';
import { formatDecimal, isPositive } from '@/core/money/amount';
import type { BankAccount } from '@/core/store/profileRecords';
import { stringContainsSpecialCharacters } from '@/core/validation/validation';
import { noop } from '@/core/values';
import { checkTerms } from '@/features/deposits/shownTerms';
import { track, trackFailure } from '@/features/deposits/track';
import { useReturnToDeposits } from '@/features/deposits/useReturnToDeposits';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useDialogs } from '@/ui/modal/useDialogs';

/**
 * Shared by both steps that can fail, creation and activation, so the event doesn't tell them
 * apart by name.
 */
const FAILED = 'New Children´s deposit agreement failedd';

/** As they are shown: the starting capital, if there is one, and the interest rate. */
export const benefitsOf = ({ childDepositBonus, depositParameters }: DepositOpeningOption) => ({
  bonus: isPositive(childDepositBonus) && formatDecimal(childDepositBonus.value),
  interest: formatDecimal(depositParameters?.interestRates?.[0]?.rateValue),
});

/**
 * A run goes through a fixed order: name check, fresh offer, consent, creation, activation. The
 * first step that fails ends it and its outcome is returned.
 */
export const useInitiateChildDeposit = (
  option: DepositOpeningOption,
  onOptionChange: (option: DepositOpeningOption) => void,
) => {
  // Kept after a failed activation, so that the next attempt creates no second agreement.
  const [created, setCreated] = useState<CreatedDeposit>();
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
      // The dialog can also be closed, so an unconfirmed result doesn't say by itself how it was
      // left. The refusal is therefore tracked from its own callback, and the agreement from the
      // result.
      onDecline: () => track('Children´s deposit terms and conditions Disagree button clicked'),
    });
    if (isConfirmed) track('Children´s deposit terms and conditions Agree button clicked');
    return isConfirmed;
  };

  // Reads the offer anew, as the one on the form may be outdated. If 25,00 is shown and the bank
  // now gives 10,00, the new offer goes to the form and the run stops; the next attempt compares
  // 10,00 with 10,00 and passes.
  const checkOffer = async (bank: Bank): Promise<Outcome<DepositOpeningOption>> => {
    const read = await readDepositOffer(bank, DepositTypeCode.CHILD);
    if (!read.ok) return read;
    // Once the deposit has been created, the bank may offer it no more.
    const current = read.data.offer ?? option;
    // Compares the formatted texts, so a difference that the form wouldn't show doesn't stop the
    // customer. When the bank returns no offer, the option is compared with itself and passes,
    // which lets a retry after a lost creation get through.
    const terms = checkTerms(benefitsOf(option), benefitsOf(current));
    if (terms.ok) return { ok: true, data: current };
    onOptionChange(current);
    return terms;
  };

  const create = async (bank: Bank, account: BankAccount, name: string) => {
    const offer = await checkOffer(bank);
    if (!offer.ok) return offer;
    // Nothing has been created by now, so a refusal leaves no agreement behind.
    if (!(await askConsent())) return failure('dropped');
    const opened = await openDeposit(bank, toInputInitiateChildDeposit(name, account, offer.data));
    // Stored before the activation is tried, since that is the step whose failure makes it needed.
    // The current run goes on with the returned value, as the state changes only with the next
    // render.
    if (opened.ok) setCreated(opened.data);
    else trackFailure(FAILED, opened);
    return opened;
  };

  const open = async (bank: Bank, account: BankAccount, name: string) => {
    // Comes before any request or tracking, so a name with special characters costs nothing but a
    // message.
    if (stringContainsSpecialCharacters(name))
      return failure('refused', 'recurringPaymentAgreementDetails.specialCharacterError');
    track('New Children´s deposit Conclude agreement button clicked');
    // With an agreement at hand the offer check, the consent and the creation are all skipped, and
    // the account and name passed in are not used.
    const opened = created ? { ok: true as const, data: created } : await create(bank, account, name);
    if (!opened.ok) return opened;
    const activated = await activateDeposit(bank, opened.data);
    if (!activated.ok) {
      trackFailure(FAILED, activated);
      return activated;
    }
    track('New Children´s deposit agreement opened');
    // Neither call is awaited and their errors are swallowed: the deposit is open by now, and
    // trouble with the link flow must not make it look failed.
    registerDeepLinkFlowEndingEvents(DeepLinkFlowCompletionPath.CHILD_DEPOSIT).catch(noop);
    registerDeepLinkFlowEndingEvents(DeepLinkFlowCompletionPath.MORE, DepositType.CHILD_DEPOSIT).catch(noop);
    returnToDeposits({ name: 'ChildDepositDetailsView', params: { id: opened.data.depositId } });
    void showToast(t('childDeposit.success'), ToastStyle.SUCCESS);
  };

  return {
    ...useAction(open, {
      name: t('childDeposit.title'),
      fallbackMessage: 'childDeposit.failure',
    }),
    isCreated: created !== undefined,
  };
};
