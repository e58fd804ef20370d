// Confirms a payment with a JWS of its fields, signed by the phone's biometric key.
import { isForLater } from '@/banking/payments/paymentRecords';
import { mutateBank } from '@/core/graphql/request';
import type { Amount } from '@/core/money/amount';
import { SignChannel } from '@/core/signChannel';
import type { InitiatedOrder, PaymentOrder } from '@/core/store/paymentOrder';
import { signWithPrompt } from '@/features/auth/biometrics/keys/signWithPrompt';
import { createCompactJws } from '@/features/signing/jws';
import { createSignRequest } from '@/features/signing/signSession';
import { ConfirmBioPaymentDocument, SignBioPaymentDocument } from './confirmation.generated';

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

/** Resolves with undefined when the key store fails, or the user closes its prompt. */
export const createPaymentJws = async (order: PaymentOrder) => {
  const payload = toBiometricPayload(order);
  const signature = await signWithPrompt(payload).catch(() => '');
  return signature ? createCompactJws(payload, signature) : undefined;
};

/** The result is the container's id. */
export const signBiometricPayment = (id: string, biometricSignature: string) =>
  mutateBank(SignBioPaymentDocument, {
    variables: { biometricSignature, signRequest: createSignRequest(SignChannel.BIO), id },
    select: ({ signBioPayment: signed }) => (signed?.status !== 'ERROR' && signed?.containerId) || undefined,
    effectOf: () => 'prepared',
  });

export const confirmBioPayment = (order: InitiatedOrder, containerId: string) =>
  mutateBank(ConfirmBioPaymentDocument, {
    variables: { id: order.id, containerId },
    select: ({ confirmBioPayment: isCompleted }) => (isCompleted === null ? undefined : { isCompleted }),
    effectOf: ({ isCompleted }) => (isCompleted && !isForLater(order) ? 'made' : 'accepted'),
    allowPartial: true,
  });
