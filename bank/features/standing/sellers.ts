// The sellers that send e-bills through the bank.
import { makeIban } from '../../people/iban.ts';
import { bills } from '../../people/town.ts';
import type { Resolvers, SellerContract, SellerRules } from '../../schema.generated.ts';
import type { Context } from '../../server/context.ts';
import type { LocalizedText } from '../../server/language.ts';

/**
 * The Estonian text doubles as the key: it must match a serviceIdTranslation in identifiers letter
 * for letter, or the label resolves to null.
 */
const labels: LocalizedText[] = [
  { et: 'Viitenumber', en: 'Reference number', ru: 'Номер ссылки' },
  { et: 'Kliendinumber', en: 'Customer number', ru: 'Номер клиента' },
  { et: 'Lepingu number', en: 'Contract number', ru: 'Номер договора' },
];

/**
 * Both schema types carry serviceIdTranslation, so one resolver serves them. It replaces the
 * stored Estonian text with the label in the person's language.
 */
const translatedLabel = {
  serviceIdTranslation: (
    { serviceIdTranslation }: Pick<SellerRules, 'serviceIdTranslation'>,
    _: unknown,
    { person }: Context,
  ) => labels.find(({ et }) => et === serviceIdTranslation)?.[person.language] ?? null,
};

export const sellerResolvers: Resolvers = { SellerRules: translatedLabel, SellerContract: translatedLabel };

/** What a seller calls its customer's identifier, and how long that is. */
const identifiers = {
  reference: { serviceIdTranslation: 'Viitenumber', minLength: 4, maxLength: 20, checkDigit: true },
  customer: { serviceIdTranslation: 'Kliendinumber', minLength: 6, maxLength: 8, checkDigit: false },
  contract: { serviceIdTranslation: 'Lepingu number', minLength: 5, maxLength: 12, checkDigit: false },
};

/**
 * What differs between sellers. The rest is derived from the seller's number.
 */
type Details = {
  name: string;
  iban: string;
  /** What its bills are for. */
  text: string;
  identifier: keyof typeof identifiers;
  /** The days of the month on which it may be paid. Without them no day can be chosen. */
  days?: [first: number, last: number];
};

/**
 * Without days both limits become 0, which stands for no choice of day. The registry code follows
 * from scId: 101 gives 10420000 + 13837 = 10433837.
 */
const seller = (
  scId: number,
  { name, iban, text, identifier, days: [firstDay, lastDay] = [0, 0] }: Details,
) => ({
  scId,
  name,
  iban,
  text,
  rules: identifiers[identifier],
  firstDay,
  lastDay,
  registryCode: String(10_420_000 + scId * 137),
});

/**
 * Taken from the function's result, so a field added there reaches the type by itself.
 */
export type Seller = ReturnType<typeof seller>;

/**
 * Matched by position: reordering the town's bills would give these sellers each other's names and
 * accounts.
 */
const [energy, water, telecom] = bills;

/**
 * For sellers the town has no bill from. The account number is built from scId, 30700101 for 101,
 * so two sellers with the same scId would share an IBAN.
 */
const other = (scId: number, name: string, details: Omit<Details, 'name' | 'iban'>) =>
  seller(scId, { name, iban: makeIban('91', 30_700_000 + scId), ...details });

/**
 * The keys are used by the seed and the tests. Each scId must be unique, since the registry code
 * and contract id come from it.
 */
export const sellers = {
  insurer: other(101, 'Ankur Kindlustus AS', {
    text: 'Kodukindlustus',
    identifier: 'contract',
    days: [5, 20],
  }),
  waste: other(102, 'Haljas Jäätmevedu OÜ', { text: 'Jäätmevedu', identifier: 'customer' }),
  water: seller(103, { ...water, identifier: 'customer', days: [10, 25] }),
  kindergarten: other(104, 'Lasteaed Lepatriinu', {
    text: 'Kohatasu',
    identifier: 'reference',
    days: [1, 20],
  }),
  newspaper: other(105, 'Nädalaleht Teataja', { text: 'Tellimus', identifier: 'customer' }),
  telecom: seller(106, { ...telecom, identifier: 'customer', days: [10, 28] }),
  heating: other(107, 'Soe Tuba Küte AS', { text: 'Küte', identifier: 'reference', days: [15, 31] }),
  gym: other(108, 'Spordiklubi Sirge Selg', { text: 'Kuutasu', identifier: 'contract' }),
  security: other(109, 'Turvasilm OÜ', { text: 'Valveteenus', identifier: 'contract', days: [1, 15] }),
  energy: seller(110, { ...energy, identifier: 'reference', days: [8, 25] }),
};

/**
 * Spreads the identifier rules into the contract itself and leaves out the IBAN and bill text. The
 * contract id is the number with a prefix, such as SC110.
 */
export const toSellerContract = ({ scId, name, rules, firstDay, lastDay, registryCode }: Seller) =>
  ({
    ...rules,
    scId,
    operatorId: 'RUVO',
    sellerName: name,
    sellerRegNumber: registryCode,
    sellerContractId: `SC${scId}`,
    orderInBank: true,
    firstDay,
    lastDay,
    state: 'SELLERCONTRACT_ACTIVE',
  }) satisfies SellerContract;
