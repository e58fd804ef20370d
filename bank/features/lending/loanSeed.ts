/*
 * Gives the bank its starting loans and leases, by pushing contracts onto the lists that loansOf
 * and leasesOf keep for a customer. Amounts are whole cents, and the dates are reckoned from the
 * world's clock, so that they fit whatever day the bank starts on. A loan spreads one of the
 * shared kinds first, and fields written after it win, as with another manager. Pushing appends,
 * so a second run on the same world would list the contracts twice. The queries in loans.ts and
 * the monthly collection read and change these same objects.
 */
import { amount } from '../../server/money.ts';
import type { World } from '../../server/world.ts';
import { type Loan, leasesOf, loansOf, type Manager, paymentDate, SMALL_LOAN } from './loans.ts';

const triin: Manager = { name: 'Triin Kuusk', phone: '+372 680 1142', email: 'triin.kuusk@ruvopank.example' };
/** Has no photo, and a foreign number. */
const aino: Manager = {
  name: 'Aino Virtanen',
  phone: '+358 9 555 0142',
  email: 'aino.virtanen@ruvopank.example',
};

/**
 * The manager here is a default: a loan that names its own after the spread replaces it.
 */
const kind = (subType: number, et: string, en: string, ru: string) => ({
  subType,
  name: { et, en, ru },
  manager: triin,
});

/**
 * The hundreds of a subtype are sent as the loan type, so 302 belongs to type 3 and 701 to type 7.
 * A new number has to fit that split.
 */
const kinds = {
  overdraft: kind(101, 'Arvelduskrediit', 'Overdraft', 'Овердрафт'),
  home: kind(301, 'Kodulaen', 'Home loan', 'Жилищный кредит'),
  renovation: kind(302, 'Remondilaen', 'Renovation loan', 'Кредит на ремонт'),
  student: kind(303, 'Õppelaen', 'Student loan', 'Учебный кредит'),
  mortgage: kind(306, 'Hüpoteeklaen', 'Mortgage loan', 'Ипотечный кредит'),
  investment: kind(310, 'Investeerimislaen', 'Investment loan', 'Инвестиционный кредит'),
  factoring: kind(322, 'Faktooring', 'Factoring', 'Факторинг'),
  guarantee: kind(701, 'Maksegarantii', 'Payment guarantee', 'Платежная гарантия'),
  guaranteeLimit: kind(707, 'Garantiilimiit', 'Guarantee limit', 'Гарантийный лимит'),
  small: kind(SMALL_LOAN, 'Väikelaen', 'Small loan', 'Потребительский кредит'),
};

/**
 * Builds new objects on each call, with the time passed in for the date in the factoring terms.
 * Those without a monthly payment never ask for an instalment and show no schedule.
 */
const companyLoans = (now: number): Loan[] => [
  {
    ...kinds.investment,
    number: 'IL-220871',
    limit: 12_000_000,
    balance: 7_431_060,
    monthlyPayment: 181_200,
    monthsLeft: 46,
    rate: 2.9,
    isFloating: true,
  },
  { ...kinds.overdraft, number: 'AL-230114', limit: 2_500_000, balance: 612_000, monthsLeft: 9, rate: 7.5 },
  {
    ...kinds.factoring,
    number: 'FA-240032',
    limit: 5_000_000,
    balance: 3_180_000,
    monthsLeft: 14,
    rate: 5.8,
    terms: {
      factAdvancePercentage: 80,
      factServiceFeePercentage: 0.25,
      factInvoiceDeadlineDays: 60,
      loanLimitLastUsedDate: paymentDate(now, 11),
    },
  },
  {
    ...kinds.guarantee,
    number: 'GA-250207',
    limit: 1_500_000,
    balance: 1_500_000,
    monthsLeft: 7,
    rate: 0,
    terms: { guaranteeRecipient: 'Viljandi Villaveski AS', guaranteeFee: amount(180) },
  },
  {
    ...kinds.guaranteeLimit,
    number: 'GL-250011',
    limit: 4_000_000,
    balance: 2_500_000,
    monthsLeft: 22,
    rate: 0,
  },
];

