/*
 * Declares the consent request as setting a value under a key for its partner, and has the
 * partners reloaded afterwards.
 */
import { declareChange, sets } from '@/core/changes/change';
import { Events } from '@/core/events';
import { SetConsentDocument } from './partners.generated';

export const setConsent = declareChange(SetConsentDocument, {
  // The input may be one item or a list, so it is flattened before the first id is read. Id
  // 'kutrela' gives the key "consent kutrela".
  means: ({ consent }) => sets(`consent ${[consent].flat()[0]?.id}`, consent),
  touches: [Events.RELOAD_PARTNERS],
});
