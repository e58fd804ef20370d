// Confirms several payments with one signature, or cancels them.

import { useNavigation } from '@react-navigation/native';
import { checkUnchanged } from '@/banking/payments/checkUnchanged';
import { deletePayments } from '@/banking/payments/paymentApi';
import type { ListedPayment } from '@/banking/payments/paymentLists';
import { type BatchResult, nameOfPayment, recordsOf } from '@/banking/payments/paymentRecords';
import { useAction } from '@/banking/requests/useAction';
import { useAftermath } from '@/banking/requests/useAftermath';
import { endDoubts } from '@/core/changes/doubts';
import { reportUnknownOutcome } from '@/core/changes/unknownOutcome';
import { type Bank, backgroundBank } from '@/core/graphql/bank';
import { failure, type Outcome, selectCustomerNumber } from '@/core/graphql/request';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { SignChannel } from '@/core/signChannel';
import { getState } from '@/core/store/store';
import { wait } from '@/core/wait';
import {
  explainSigningFailure,
  OUTCOME_UNKNOWN,
  paymentMethodOffer,
} from '@/features/payments/confirmation/confirmationOutcome';
import { createSignRequest, POLL_INTERVAL, SIGNING_TIME_LIMIT } from '@/features/signing/signSession';
import { useSigning } from '@/features/signing/useSigning';
import { t } from '@/i18n/i18n';
import { useTranslation } from '@/i18n/useTranslation';
import { useDialogs } from '@/ui/modal/useDialogs';
import { Text } from '@/ui/text/Text';
import { confirmPayments, signPayments } from './bulk.changes';
import { GetConfirmPaymentsStatusDocument } from './bulk.generated';
import { nameWithAmount, rowTitle, summaryOf } from './bulkRules';
import { deleteFailed } from './deleteFailed';

/**
 * The shared answer for whenever it can't be said if the bank has carried out the payments.
 * Callers recognise it by its kind, 'unknown'.
 */
const unknownResults = failure('unknown', OUTCOME_UNKNOWN);

/** Names the customer, as the user may have gone on to another one. */
const pollResults = async (customerNumber: string, signal: AbortSignal): Promise<Outcome<BatchResult[]>> => {
  const polled = await backgroundBank.query(GetConfirmPaymentsStatusDocument, {
    select: (data) => data.getConfirmPaymentsStatus,
    customerNumber,
    signal,
  });
  // The confirmation was accepted before polling began, so a failed read says nothing about the
  // payments and becomes "unknown", not a refusal. A dropped request keeps its own kind, unless
  // the time limit aborted it.
  if (!polled.ok) return polled.error.kind === 'dropped' && !signal.aborted ? polled : unknownResults;
  const { inProgress, isDone, payments } = polled.data;
  // Just an explicit false ends the polling; a missing value means asking again. Finished but not
  // done is a refusal, and finished without a list gives an empty one.
  if (inProgress === false) return isDone ? { ok: true, data: payments ?? [] } : failure('refused');
  await wait(POLL_INTERVAL);
  // Has no limit of its own on the number of rounds. The caller's signal sets the end, and it goes
  // to the query, not to the wait before it.
  return pollResults(customerNumber, signal);
};

/** Fails when one of them has changed, or has been confirmed or cancelled elsewhere. */
const checkWaiting = async (bank: Bank, payments: ListedPayment[]) => {
  const current = await checkUnchanged(bank, payments);
  // A failed check and one that finds all payments still waiting are both passed on as they are.
  if (!current.ok || current.data.gone.length === 0) return current;
  const names = current.data.gone.map(rowTitle).join(', ');
  return failure('refused', t('paymentsView.bulkConfirmation.noLongerWait', { names }));
};

/**
 * Sends the signed bulk, then polls until the bank tells how it ended. Must run after signing,
 * since it needs the container and the channel of that signature.
 */
const confirmBulkPayments = async (
  bank: Bank,
  payments: ListedPayment[],
  { containerId, channel }: { containerId: string; channel: SignChannel },
) => {
  // Read before the first await, so that polling asks for the customer who signed, even if another
  // one is chosen meanwhile.
  const customerNumber = selectCustomerNumber(getState());
  const ids = payments.map(({ id }) => id);
  const accepted = await bank.change(confirmPayments, {
    variables: { signRequest: createSignRequest(channel), ids, containerId },
    select: (data) => data.confirmPaymentsWithSignChannel,
    // Counts as accepted whatever the answer holds, as the real result of each payment comes from
    // polling.
    effectOf: () => 'accepted',
    pays: payments.map(nameOfPayment),
  });
  if (!accepted.ok) {
    if (accepted.error.kind === 'unknown') return unknownResults;
    // After a refusal the payments are read again, because one that has changed or is gone
    // explains more than the bank's general message. Other errors are returned without this second
    // request.
    const current = accepted.error.kind === 'refused' ? await checkWaiting(bank, payments) : accepted;
    // If the payments can't be read again, or the user has left, the bank's own refusal is shown.
    return !current.ok && current.error.kind === 'refused' ? current : accepted;
  }
  const polling = new AbortController();
  // Ends the polling when the signing time is up. The abort then surfaces as an unknown outcome.
  const limit = setTimeout(() => polling.abort(), SIGNING_TIME_LIMIT);
  const polled = await bank.waitFor(() => pollResults(customerNumber, polling.signal));
  clearTimeout(limit);
  // The bank tells only of the latest bulk. If another phone has signed one since, that isn't this one.
  const isOthers = polled.ok && polled.data.length > 0 && !polled.data.some(({ id }) => ids.includes(id));
  // With ids 1 and 2 sent, results for just 7 and 8 belong to another bulk and become unknown.
  // Results for 2 and 7, or an empty list, are kept.
  const results = isOthers ? unknownResults : polled;
  // An unknown outcome is reported under the container's id. Results or a refusal settle the
  // matter and end the doubts about these payments; a dropped request does neither.
  if (!results.ok && results.error.kind === 'unknown')
    reportUnknownOutcome({ operation: 'confirmPaymentsWithSignChannel', requestId: containerId });
  else if (results.ok || results.error.kind === 'refused') await endDoubts(recordsOf(ids));
  return results;
};

