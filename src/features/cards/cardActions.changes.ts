import { declareChange, sets } from '@/core/changes/change';
import { Events } from '@/core/events';
import { ActivateOvCardDocument } from './cardActions.generated';

/** The bank also sends the card's PIN. */
export const activateOvCard = declareChange(ActivateOvCardDocument, {
  means: ({ cardNumber }) => sets(`card ${cardNumber}`, 'active'),
  touches: [Events.RELOAD_CARDS],
});
