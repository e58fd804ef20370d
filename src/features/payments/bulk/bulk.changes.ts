import { MONEY } from '@/banking/requests/touched';
import { Events } from '@/core/events';
import { concludes, declareChange } from '@/core/graphql/change';
import { ConfirmPaymentsWithSignChannelDocument, SignPaymentsDocument } from './bulk.generated';

export const signPayments = declareChange(SignPaymentsDocument, {
  signs: true,
  means: () => undefined,
  touches: [Events.RELOAD_PAYMENTS],
});

export const confirmPayments = declareChange(ConfirmPaymentsWithSignChannelDocument, {
  means: ({ ids }) => concludes(...(ids ?? [])),
  isDecidedLater: true,
  touches: MONEY,
});