export const seedLoans = ({ cast: { kadri, rein, tiit, liis }, now }: World) => {
  // The instalment tests count on these figures: the margin of 1.75 and Euribor make 3.904%, which
  // is 25_585 cents of interest in the first month.
  loansOf(kadri.customer).push({
    ...kinds.home,
    number: 'KL-190442',
    limit: 11_200_000,
    balance: 7_864_215,
    monthlyPayment: 51_240,
    monthsLeft: 212,
    rate: 1.75,
    isFloating: true,
  });
  // Paid from the same euro account as the home loan, and after it, so this is what falls short
  // when money is scarce.
  leasesOf(kadri.customer).push({
    type: 'Financial Lease',
    number: 'LI-231907',
    asset: 'Sõiduauto Norda Estate',
    registration: '417 KDR',
    limit: 2_490_000,
    balance: 982_450,
    monthlyPayment: 38_900,
    monthsLeft: 27,
    rate: 1.99,
    isFloating: true,
    manager: triin,
  });

  // The student loan states that it has ended, since a zero balance alone says so only where there
  // is a monthly payment. The mortgage is 12_500 cents ahead, so its first instalment of 47_800
  // leaves 35_300 to collect. The renovation loan has no balance because it isn't paid out yet.
  loansOf(rein.customer).push(
    { ...kinds.student, number: 'OL-020318', state: 6, limit: 640_000, balance: 0, monthsLeft: -4, rate: 5 },
    {
      ...kinds.mortgage,
      number: 'HL-210655',
      limit: 6_000_000,
      balance: 4_120_000,
      debt: -12_500,
      monthlyPayment: 47_800,
      monthsLeft: 110,
      rate: 4.6,
    },
    { ...kinds.renovation, number: 'RL-260019', state: 2, limit: 1_800_000, monthsLeft: 84, rate: 5.2 },
  );
  // Without interest, ten payments of 20_000 clear the 200_000 exactly, which agrees with the
  // months left.
  leasesOf(rein.customer).push({
    type: 'Hire Purchase',
    number: 'JM-250483',
    asset: 'Päramootor Laine 40',
    limit: 480_000,
    balance: 200_000,
    monthlyPayment: 20_000,
    monthsLeft: 10,
    rate: 0,
    manager: aino,
  });

  const { weavers, harbour } = rein.companies;
  loansOf(weavers).push(...companyLoans(now()));
  leasesOf(weavers).push(
    {
      type: 'Loan',
      number: 'LL-240560',
      limit: 900_000,
      balance: 540_000,
      monthlyPayment: 27_400,
      monthsLeft: 21,
      rate: 6.4,
      manager: aino,
    },
    // A kind that the application doesn't list.
    {
      type: 'Operating Lease',
      number: 'KR-240561',
      limit: 3_100_000,
      balance: 2_000_000,
      monthsLeft: 30,
      rate: 4.1,
    },
  );
  // Of the same kind as the weavers' investment loan, but at a fixed rate: whether a rate floats
  // is set on the loan, not on its kind.
  loansOf(harbour).push({
    ...kinds.investment,
    number: 'IL-200390',
    limit: 85_000_000,
    balance: 41_250_000,
    monthlyPayment: 894_000,
    monthsLeft: 52,
    rate: 4.35,
  });

  // Both are overdue. The small loan lacks exactly one instalment, and its status text is shown
  // only as long as that debt remains.
  loansOf(tiit.customer).push(
    {
      ...kinds.overdraft,
      number: 'AL-240902',
      limit: 100_000,
      balance: 94_000,
      debt: 1_840,
      monthsLeft: 5,
      rate: 17.9,
      manager: aino,
    },
    {
      ...kinds.small,
      number: 'VL-250274',
      limit: 350_000,
      balance: 281_730,
      debt: 11_260,
      monthlyPayment: 11_260,
      monthsLeft: 29,
      rate: 12.9,
      status: { et: 'Makse hilineb', en: 'Payment overdue', ru: 'Платеж просрочен' },
    },
  );
  // Kept among the leases, so the leasing queries return it and the query for small loans doesn't.
  leasesOf(liis.customer).push({
    type: 'Small Loan',
    number: 'VL-250911',
    limit: 90_000,
    balance: 52_500,
    monthlyPayment: 7_900,
    monthsLeft: 7,
    rate: 14.9,
  });
};
