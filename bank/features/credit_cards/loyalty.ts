// The loyalty card and its credit. No operation names a customer: the token says whose card it is.
import { balanceOf } from '../../people/bookings.ts';
import { withReferenceDigit } from '../../people/iban.ts';
import type { Account } from '../../people/types.ts';
import type { Resolvers } from '../../schema.generated.ts';
import type { Context } from '../../server/context.ts';
import { LocalizedError } from '../../server/language.ts';
import { amount } from '../../server/money.ts';
import { defineState } from '../../server/state.ts';
import { isoDate } from '../../server/values.ts';
import type { World } from '../../server/world.ts';
import { awaitsSignature } from '../card_ordering/loyaltyApplication.ts';
import { asSelf, cardOf } from '../cards/cardAccess.ts';
import { readCardSettings } from '../cards/cardLimits.ts';
import { allCards, cardsOf, changeCard } from '../cards/cards.ts';
import { creditTermsOf } from '../cards/creditLine.ts';

const noAgreement = {
  et: 'Sul ei ole Orvandi Plussi lepingut.',
  en: 'You have no Orvandi Pluss agreement.',
  ru: 'У Вас нет договора Orvandi Pluss.',
};
const notOffered = {
  et: 'Sellist väärtust ei saa valida.',
  en: 'This value cannot be chosen.',
  ru: 'Такое значение выбрать нельзя.',
};
const belowUsedCredit = {
  et: 'Limiit ei saa olla väiksem kui kasutatud krediit.',
  en: 'The limit cannot be less than the credit you have used.',
  ru: 'Лимит не может быть меньше использованного кредита.',
};

const ContractStatus = { DRAFT: 0, ENFORCED: 1 } as const;
/**
 * Shares of the whole limit, not of the credit used: getOVContract multiplies them with the
 * overdraft.
 */
const percentages = [5, 10, 15, 25, 50, 100];
/**
 * None exceeds 25, so each of these days exists in every month, February included.
 */
const repaymentDays = [5, 10, 15, 20, 25];

/** Whole euros. */
const isCreditLimit = (limit: number) => limit >= 200 && limit <= 800 && limit % 50 === 0;

/**
 * The chosen day waits in pendingDay, beside the day in force in the credit terms, until
 * applyRepaymentDays moves it there.
 */
type Repayment = { percentage: number; pendingDay?: { day: number; chosenInMonth: string } };
/**
 * Belongs to the credit account, not to a card, so cards that share a credit share these values
 * too.
 */
export const repaymentOf = defineState((_: Account): Repayment => ({ percentage: 10 }));

/**
 * Gives '2026-03' for a day in March 2026. With the year first and the month padded, these texts
 * compare in calendar order, which applyRepaymentDays relies on.
 */
const monthOf = (world: World) => isoDate(world.now()).slice(0, 7);

/** The credit line of the caller's own agreement. */
const creditLineOf = (context: Context) => {
  // Of several OV cards the last one counts. If it has no credit, the answer is noAgreement, even
  // when an earlier card has one.
  const line = cardsOf(asSelf(context).role.customer).findLast(({ kind }) => kind === 'OV')?.credit;
  if (!line) throw new LocalizedError(noAgreement);
  return line;
};

/**
 * cardOf checks the permission; the check of the kind then keeps these mutations away from cards
 * that are not OV.
 */
const loyaltyCardOf = (
  context: Context,
  cardNumber: string | null | undefined,
  permission: 'canBlock' | 'canChangeSettings' | 'canViewPAN',
) => {
  const card = cardOf(asSelf(context), cardNumber, permission);
  if (card.kind !== 'OV') throw new LocalizedError(noAgreement);
  return card;
};

/** A new repayment day applies from the month after it was chosen. */
export const applyRepaymentDays = (world: World) => {
  // Cards that share a credit meet the same pendingDay. The first one applies and clears it, so
  // the next finds nothing to do.
  for (const { credit } of allCards(world)) {
    const pending = credit && repaymentOf(credit).pendingDay;
    // A day chosen in 2026-03 is passed over throughout that month and applied at the first run in
    // 2026-04 or later.
    if (!pending || pending.chosenInMonth >= monthOf(world)) continue;
    creditTermsOf(credit).repaymentDay = pending.day;
    repaymentOf(credit).pendingDay = undefined;
  }
};

