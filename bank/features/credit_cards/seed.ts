/*
 * Fills a world with credit examples: campaign terms on a credit card that is already there, a
 * borrower who is behind, and the holder of a loyalty agreement. seedCredit runs these steps, the
 * borrower before the agreement holder, whose second card carries the borrower's name and code.
 * Credit accounts are opened in the world's ledger and then handed to cards, while creditTermsOf
 * holds the terms that belong to such an account. Times are counted from world.now(), so the
 * examples keep their age whenever a world is made.
 */
import { withCheckDigit } from '../../identity/personalCode.ts';
import { addPerson } from '../../people/addPerson.ts';
import { appendBooking } from '../../people/bookings.ts';
import { account, MONTH } from '../../people/customers.ts';
import { DAY } from '../../server/values.ts';
import type { World } from '../../server/world.ts';
import { cardsOf, issueCard, type NewCard } from '../cards/cards.ts';
import { type CreditTerms, creditLine, creditTermsOf } from '../cards/creditLine.ts';
import { seedCard } from '../cards/seed.ts';
import { bonusOf } from './bonus.ts';
import { LoanType } from './credit.ts';

const seedCampaigns = (world: World) => {
  const line = cardsOf(world.cast.kadri.customer).find(({ kind }) => kind === 'CREDIT')?.credit;
  if (!line) return;
  // Shared by both campaigns: it began a month before the seeding and has five months left, so
  // both are running.
  const period = { from: world.now() - MONTH, to: world.now() + 5 * MONTH };
  // Merged into the terms at hand, so fields not named here keep their values.
  Object.assign(creditTermsOf(line), {
    loanType: LoanType.INTEREST_BEARING,
    repaymentDay: 10,
    monthPaymentMin: 0,
    interestCampaign: { rate: '9.90', ...period },
    feeCampaign: { cents: 75, ...period },
  } satisfies Partial<CreditTerms>);
};

const seedBorrower = (world: World) => {
  const now = world.now();
  const joosep = addPerson(world, {
    firstName: 'Joosep',
    lastName: 'Ilves',
    personalCode: withCheckDigit('3850311016'),
    number: '416001',
    about: 'is behind with a credit card, has new ones to activate (CVC 527) and an additional loyalty card',
  });
  const { customer } = joosep;

  const number = '9043002000001601';
  const credit = world.ledger.open(customer, creditLine('50416001', number, 100_000, now));
  seedCard(world, customer, { kind: 'CREDIT', number, credit, account: joosep.account });
  // The debt is the monthly payment plus the accrued interest: 2500 + 47 = 2547 cents.
  Object.assign(creditTermsOf(credit), {
    loanType: LoanType.INTEREST_BEARING,
    repaymentMode: 'MONTHLYFIXED',
    repaymentDay: 10,
    monthPayment: 2500,
    interestRate: '18.25',
    interestBearing: 3120,
    interestAccrued: 47,
    debt: 2547,
  } satisfies Partial<CreditTerms>);

  // Each call opens a separate credit account, and the suffix completes both the card and the
  // account number. Details are spread last, so they win over the defaults: 1604 ends up ordered
  // and unsigned.
  const issue = (suffix: string, details: Partial<NewCard>) =>
    issueCard(world, customer, {
      kind: 'CREDIT',
      number: `904300200000${suffix}`,
      state: 'CARD_WAITING_ACTIVATION',
      isSigned: true,
      cvc: '527',
      orderedAt: now - 5 * DAY,
      account: joosep.account,
      credit: world.ledger.open(customer, account(`5416${suffix}`, { openedAt: now, overdraft: 60_000 })),
      ...details,
    });
  issue('1602', {});
  issue('1603', { isVirtual: true });
  issue('1604', { state: 'CARD_ORDERED', isSigned: false, arrivesAt: now + 2 * DAY });
  return joosep;
};

const seedAgreementHolder = (world: World, holder: Pick<NewCard, 'holderName' | 'holderCode'>) => {
  const { person, customer } = addPerson(world, {
    firstName: 'Signe',
    lastName: 'Ilves',
    personalCode: withCheckDigit('4870924016'),
    number: '416002',
    about: 'has her own money on the loyalty card, and the top bonus level',
  });
  person.loyaltyId = '7741602';
  Object.assign(bonusOf(person), { balance: 123_450, expiring: 0, purchases: 61_200 });

  // An overdraft of 50 000 cents is 500 euros, a limit that isCreditLimit in loyalty.ts accepts.
  const credit = account('80416002', { openedAt: world.now() - 13 * MONTH, overdraft: 50_000 });
  // A positive booking on a credit account: she has 35.00 of her own there and owes nothing.
  appendBooking(world.ledger.open(customer, credit), {
    time: world.now() - 2 * DAY,
    cents: 3500,
    operationClass: 'INHOUSEPAYMENTCLASSID',
    description: 'Orvandi Pluss',
  });
  seedCard(world, customer, { kind: 'OV', number: '9080003000001605', credit });
  // Draws on the same credit as the card above, so creditLineOf finds one line whichever card
  // comes last. The holder's details, spread last, put another name on it.
  seedCard(world, customer, { kind: 'OV', number: '9080003000001606', credit, ...holder });
};

export const seedCredit = (world: World) => {
  seedCampaigns(world);
  const { customer } = seedBorrower(world);
  seedAgreementHolder(world, { holderName: customer.name, holderCode: customer.personalCode });
};
