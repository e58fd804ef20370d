// Concludes a term deposit: consent, creation, signing and activation under one busy state.

import { activateDeposit, openDeposit, withLatestDeposit } from '@/banking/deposits/depositActions';
import { toInputInitiateDeposit } from '@/banking/deposits/depositInputs';
import { readDepositProfile } from '@/banking/deposits/depositQueries';
import { type DepositProfile, DepositStateCode, withAgreement } from '@/banking/deposits/depositRecords';
import { useAction } from '@/banking/requests/useAction';
import type { CalendarDay } from '@/core/dates';
import { DepositType } from '@/core/enumerations';
import type { Bank } from '@/core/graphql/bank';
import type { Failure } from '@/core/graphql/request';
import { DeepLinkFlowCompletionPath, registerDeepLinkFlowEndingEvents } from '@/core/links/deepLinkFlows';
import { formatMoney, formatRate } from '@/core/money/amount';
import type { BankAccount } from '@/core/store/profileRecords';
import { useIsCompany } from '@/core/store/selectors';
import { noop } from '@/core/values';
import { useTermsConsent } from '@/features/deposits/agreement/useTermsConsent';
import { getChangeName } from '@/features/deposits/changeName';
import { checkTerms } from '@/features/deposits/shownTerms';
import { track, trackFailure } from '@/features/deposits/track';
import { useDepositSigning } from '@/features/deposits/useDepositSigning';
import { useReturnToDeposits } from '@/features/deposits/useReturnToDeposits';
import type { PlainTextKey } from '@/i18n/keys';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';

/**
 * A translation key: shown when the signing of a new agreement is refused without a reason of its
 * own, and the fallback message of the whole action.
 */
const FAILED = 'deposits.createDeposit.contractFailure';
/**
 * An analytics action name, not a text for the user. It covers both a failed creation and a failed
 * activation of a new agreement.
 */
const NEW_FAILED = 'New Term deposit agreement failed';

/** The bank sets it when it creates the agreement, or later: a campaign may have ended since the summary was read. */
const rateOf = ({ depositAgreement }: DepositProfile) => formatRate(depositAgreement.interestRate);

/**
 * Returns an action that runs `conclude`. A new agreement is first created and read back, an
 * existing one goes straight to signing; both then pass through `signAndActivate` and end in
 * `showConcluded`.
 */
