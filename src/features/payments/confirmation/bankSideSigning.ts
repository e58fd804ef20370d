// A signing after which the bank confirms the payment by itself.
import { checkUnchanged } from '@/banking/payments/checkUnchanged';
import { nameOfPayment } from '@/banking/payments/paymentRecords';
import { noteRefused } from '@/core/changes/doubts';
import { type Bank, backgroundBank } from '@/core/graphql/bank';
import { failure } from '@/core/graphql/request';
import type { InitiatedOrder } from '@/core/store/paymentOrder';
import {
  type PollSigning,
  type SignObject,
  SignStatus,
  type StartSigning,
} from '@/features/signing/signSession';
import { i18n } from '@/i18n/i18n';
import { signAndConfirmPayment } from './confirmation.changes';
import { GetPaymentConfirmStatusDocument } from './confirmation.generated';

const possiblyStarted: SignObject = {
  status: SignStatus.SIGNING_IN_PROGRESS,
  sessionCode: null,
  verificationCode: null,
  containerId: null,
};

const statusesWithoutText: readonly string[] = [
  SignStatus.SIGNING_IN_PROGRESS,
  SignStatus.SIGNING_COMPLETED,
  SignStatus.SESSION_TIMEOUT,
  SignStatus.UNKNOWN,
];

/** After one of these, the signing has paid nothing and never will. */
const refusals: readonly string[] = [
  SignStatus.SIGNING_USER_REFUSED,
  SignStatus.AUTHENTICATION_WRONG_VERIFICATION_CODE_SELECTED,
  SignStatus.SESSION_TIMEOUT,
  SignStatus.SIGNING_FAILED,
];

export const createBankSideSigning = (bank: Bank, order: InitiatedOrder) => {
  let isCompleted = false;

  const start: StartSigning<SignObject> = async (signRequest) => {
    const started = await bank.change(signAndConfirmPayment, {
      variables: { signRequest, id: order.id },
      select: (data) => data.signAndConfirmPayment,
      pays: [nameOfPayment(order)],
    });
    // Without an answer, the signing may have begun all the same: the poll finds it by its custom id.
    return !started.ok && started.error.kind === 'unknown' ? { ok: true, data: possiblyStarted } : started;
  };

  const poll: PollSigning = async ({ signRequest: { customSessionId }, sessionCode, signal }) => {
    const polled = await backgroundBank.query(GetPaymentConfirmStatusDocument, {
      variables: { sessionCode, customSessionId },
      select: (data) => data.getPaymentConfirmStatus,
      signal,
    });
    if (!polled.ok)
      return polled.error.kind === 'refused'
        ? { ok: true, data: SignStatus.UNKNOWN }
        : failure(polled.error.kind);

    isCompleted = polled.data.coreIsCompleted === true;
    const reported = polled.data.status ?? SignStatus.UNKNOWN;
    const status = reported === SignStatus.SIGNING_STARTED ? SignStatus.SIGNING_IN_PROGRESS : reported;
    if (refusals.includes(status)) await noteRefused(`payment ${order.id}`);
    const text = polled.data.errorText?.[i18n.language];
    return text && !statusesWithoutText.includes(status)
      ? failure('refused', text)
      : { ok: true, data: status };
  };

  return {
    start,
    checkTerms: () => checkUnchanged(bank, [order]),
    atBank: { operation: 'signAndConfirmPayment', poll },
    isCompleted: () => isCompleted,
  };
};
