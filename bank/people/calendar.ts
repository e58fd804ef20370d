// A household's monthly and yearly bookings.

import type { BookingDetails } from './bookings.ts';
import { makeIban } from './iban.ts';
import { bank, employer } from './town.ts';

/**
 * Describes the fixed part of a household's history as plain data, with amounts in signed cents.
 * `monthly` recurs every month, and `yearly` adds entries for one particular month. In
 * household.ts, `monthOf` joins the two, works out the time of each entry and adds the household's
 * card number, which is why the card's type here leaves the number out. Random shopping, bills and
 * payments between friends are added there as well. The entries are shared by all households and
 * months, so they must not be changed in place; `monthOf` copies them first.
 */
type CardUse = Omit<NonNullable<BookingDetails['card']>, 'number'>;
/**
 * `day` counts from 1: day 5, hour 9 is four days and nine hours after the month's start, plus a
 * random minute. A monthly entry should stay within day 28, or it would spill into March from a
 * short February. `balanceOf` adds up `cents` alone, so details such as `withheldTax` and
 * `charges` move no money and need an entry of their own. January's interest of 4180 carries a tax
 * of 920, 22 percent rounded, and a second entry takes those 920 away.
 */
export type Event = Omit<BookingDetails, 'time' | 'card'> & { day: number; hour: number; card?: CardUse };

/**
 * For cash handled at a shop's till, where the sign of `cents` gives the direction: 12000 is paid
 * in during May and 5000 taken out in December. Neither has the subtype of a purchase, so the
 * monthly donation doesn't count them.
 */
const cardCash = { operationClass: 'CARDPAYMENTCLASSID', contextCode: 'CASH' };
/**
 * `cents` is what leaves the account, with the conversion charge included. For the purchase in
 * Stockholm, 28923 divided by the rate 11.18 is 2587, and the charge of 53 makes it 2640. Changing
 * one of these figures means working out the others again. These count as card payments for the
 * donation.
 */
const foreignCardPayment = { operationClass: 'CARDPAYMENTCLASSID', contextCode: 'PAYMENT' };

/**
 * The order of entries is free, since `seedHousehold` sorts by time before booking. The donation's
 * zero is replaced in `monthOf`, once the month's card payments are known. Entries with the
 * context code DEPOSIT get the household's own deposit as their counterparty, whatever is written
 * here; that also goes for the interest in `yearly`. An outgoing payment needs its `type` to be
 * offered again as a recent recipient, because `recentRecipients` in payments.ts looks at that
 * field and not at the operation class.
 */
export const monthly: readonly Event[] = [
  {
    day: 5,
    hour: 9,
    cents: 184_500,
    operationClass: 'INCOMINGSEPAPAYMENTCLASSID',
    counterparty: employer,
    description: 'Töötasu',
  },
  {
    day: 15,
    hour: 6,
    cents: -51240,
    operationClass: 'SIMPLEOPERATIONCLASSID',
    contextCode: 'LOAN',
    counterparty: bank,
    description: 'Kodulaenu kuumakse',
  },
  {
    day: 16,
    hour: 8,
    cents: -15000,
    operationClass: 'SIMPLEOPERATIONCLASSID',
    contextCode: 'DEPOSIT',
    description: 'Kogumishoiusesse',
  },
  {
    // After the month's last card payment, which decides the amount.
    day: 28,
    hour: 23,
    cents: 0,
    operationClass: 'INHOUSEPAYMENTCLASSID',
    counterparty: { name: 'Kilvaru', iban: makeIban('90', 88001) },
    description: 'Annetus kaardimaksetelt',
    isDonation: true,
  },
  {
    day: 27,
    hour: 5,
    cents: -150,
    operationClass: 'CARDPAYMENTCLASSID',
    contextCode: 'CHARGES',
    counterparty: bank,
    description: 'Kaardi kuutasu',
  },
];