interface Options {
  /**
   * True for the list of failed payments, which are deleted; the others are cancelled.
   */
  isFailedMode: boolean;
  /** The bank has confirmed or removed the payments. */
  onDone: () => void;
}

/**
 * Gives the screen its two bulk actions. Both return failures to useAction, with a fallback
 * message for it, and call onDone just when the bank has answered with results.
 */
export const useBulkActions = ({ isFailedMode, onDone }: Options) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { sign } = useSigning();
  const { showDone } = useAftermath();
  const { showResult, confirm: ask } = useDialogs();
  // Serves both as the kind for summaryOf and as the start of translation keys, so it must match
  // the names used in each.
  const removal = isFailedMode ? 'delete' : 'cancel';
  const [one, several] = isFailedMode
    ? (['deletion', 'severalDeleted'] as const)
    : (['cancellation', 'severalCancelled'] as const);

  const confirm = useAction(
    async (bank, payments: ListedPayment[]) => {
      // Checked before signing, so that nobody is asked to sign for payments that have changed or
      // gone. The same check is handed to sign as checkTerms.
      const current = await checkWaiting(bank, payments);
      if (!current.ok) return current;
      const ids = payments.map(({ id }) => id);
      const signing = await sign({
        start: (signRequest) =>
          bank.change(signPayments, {
            variables: { signRequest, id: ids },
            select: (data) => data.signPayments,
          }),
        checkTerms: () => checkWaiting(bank, payments),
        fallback: paymentMethodOffer,
        failureMessage: explainSigningFailure,
      });
      // Without a signature nothing has been confirmed, so the action ends with no result and the
      // selection stays as it is.
      if (signing.status !== 'signed') return;
      const results = await confirmBulkPayments(bank, payments, signing);
      // Returns before onDone, so an unknown or refused bulk isn't treated as finished.
      if (!results.ok) return results;

      const { isSuccess, ...summary } = summaryOf(results.data, { kind: 'confirm', payments }, t);
      // Runs even if some payments were refused, since the lists have changed by then.
      onDone();
      // If the user has left the screen, a success is noted on the wait and no dialog interrupts
      // them. A failure is shown wherever they are, as its rows name the payments concerned.
      if (bank.wait && isSuccess && !navigation.isFocused()) bank.wait.aftermath = { kind: 'accepted' };
      else void showResult({ status: isSuccess ? 'success' : 'failure', ...summary });
    },
    {
      // A single payment goes by its own name, more by their number: the first and two others give
      // a count of 3.
      name: ([first, ...others]: ListedPayment[]) =>
        first && others.length === 0
          ? nameOfPayment(first)
          : t('paymentsView.changeNames.several', { count: others.length + 1 }),
      fallbackMessage: 'paymentsView.bulkConfirmation.confirmationFailure',
    },
  );

  const remove = useAction(
    async (bank, payments: ListedPayment[]) => {
      registerMatomoEvent('Bulk confirmation', 'Delete selected button click');
      const title = t(`paymentsView.bulkConfirmation.${removal}Confirmation`);
      const details = <Text variant="L14">{payments.map(nameWithAmount).join('\n')}</Text>;
      // Lists the payments with their amounts first; if the user declines, no request is sent.
      if (!(await ask({ title, details, status: 'failure' }))) return;
      const ids = payments.map(({ id }) => id);
      // Deleting failed payments needs the whole records, because those of a standing order share
      // an id and are removed one by one. Cancelling needs just the ids.
      const outcome = await (isFailedMode ? deleteFailed(bank, payments) : deletePayments(bank, ids));
      if (!outcome.ok) return outcome;
      onDone();
      const { isSuccess, ...summary } = summaryOf(outcome.data, { kind: removal, payments }, t);
      // A full success needs just its title, while a partial or complete failure opens the dialog
      // with a row for each payment.
      if (isSuccess) showDone(bank.wait, summary.title);
      else void showResult({ status: 'failure', ...summary });
    },
    {
      name: ([first, ...others]: ListedPayment[]) =>
        first && others.length === 0
          ? t(`paymentsView.changeNames.${one}`, { name: first.beneficiaryName })
          : t(`paymentsView.changeNames.${several}`, { count: others.length + 1 }),
      fallbackMessage: `paymentsView.bulkConfirmation.${removal}Failure`,
    },
  );

  return { confirm, remove };
};
