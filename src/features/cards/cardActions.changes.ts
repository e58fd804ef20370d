import { Events } from '@/core/events';
import { declareChange, sets } from '@/core/graphql/change';
import { ActivateOvCardDocument } from './cardActions.generated';

/** The bank also sends the card's PIN. */
export const activateOvCard = declareChange(ActivateOvCardDocument, {
  means: ({ cardNumber }) => sets(`card ${cardNumber}`, 'active'),
  touches: [Events.RELOAD_CARDS],
});
