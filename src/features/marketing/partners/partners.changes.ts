import { Events } from '@/core/events';
import { declareChange, sets } from '@/core/graphql/change';
import { SetConsentDocument } from './partners.generated';

export const setConsent = declareChange(SetConsentDocument, {
  means: ({ consent }) => sets(`consent ${[consent].flat()[0]?.id}`, consent),
  touches: [Events.RELOAD_PARTNERS],
});
