// What single and bulk confirmations have in common.
import { Events, emit } from '@/core/events';
import type { BankError } from '@/core/graphql/request';
import type { SignChannel } from '@/core/signChannel';
import type { MethodOffer } from '@/features/signing/useSigning';
import { t } from '@/i18n/i18n';

export const OUTCOME_UNKNOWN = 'paymentConfirmForm.outcomeUnknown';

/** Without a response, the confirmation may have been applied all the same. */
export const isOutcomeUnknown = ({ kind }: BankError) => kind === 'network';

export const reloadPaymentsAndProfile = () => {
  emit(Events.RELOAD_PAYMENTS);
  emit(Events.RELOAD_PROFILE);
};

export const paymentMethodOffer = (failedChannel: SignChannel): MethodOffer => ({
  title: t(`bioSigningFailedView.payment.title.${failedChannel}`),
  details: t('bioSigningFailedView.payment.details'),
});