/** By month, January first. */
export const yearly: readonly (readonly Event[])[] = [
  [
    {
      day: 2,
      hour: 4,
      cents: 4180,
      operationClass: 'INTERESTPAYMENTCLASSID',
      contextCode: 'DEPOSIT',
      counterparty: bank,
      description: 'Hoiuse intress',
      withheldTax: { cents: 920, percentage: '22' },
    },
    {
      day: 2,
      hour: 4,
      cents: -920,
      operationClass: 'SIMPLEOPERATIONCLASSID',
      contextCode: 'INCOME_TAX',
      counterparty: { name: 'Maksu- ja Tolliamet' },
      description: 'Tulumaks intressilt',
    },
  ],
  [
    {
      day: 19,
      hour: 11,
      cents: -3890,
      operationClass: 'OUTGOINGSEPAPAYMENTCLASSID',
      counterparty: { name: 'Lilleäri Sirel', iban: makeIban('92', 70224416) },
      description: 'Tellimus 2214',
      thirdParty: { id: 'TPP-114', name: 'Maksesild OÜ' },
    },
  ],
  [
    {
      day: 9,
      hour: 11,
      cents: 35000,
      operationClass: 'CASHDEPOSITINGCLASSID',
      contextCode: 'CASH',
      counterparty: bank,
      description: 'Sularaha sissemakse, Tartu kontor',
    },
  ],
  [
    {
      day: 6,
      hour: 10,
      cents: -14800,
      operationClass: 'OUTGOINGSEPAPAYMENTCLASSID',
      type: 'OUTGOINGSEPAPAYMENT',
      counterparty: { name: 'Laulu- ja tantsupeo Sihtasutus Regilaul', iban: makeIban('91', 81100245) },
      description:
        'Osavõtutasu suvisesse laululaagrisse: kaks last, majutus ja toit kolmeks päevaks, arve nr 0417, palun saata kinnitus e-postiga.',
    },
  ],
  [
    {
      ...cardCash,
      day: 12,
      hour: 15,
      cents: 12000,
      description: 'Sissemakse kaupluses',
      card: { subType: 'CARDPAYMENT_SUBTYPE_CASHIN', terminal: 'Ruvo Kauplus Kalamaja, Tallinn' },
    },
  ],
  [
    {
      day: 14,
      hour: 9,
      cents: 30000,
      operationClass: 'SIMPLEOPERATIONCLASSID',
      contextCode: 'DEPOSIT',
      description: 'Kogumishoiusest',
    },
  ],
  [
    {
      ...foreignCardPayment,
      day: 8,
      hour: 14,
      cents: -2640,
      description: 'Fika & Böcker, Stockholm',
      card: { subType: 'CARDPAYMENT_SUBTYPE_PMNT', terminal: 'Fika & Böcker, Stockholm' },
      original: { cents: -28923, currency: 'SEK', rate: '11.18' },
      conversionCharge: 53,
    },
    {
      ...foreignCardPayment,
      day: 11,
      hour: 10,
      cents: -4105,
      description: 'Fjordbuss, Bergen',
      card: { subType: 'CARDPAYMENT_SUBTYPE_PMNT', terminal: 'Fjordbuss, Bergen', wallet: '103' },
      original: { cents: -46747, currency: 'NOK', rate: '11.62' },
      conversionCharge: 82,
    },
  ],
  [
    {
      day: 18,
      hour: 10,
      cents: -22940,
      operationClass: 'OUTGOINGFOREIGNPAYMENTCLASSID',
      type: 'OUTGOINGFOREIGN',
      counterparty: {
        name: 'Brooklyn Looms Inc.',
        iban: '8830176642',
        bank: 'Hudson Savings Bank',
        bic: 'HUDSUS33',
        country: 'US',
        address: '41 Water Street, Brooklyn, New York',
      },
      description: 'Order 7731, hand-woven rug',
      original: { cents: -25000, currency: 'USD', rate: '1.0898' },
      charges: 1200,
      outlayPaidBy: 'SHARED',
    },
    {
      day: 18,
      hour: 11,
      cents: -1200,
      operationClass: 'OUTGOINGFOREIGNPAYMENTCLASSID',
      contextCode: 'CHARGES',
      counterparty: bank,
      description: 'Välismakse teenustasu',
    },
  ],
  [
    {
      day: 22,
      hour: 13,
      cents: 18350,
      operationClass: 'INCOMINGFOREIGNPAYMENTCLASSID',
      counterparty: {
        name: 'Solveig Lindqvist',
        iban: 'SE4550000000058398257466',
        bank: 'Mälarbanken',
        bic: 'MALASESS',
        country: 'SE',
      },
      description: 'Rent of the summer cottage',
      original: { cents: 205000, currency: 'SEK', rate: '11.1717' },
      outlayPaidBy: 'OUR',
    },
  ],
  [
    {
      day: 10,
      hour: 16,
      cents: -20000,
      operationClass: 'CASHWITHDRAWALCLASSID',
      contextCode: 'CASH',
      counterparty: bank,
      description: 'Sularaha väljamakse, Tallinna kontor',
    },
  ],
  [
    {
      day: 3,
      hour: 9,
      cents: 4750,
      operationClass: 'OUTGOINGSEPAPAYMENTCLASSID',
      counterparty: { name: 'Korteriühistu Vaksali 4', iban: makeIban('91', 55120344) },
      description: 'Parkimiskoht',
      returned: {
        returnReasonCode: 'AC04',
        message: {
          et: 'Saaja konto on suletud.',
          en: 'The beneficiary’s account is closed.',
          ru: 'Счет получателя закрыт.',
        },
      },
    },
    {
      day: 24,
      hour: 9,
      cents: 1990,
      operationClass: 'OUTGOINGSEPAPAYMENTCLASSID',
      counterparty: { name: 'Jõusaal Raudne', iban: makeIban('92', 61002231) },
      description: 'Kuukaart',
      returned: {
        revocationCode: 'CUST',
        message: {
          et: 'Makse tühistati maksja soovil.',
          en: 'The payment was cancelled at the payer’s request.',
          ru: 'Платеж отменен по желанию плательщика.',
        },
      },
    },
  ],
  [
    {
      ...cardCash,
      day: 13,
      hour: 18,
      cents: -5000,
      description: 'Väljamakse kaupluses',
      card: { subType: 'CARDPAYMENT_SUBTYPE_CASHOUT', terminal: 'Ruvo Konsum Pirita, Tallinn' },
    },
  ],
];
