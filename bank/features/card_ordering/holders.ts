// For whom a card may be ordered, and how many.
import { isPersonalCode } from '../../identity/personalCode.ts';
import type { Customer } from '../../people/types.ts';
import { LocalizedError } from '../../server/language.ts';
import { isoDate, lineOf } from '../../server/values.ts';
import { findPerson, type World } from '../../server/world.ts';
import { type Card, cardsOf } from '../cards/cards.ts';
import { inactiveStates } from './delivery.ts';

const invalidHolder = {
  et: 'Kaarti ei saa tellida. Kontrolli kaardi kasutaja nime ja isikukoodi.',
  en: 'The card cannot be ordered. Please check the name and the personal code of the card user.',
  ru: 'Карту невозможно заказать. Проверьте имя и личный код пользователя карты.',
};

const LONGEST_NAME = 70;

/** Cards take no accents, and not every hyphen. */
const lettersOf = (name: string) => name.normalize('NFD').replaceAll(/\P{L}/gu, '').toLowerCase();

/** Whom the bank knows sees the card, and would read any other text there as the bank's own. */
export const requireHolder = (
  world: World,
  name: string | null | undefined,
  code: string | null | undefined,
) => {
  const holderName = lineOf(name);
  const isName = holderName !== '' && holderName.length <= LONGEST_NAME;
  if (!isName || !code || !isPersonalCode(code)) throw new LocalizedError(invalidHolder);
  const known = findPerson(world, code);
  if (known && lettersOf(holderName) !== lettersOf(known.firstName + known.lastName))
    throw new LocalizedError(invalidHolder);
  return { holderName, holderCode: code };
};

const tooManyCards = {
  et: 'Kaarti ei saa tellida. Aktiveeri enne juba tellitud kaardid või proovi homme uuesti.',
  en: 'The card cannot be ordered. Please activate the cards already ordered first, or try again tomorrow.',
  ru: 'Карту невозможно заказать. Сначала активируйте уже заказанные карты или попробуйте завтра.',
};

/** For one holder: those that wait to be activated, and those of today. */
const MAX_NEW_CARDS = 5;
const MAX_CARDS_IN_DAY = 50;

/**
 * A card is ordered without a signature. It may cost something, takes a number that nobody else can have, and is shown
 * to its holder, who may not have asked for it. So one that has been closed since counts too.
 */
export const requireFewNewCards = (world: World, owner: Customer, holder: Pick<Card, 'holderCode'>) => {
  const isOfToday = ({ orderedAt }: Card) => isoDate(orderedAt) === isoDate(world.now());
  if (cardsOf(owner).filter(isOfToday).length >= MAX_CARDS_IN_DAY) throw new LocalizedError(tooManyCards);
  const newCards = cardsOf(owner).filter(
    (card) =>
      card.holderCode === holder.holderCode && (inactiveStates.includes(card.state) || isOfToday(card)),
  );
  if (newCards.length >= MAX_NEW_CARDS) throw new LocalizedError(tooManyCards);
};
