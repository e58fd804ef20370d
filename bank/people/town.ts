// Where households spend their money, and who pays them.
import type { Counterparty } from './bookings.ts';
import { makeIban } from './iban.ts';

/**
 * Holds the fixed shops, payers and payees from which the customers' histories are put together. A
 * shop is a tuple of its terminal name and the lowest and highest sum spent there, in cents. The
 * lists are constants, checked against their types yet keeping their literal values, so an index
 * such as groceries[0][0] is known to exist.
 */
export type Shop = readonly [terminal: string, low: number, high: number];

/**
 * Positions matter: the customers' recent bookings pick shops by index here and in the next two
 * lists, so add new ones at the end.
 */
export const groceries = [
  ['Ruvo Kauplus Kalamaja, Tallinn', 1250, 6890],
  ['Ruvo Maksimarket, Tartu', 2180, 11840],
  ['Ruvo Konsum Pirita, Tallinn', 860, 4310],
  ['Talu Toidab, Balti jaama turg', 640, 3150],
] as const satisfies readonly Shop[];

export const treats = [
  ['Kohvik Sinilind, Telliskivi 60a', 380, 1490],
  ['Pagar Mai, Tartu', 290, 960],
  ['Restoran Kuuse Tuba, Viljandi', 1890, 6450],
  ['Raamatupood Lehekülg, Tallinn', 790, 3490],
  ['Kino Aken, Tallinn', 850, 2250],
] as const satisfies readonly Shop[];

/**
 * The last entry has equal ends, which makes for a fixed price: between(200, 200) can only give
 * 200.
 */
export const errands = [
  ['Tankla Ristmik, Pärnu mnt 238', 3250, 7480],
  ['Apteek Pihlakas, Tartu', 420, 3160],
  ['Lõngapood Vokk, Rakvere', 690, 2840],
  ['Aiakeskus Õunapuu, Keila', 1450, 9320],
  ['Linnaliin mobiilipilet', 200, 200],
] as const satisfies readonly Shop[];

export const friends = [
  { name: 'Marko Kivisild', iban: makeIban('91', 20417733) },
  { name: 'Triinu Ojaveer', iban: makeIban('92', 10290418) },
  { name: 'Annika Rebane', iban: makeIban('91', 70018842) },
  { name: 'Toomas Pärnapuu', iban: makeIban('91', 20777120) },
] as const satisfies readonly Counterparty[];

export const reasons = [
  'Lõunaraha',
  'Kontserdipiletid',
  'Kingituseks',
  'Suvila elekter',
  'Aitäh sõidu eest!',
] as const;

/**
 * The first entry must stay the electricity bill, as Kadri's pending payment takes its name, IBAN
 * and text from there. Equal low and high, as in the last one, mean the same sum each time.
 */
export const bills = [
  {
    day: 8,
    name: 'Valgusvood Energia AS',
    iban: makeIban('91', 30011450),
    low: 3120,
    high: 9860,
    text: 'Elektriarve',
  },
  {
    day: 11,
    name: 'Kihelkonna Vesi OÜ',
    iban: makeIban('92', 30220871),
    low: 1480,
    high: 2690,
    text: 'Vesi ja kanal',
  },
  {
    day: 14,
    name: 'Sidekiir OÜ',
    iban: makeIban('91', 30660012),
    low: 2999,
    high: 2999,
    text: 'Internet ja mobiil',
  },
] as const;

export const employer = { name: 'Põhjatuul Disain OÜ', iban: makeIban('92', 41107765) };
export const bank = { name: 'Ruvo Pank', iban: makeIban('90', 1) };
/**
 * Repeats act as weights in an even pick: no wallet and '216' have two chances in seven each, the
 * others one.
 */
export const wallets = [undefined, undefined, '216', '216', '103', '337', '595'] as const;
export const cashMachine = 'Automaat Telliskivi, Tallinn';
