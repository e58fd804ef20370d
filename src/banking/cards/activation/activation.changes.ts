/*
 * Declares what an activation and an update of the marketing consents set, and which reload events
 * they touch.
 */
import { declareChange, sets } from '@/core/changes/change';
import { Events } from '@/core/events';
import { ActivateCardV2Document, UpdateConsentsDocument } from './activation.generated';

export const activateCardV2 = declareChange(ActivateCardV2Document, {
  // The record name has the same form as in `withLatestCard`, such as `card 123`.
  means: ({ cardNumber, immutableHash }) => sets(`card ${cardNumber}`, 'active', immutableHash),
  touches: [Events.RELOAD_CARDS],
});

export const updateConsents = declareChange(UpdateConsentsDocument, {
  means: ({ consents }) => sets('marketing consents', consents),
  touches: [],
});
