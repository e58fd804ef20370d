// Changes of a card. Its number names the record, whichever operation changes it.

import { declareChange, sets } from '@/core/changes/change';
import { Events } from '@/core/events';
import {
  BlockCardDocument,
  BlockOvCardDocument,
  CloseCardDocument,
  ModifyCardDocument,
  UnblockCardDocument,
  UnblockOvCardDocument,
} from './cards.generated';

/**
 * One list serves all the changes below, so whichever of them is made, it names the same reload of
 * cards.
 */
const touches = [Events.RELOAD_CARDS];

/** Saves the settings and limits that a signed contract names. */
export const modifyCard = declareChange(ModifyCardDocument, {
  means: ({ card }) => {
    // The number names the record and the hash goes along as its version. The signature container
    // is taken out too, so that `settings` holds just what is being set. The fallback keeps the
    // destructuring from throwing without a card.
    const { cardNumber, immutableHash, signatureContainerId, ...settings } = card ?? {};
    return sets(`card ${cardNumber}`, settings, immutableHash);
  },
  touches,
});

export const blockCard = declareChange(BlockCardDocument, {
  // Urgent, unlike unblocking: a block must not wait behind the user's earlier changes to the
  // card.
  means: ({ cardNumber, immutableHash }) => ({
    ...sets(`card ${cardNumber}`, 'blocked', immutableHash),
    isUrgent: true,
  }),
  touches,
});

export const unblockCard = declareChange(UnblockCardDocument, {
  means: ({ cardNumber, immutableHash }) => sets(`card ${cardNumber}`, 'active', immutableHash),
  touches,
});

export const closeCard = declareChange(CloseCardDocument, {
  means: ({ cardNumber, immutableHash }) => ({
    ...sets(`card ${cardNumber}`, 'closed', immutableHash),
    isUrgent: true,
  }),
  touches,
});

export const blockOvCard = declareChange(BlockOvCardDocument, {
  // This operation is sent with the card number alone, so there is no hash to pass as a version.
  means: ({ cardNumber }) => ({ ...sets(`card ${cardNumber}`, 'blocked'), isUrgent: true }),
  touches,
});

export const unblockOvCard = declareChange(UnblockOvCardDocument, {
  means: ({ cardNumber }) => sets(`card ${cardNumber}`, 'active'),
  touches,
});