export const useConcludeAgreement = (deposit: DepositProfile, account: BankAccount) => {
  const returnToDeposits = useReturnToDeposits();
  const isCompany = useIsCompany();
  const askConsent = useTermsConsent();
  const { signAgreement } = useDepositSigning();
  const { showToast } = useModalProvider();
  const { t } = useTranslation();
  // Taken from the deposit that was passed in, so it stays true in `signAndActivate` even after
  // the bank has given the new agreement its id.
  const isNew = deposit.depositAgreement.depositId === '';

  const showDetails = (agreementId: string) =>
    returnToDeposits({ name: 'DepositDetailsView', params: { agreementId } });

  /** The details show what has become of the agreement, and can conclude it. The error follows them. */
  const leaveForDetails = (agreementId: string, failure: Failure) => {
    // Nothing is opened and no failure is returned when the request was dropped.
    if (failure.error.kind === 'dropped') return;
    showDetails(agreementId);
    return failure;
  };

  /** A company's agreement may wait for another signatory: only its record says so. */
  const readResult = async (bank: Bank, agreementId: string) => {
    // Only a company needs this second read. For others `record` stays undefined, no state is
    // found and the result is 'Success'.
    const record = isCompany ? await readDepositProfile(bank, agreementId) : undefined;
    // The agreement is already activated here, so a failed read must not count as a failed
    // conclusion: it gives 'Unread', or undefined if it was dropped.
    if (record && !record.ok) return record.error.kind === 'dropped' ? undefined : 'Unread';
    const state = record?.data.depositAgreement.depositState;
    return state === DepositStateCode.WAITING_FOR_SIGNATURE ? 'Signed' : 'Success';
  };

  // The result is the end of a translation key: 'Signed' gives
  // 'deposits.createDeposit.contractSigned'. A new result value needs a text under the matching
  // key.
  const showConcluded = async (bank: Bank, agreementId: string) => {
    const result = await readResult(bank, agreementId);
    if (result) {
      showDetails(agreementId);
      // Reached when the read was dropped. The activation had succeeded by then, so that is noted
      // on the wait, if there is one, and no screen is opened.
      void showToast(t(`deposits.createDeposit.contract${result}`), ToastStyle.SUCCESS);
    } else if (bank.wait) bank.wait.aftermath = { kind: 'accepted' };
  };

  // Signing and activation work on the same `latest` record. The order is fixed, because
  // activation takes the container id that signing returns.
  const signAndActivate = (
    bank: Bank,
    shown: DepositProfile,
    { activationDate, failureText }: { activationDate: CalendarDay; failureText: PlainTextKey },
  ) =>
    withLatestDeposit(bank, shown, async (latest) => {
      const signed = await signAgreement(bank, latest, { failureText, startDate: activationDate });
      if (!signed.ok) return signed;
      const activated = await activateDeposit(bank, latest.depositAgreement, signed.data, { activationDate });
      // Tracks activation failures only: a signing that was refused or cancelled has already
      // returned above.
      if (!activated.ok && isNew) trackFailure(NEW_FAILED, activated);
      return activated;
    });

  /** Unless the bank has created it on other terms than the summary's. */
  const concludeCreated = async (bank: Bank, depositId: string, activationDate: CalendarDay) => {
    // The created record is needed for more than its rate: it is also the document that gets
    // signed.
    const record = await readDepositProfile(bank, depositId);
    if (!record.ok) return record;
    // If the created record gives no rate text, the summary's rate is compared with itself. Terms
    // that don't pass are returned as a failure before anything is signed.
    const terms = checkTerms(rateOf(deposit), rateOf(record.data) || rateOf(deposit));
    return terms.ok ? signAndActivate(bank, record.data, { activationDate, failureText: FAILED }) : terms;
  };

  // The chosen day is used twice: in the input that creates the deposit, and again when it is
  // signed and activated.
  const concludeNew = async (bank: Bank, activationDate: CalendarDay) => {
    const input = toInputInitiateDeposit(account, withAgreement(deposit, { activationDate }));
    const created = await openDeposit(bank, input);
    if (!created.ok) {
      trackFailure(NEW_FAILED, created);
      return created;
    }
    // From here on the agreement exists at the bank. A failure therefore leads to its details,
    // since running this function again would call `openDeposit` a second time.
    const { depositId } = created.data;
    const activated = await concludeCreated(bank, depositId, activationDate);
    if (!activated.ok) return leaveForDetails(depositId, activated);
    track('New Term deposit agreement opened');
    // Neither registration is awaited and a rejection is swallowed, so they can't turn a concluded
    // agreement into a failure.
    registerDeepLinkFlowEndingEvents(DeepLinkFlowCompletionPath.TERM_DEPOSIT).catch(noop);
    registerDeepLinkFlowEndingEvents(DeepLinkFlowCompletionPath.MORE, DepositType.TERM_DEPOSIT).catch(noop);
    await showConcluded(bank, depositId);
  };

  const concludeExisting = async (bank: Bank, activationDate: CalendarDay) => {
    const { depositId } = deposit.depositAgreement;
    const failureText = 'depositDetails.termDepoChangeFailed';
    const activated = await signAndActivate(bank, deposit, { activationDate, failureText });
    if (activated.ok) return showConcluded(bank, depositId);
    // Only an 'unknown' failure leads to the details, where the user can see how things stand.
    // Other kinds are returned as they are, without leaving the screen here.
    return activated.error.kind === 'unknown' ? leaveForDetails(depositId, activated) : activated;
  };

  // Consent comes before anything is created or signed. Without it the action ends with no
  // outcome, though the press on the button has been tracked.
  const conclude = async (bank: Bank, activationDate: CalendarDay) => {
    track('New Term deposit Conclude agreement button clicked');
    if (!(await askConsent())) return;
    return isNew ? concludeNew(bank, activationDate) : concludeExisting(bank, activationDate);
  };

  const agreement = deposit.depositAgreement;
  // Concluding an agreement whose termination was ordered is named as a resumption. Otherwise the
  // name consists of the amount and the deposit's name, or the general title if it has none.
  return useAction(conclude, {
    name:
      agreement.depositState === DepositStateCode.TERMINATION_ORDERED
        ? getChangeName('resumption', agreement, t)
        : {
            amount: formatMoney(agreement.depositAmount),
            to: agreement.depositName || t('deposits.termDeposit.title'),
          },
    fallbackMessage: FAILED,
  });
};
