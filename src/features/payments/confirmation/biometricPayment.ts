// Confirms a payment with a JWS of its fields, signed by the phone's biometric key.
import { effectOfConfirming, nameOfPayment } from '@/banking/payments/paymentRecords';
import type { Bank } from '@/core/graphql/bank';
import { failure } from '@/core/graphql/request';
import type { Amount } from '@/core/money/amount';
import { SignChannel } from '@/core/signChannel';
import type { InitiatedOrder, PaymentOrder } from '@/core/store/paymentOrder';
import { signWithPrompt } from '@/features/auth/biometrics/keys/signWithPrompt';
import { explainFailure } from '@/features/auth/failureMessage';
import { createCompactJws } from '@/features/signing/jws';
import { createSignRequest } from '@/features/signing/signSession';
import { confirmBioPayment, signBioPayment } from './confirmation.changes';

type SignedOrder = PaymentOrder & { referenceNr?: string; originalTime?: string; originalAmount?: Amount };

/** The bank expects these members in this order. */
export const toBiometricPayload = (order: SignedOrder) =>
  JSON.stringify({
    id: order.id,
    referenceNr: order.referenceNr,
    valueDate: order.valueDate,
    originalTime: order.originalTime,
    beneficiaryName: order.beneficiaryName,
    beneficiaryAgentName: order.beneficiaryAgentName,
    beneficiaryReference: order.beneficiaryReference,
    beneficiaryAgent: order.beneficiaryAgent,
    beneficiaryAddress: order.beneficiaryAddress,
    beneficiaryAgentCountryCode: order.beneficiaryAgentCountryCode,
    beneficiaryBankAddress: order.beneficiaryBankAddress,
    beneficiaryCountryCode: order.beneficiaryCountryCode,
    documentNumber: order.documentNumber,
    description: order.description,
    total: order.total,
    beneficiaryAccount: order.beneficiaryAccount,
    remitterAccount: {
      accountNumber: order.remitterAccount.accountNumber,
      currency: order.remitterAccount.currency,
    },
    amount: order.amount,
    charges: order.charges,
    originalAmount: order.originalAmount,
  });

/** The JWS or, if anybody knows, why the phone's key has not signed it. */
export const createPaymentJws = async (order: PaymentOrder): Promise<{ jws?: string; reason?: string }> => {
  const payload = toBiometricPayload(order);
  try {
    const signature = await signWithPrompt(payload);
    return signature ? { jws: createCompactJws(payload, signature) } : {};
  } catch (failure) {
    return { reason: await explainFailure(failure) };
  }
};

/** The result is the container's id. Without an answer, nothing is paid: the container is never used. */
export const signBiometricPayment = async (bank: Bank, id: string, biometricSignature: string) => {
  const signed = await bank.change(signBioPayment, {
    variables: { biometricSignature, signRequest: createSignRequest(SignChannel.BIO), id },
    select: (data) =>
      (data.signBioPayment?.status !== 'ERROR' && data.signBioPayment?.containerId) || undefined,
  });
  return !signed.ok && signed.error.kind === 'unknown' ? failure('network') : signed;
};

export const confirmBiometricPayment = (bank: Bank, order: InitiatedOrder, containerId: string) =>
  bank.change(confirmBioPayment, {
    variables: { id: order.id, containerId },
    select: ({ confirmBioPayment: isCompleted }) => (isCompleted === null ? undefined : { isCompleted }),
    effectOf: ({ isCompleted }) => effectOfConfirming(order, isCompleted),
    allowPartial: true,
    pays: [nameOfPayment(order)],
  });