export const loyaltyResolvers: Resolvers = {
  AppProfile: {
    // An application that awaits its signature counts as a contract in DRAFT. A person with
    // neither also gets DRAFT, so status means something only together with hasContract.
    ovContract: (_, __, { person }) => ({
      hasContract: person.loyaltyId !== undefined || awaitsSignature(person),
      customerId: person.loyaltyId ?? '',
      status: person.loyaltyId ? ContractStatus.ENFORCED : ContractStatus.DRAFT,
      requiresDigitalSigning: awaitsSignature(person),
    }),
  },

  Query: {
    getOVContract: (_, __, context) => {
      const line = creditLineOf(context);
      const { percentage, pendingDay } = repaymentOf(line);
      // The overdraft is in cents: 50 000 at 10 percent gives a payment of 5000. newPaymentDay is
      // left undefined unless a change is pending.
      return {
        newPaymentDay: pendingDay?.day,
        creditLimit: amount(line.overdraft),
        paymentAmount: amount(Math.round((line.overdraft * percentage) / 100)),
      };
    },

    getAvailableOVCreditPercentages: () => percentages.map((value) => ({ value })),

    getOVPaymentObject: (_, __, context) => {
      const line = creditLineOf(context);
      return {
        description: 'Orvandi Pluss',
        beneficiaryName: asSelf(context).role.customer.name,
        beneficiaryAccount: { accountNumber: line.iban, currency: line.currency },
        beneficiaryReference: withReferenceDigit(line.id),
        dueDate: isoDate(context.world.now()),
      };
    },
  },

  Mutation: {
    blockOVCard: (_, { cardNumber }, context) => {
      const card = loyaltyCardOf(context, cardNumber, 'canBlock');
      changeCard(card, { state: 'CARD_BLOCKED', blockedBy: context.person });
      return true;
    },

    changeCardLimits: (_, { cardNumber, limitDailyPaymentAmount, limitDailyCashAmount }, context) => {
      const card = loyaltyCardOf(context, cardNumber, 'canChangeSettings');
      const { limits } = readCardSettings(card, {
        dailyPaymentLimit: { value: limitDailyPaymentAmount ?? '', currency: 'EUR' },
        dailyCashLimit: { value: limitDailyCashAmount ?? '', currency: 'EUR' },
      });
      // Runs after readCardSettings, so an error thrown there leaves the old limits in force.
      changeCard(card, { limits });
      return true;
    },

    changeCardPin: (_, { cardNumber, newPin }, context) => {
      // The holder of an active card, not the agreement's owner.
      const card = loyaltyCardOf(context, cardNumber, 'canViewPAN');
      // '0427' passes; '427' and '04a7' return false without an error, and the old PIN stays.
      if (!newPin || !/^\d{4}$/.test(newPin)) return false;
      changeCard(card, { pin: newPin });
      return true;
    },

    changeOVCreditLimit: (_, { creditLimitAmount: limit, paymentAmountPrc: percentage }, context) => {
      const line = creditLineOf(context);
      // Null, undefined and 0 are refused first. Of the limits, 250 passes, 225 is no multiple of
      // 50 and 850 is above the range.
      if (!limit || !percentage || !isCreditLimit(limit) || !percentages.includes(percentage))
        throw new LocalizedError(notOffered);
      // Overdraft less usable is the credit used: 50 000 - 20 000 = 30 000 cents, so a limit of
      // 250 euros is refused and one of 300 is accepted.
      if (limit * 100 < line.overdraft - balanceOf(line).usable) throw new LocalizedError(belowUsedCredit);
      // Written only once both values have passed, so limit and percentage change together or not
      // at all. The limit comes in euros and is kept in cents.
      line.overdraft = limit * 100;
      repaymentOf(line).percentage = percentage;
      return true;
    },

    changeOVPaymentDay: (_, { paymentDay: day }, context) => {
      const line = creditLineOf(context);
      if (!day || !repaymentDays.includes(day)) throw new LocalizedError(notOffered);
      // Choosing the day already in force withdraws a pending change. With 10 in force, 20 is
      // stored as pending, and choosing 10 after that clears it. Another new day replaces the
      // pending one.
      repaymentOf(line).pendingDay =
        day === creditTermsOf(line).repaymentDay ? undefined : { day, chosenInMonth: monthOf(context.world) };
      return true;
    },
  },
};
