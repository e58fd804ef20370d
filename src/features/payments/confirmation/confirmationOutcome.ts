// What single and bulk confirmations have in common.
import type { SignChannel } from '@/core/signChannel';
import type { SigningFailure } from '@/features/signing/signSession';
import type { MethodOffer } from '@/features/signing/useSigning';
import { t } from '@/i18n/i18n';

export const OUTCOME_UNKNOWN = 'paymentConfirmForm.outcomeUnknown';

export const paymentMethodOffer = (failedChannel: SignChannel, reason?: string): MethodOffer => ({
  title: t(`bioSigningFailedView.payment.title.${failedChannel}`),
  details: reason ?? t('bioSigningFailedView.payment.details'),
});

/** Undefined where the signing's own message says enough. */
export const explainSigningFailure = ({ reason, message }: SigningFailure) =>
  reason === 'other' || reason === 'notStarted' ? (message ?? 'paymentConfirmForm.sign.failed') : undefined;
