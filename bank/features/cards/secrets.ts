// A card's PIN and CVC. Each takes a fresh confirmation by somebody who may see it.
import type { Secret } from '../../identity/confirmations.ts';
import type { QueryResolvers } from '../../schema.generated.ts';
import type { Context } from '../../server/context.ts';
import { LocalizedError } from '../../server/language.ts';
import { newId } from '../../server/values.ts';
import { cardOf } from './cardAccess.ts';
import type { Card } from './cards.ts';

const confirmationNeeded = {
  et: 'Selle nägemiseks kinnita uuesti, kes sa oled.',
  en: 'To see this, confirm again who you are.',
  ru: 'Чтобы увидеть эти данные, подтвердите еще раз свою личность.',
};

/**
 * Spends one confirmation on one secret of one card, or throws. The purpose joins secret, card
 * number and request id, such as `PAN 9042001000004417` and the id, so a repeated request names
 * the same purpose again. Without an id a new one is made, and no later call can match it.
 */
const requireConfirmation = (
  { world, person, deviceId, request }: Context,
  secret: Secret,
  { number }: Card,
  isProved?: (code: string) => boolean,
) => {
  if (request) request.readsSecret = true;
  const purpose = `${secret} ${number} ${request?.id || newId()}`;
  if (!world.confirmations.spend(person, { deviceId, secret, purpose, isProved }))
    throw new LocalizedError(confirmationNeeded);
  // Reached only after a successful spend, because a refusal has thrown before.
  world.codes.forgetIdentifications(person);
};

export const secretQueries: Pick<QueryResolvers, 'getCardPin' | 'getCardCvv'> = {
  getCardPin: (_, { cardNumber, confirmationCode, codeVerifier }, context) => {
    const card = cardOf(context, cardNumber, 'canViewPIN');
    // The PIN needs proof besides the confirmation. The codes are compared first, so `redeem` is
    // never called for a code other than the one sent. A missing verifier becomes an empty string.
    requireConfirmation(
      context,
      'PIN',
      card,
      (code) =>
        code === confirmationCode &&
        context.world.codes.redeem(code, codeVerifier ?? '', 'confirmation') !== undefined,
    );
    return card.pin;
  },

  getCardCvv: (_, { cardNumber }, context) => {
    const card = cardOf(context, cardNumber, 'canViewPAN');
    requireConfirmation(context, 'PAN', card);
    return card.cvc;
  },
};
