// Offers: read, changed, signed and declined.

import type { Account, Person, Role } from '../../people/types.ts';
import type { CreditCardOffer, InputOffer, Resolvers } from '../../schema.generated.ts';
import { accountOf, accountsOf, hasRight, requireRight } from '../../server/access.ts';
import type { Context } from '../../server/context.ts';
import { LocalizedError } from '../../server/language.ts';
import { amount } from '../../server/money.ts';
import { requireValid } from '../../server/refusals.ts';
import { isoDate } from '../../server/values.ts';
import { mayPayFrom } from '../payments/orderRules.ts';
import { requireOneSignatory } from '../payments/orders.ts';
import { type Agreement, agreementPdf, CAMPAIGN_MONTHS, conclude } from './agreement.ts';
import {
  CAMPAIGN_CODE,
  type CreditCase,
  creditOf,
  holderOf,
  openCase,
  ownRole,
  requireLimit,
  requireTerms,
} from './cases.ts';

/**
 * In cents, and still automatic itself: 400_000 stays an active offer, while 400_001 goes to
 * manual processing unless the case has been approved.
 */
const HIGHEST_AUTOMATIC_LIMIT = 400_000;

const noSuchOffer = {
  et: 'Pakkumine ei kehti enam.',
  en: 'The offer is no longer valid.',
  ru: 'Предложение больше не действует.',
};

const campaignTexts = {
  EST: `Esimesed ${CAMPAIGN_MONTHS} kuud on krediit intressita.`,
  ENG: `No interest for the first ${CAMPAIGN_MONTHS} months.`,
  RUS: `Первые ${CAMPAIGN_MONTHS} месяца без процентов.`,
};

const toOfferAccount = ({ id, currency, iban }: Account) => ({ account: id, currency, iban });

/** Nobody takes credit in another person's name. */
const mayTakeCredit = ({ personalCode }: Person, { customer }: Role) =>
  customer.kind === 'COMPANY' || customer.personalCode === personalCode;

type Viewer = Pick<Context, 'person' | 'role'>;

/**
 * Null stands for no offer at all: no case, a customer of the other kind, someone else's private
 * credit, or no right to read loan agreements. The two offer queries differ only in the kind they
 * pass.
 */
const offerFor = ({ person, role }: Viewer, kind: Role['customer']['kind']): CreditCardOffer | null => {
  const { current } = creditOf(role.customer);
  if (
    !current ||
    role.customer.kind !== kind ||
    !mayTakeCredit(person, role) ||
    !hasRight(role, 'loanAgreement', 'READ')
  )
    return null;
  const { id: applicationId, status: caseStatus, terms, range, account } = current;
  // Outside an active offer only the id and the status are told, so the terms can't be taken for
  // ones still open to change.
  if (caseStatus !== 'ACTIVE_OFFER') return { applicationId, caseStatus };
  const validTo = isoDate(current.validTo);
  const campaigns = current.hasCampaign ? Object.entries(campaignTexts) : [];
  // The accounts listed are those that can be chosen for repayment: in euros, and ones this role
  // may pay from. A monthly payment of 0 means there is none and is sent as null.
  return {
    applicationId,
    caseStatus,
    cardDesign: kind === 'COMPANY' ? 'BC1' : 'PC1',
    offeredMinLimit: amount(range.min),
    offeredMaxLimit: amount(range.max),
    selectedLimit: amount(terms.limit),
    offerValidTo: validTo,
    selectedAccount: account && toOfferAccount(account),
    accounts: accountsOf(role)
      .filter((account) => account.currency === 'EUR' && mayPayFrom(role, account))
      .map(toOfferAccount),
    repaymentMethod: terms.repaymentMethod,
    monthlyPaymentAmount: terms.monthlyPayment ? amount(terms.monthlyPayment) : null,
    creditCardType: terms.isVirtual ? 'VIRTUAL_CREDIT_CARD' : 'PLASTIC_CREDIT_CARD',
    campaignProperties: campaigns.map(([language, description]) => ({
      language,
      description,
      campaignCode: CAMPAIGN_CODE,
      validTo,
    })),
  };
};

/** The case with this id among the customers that the person may act for. */
const findCase = (person: Person, id: string | null | undefined, level: 'READ' | 'WRITE' = 'WRITE') => {
  // The id alone decides, so the case may belong to another customer than the one now in use. The
  // right is checked only after the match; a case that doesn't exist and one in another person's
  // name both end as no such offer.
  for (const role of person.roles) {
    const { current } = creditOf(role.customer);
    if (!current || current.id !== id || !mayTakeCredit(person, role)) continue;
    requireRight(role, 'loanAgreement', level);
    return { role, current };
  }
  throw new LocalizedError(noSuchOffer);
};

/**
 * An agreement needs an active offer with a repayment account, so a case without a saved account
 * can't be signed or printed. The result is a copy, and later changes of status must be made on
 * the case itself.
 */
const requireAgreement = (current: CreditCase): Agreement => {
  if (current.status !== 'ACTIVE_OFFER' || !current.account) throw new LocalizedError(noSuchOffer);
  return { ...current, account: current.account };
};

/** A signature is of the terms, so saving others afterwards makes it useless. */
const subjectOf = ({ id, terms, account }: Agreement) => ({
  creditCardAgreement: id,
  ...terms,
  iban: account.iban,
});

/**
 * Everything that may be refused is worked out before the case is touched, so a bad limit, bad
 * terms or a wrong account leave it as it was. Outside an active offer nothing is saved and the
 * caller just gets the status.
 */
const save = ({ role, current }: ReturnType<typeof findCase>, offer?: InputOffer | null) => {
  if (current.status !== 'ACTIVE_OFFER') return current.status;
  requireValid(offer?.selectedAccount?.currency === 'EUR');
  const terms = requireTerms(requireLimit(offer.selectedLimit, current.range), offer);
  // The credit is repaid from it.
  current.account = accountOf(role, { accountNumber: offer.selectedAccount.iban, currency: 'EUR' }, 'WRITE');
  current.terms = terms;
  // Once the status changes, requireAgreement refuses the case, so a high limit can't be signed
  // until the offer is active again.
  if (terms.limit > HIGHEST_AUTOMATIC_LIMIT && !current.isApproved) current.status = 'MANUAL_PROCESSING';
  return current.status;
};

export const offerResolvers: Resolvers = {
  Query: {
    getCreditCardOffer: (_, __, viewer) => offerFor(viewer, 'PRIVATE_PERSON'),

    getCompanyCreditCardOffer: (_, __, viewer) => offerFor(viewer, 'COMPANY'),

    getInitialJkkOfferV2: (_, __, { role, customer }) => {
      const { preApproved } = creditOf(customer);
      if (!preApproved || !hasRight(role, 'loanAgreement')) return null;
      // This field is a plain number in euros, not an amount in cents: 300_000 is sent as 3000.
      return { externalId: preApproved.id, offeredLimit: preApproved.limit / 100 };
    },

    downloadCreditCardPDFV2: async (_, { applicationId }, { person }) => {
      // Reading is enough for the document, while the other uses of findCase ask for the right to
      // write.
      const { role, current } = findCase(person, applicationId, 'READ');
      const pdf = await agreementPdf(requireAgreement(current), role.customer, person.language);
      return {
        name: 'krediitkaardi-leping.pdf',
        contentType: 'application/pdf',
        contentBase64: pdf.toString('base64'),
      };
    },
  },

  Mutation: {
    acceptJkkOffer: (_, { externalId }, { world, person, role, customer }) => {
      requireRight(role, 'loanAgreement');
      const credit = creditOf(customer);
      // An id that is out of date, or already used, gets false and opens nothing.
      if (!credit.preApproved || credit.preApproved.id !== externalId) return false;
      const { limit } = credit.preApproved;
      // The lowest and highest limit are the same, so the pre-approved sum is the only one in
      // range. No account is set yet, so the offer has to be saved once before it can be signed.
      openCase(customer, world.now(), {
        status: 'ACTIVE_OFFER',
        range: { min: limit, max: limit },
        terms: { limit, repaymentMethod: 'FULL_REPAYMENT', monthlyPayment: 0, isVirtual: false },
        users: [holderOf(person)],
      });
      // Cleared only after the case is open: accepting the same offer again returns false, and if
      // opening fails it can still be accepted.
      credit.preApproved = undefined;
      return true;
    },

    // No id is sent here, so it comes from the person's own customer. Without a case there the id
    // is undefined, which matches nothing and ends as no such offer.
    saveCreditCardOffer: (_, { offer }, { person }) =>
      save(findCase(person, creditOf(ownRole(person).customer).current?.id), offer),

    saveJkkOffer: (_, { applicationId, offer }, { person }) => save(findCase(person, applicationId), offer),

    signCreditCardOfferV2: (_, { applicationId }, { world, person }) => {
      const { role, current } = findCase(person, applicationId);
      requireOneSignatory(role.customer);
      // What is signed is built by subjectOf, and activation builds it again from the case as it
      // is then, so both have to use the same function.
      return world.signatures.start(person, subjectOf(requireAgreement(current)));
    },

    activateCreditCardContractV3: (_, { applicationId, containerId }, { world, person, customer }) => {
      const { role, current } = findCase(person, applicationId);
      // The case is found by its id, but the agreement is concluded for the customer in use, so
      // the two must be the same.
      requireValid(role.customer === customer);
      if (current.status === 'EXPIRED' || current.status === 'TERMINATED') return current.status;
      // Expired and terminated offers have returned their status by now. Any other that isn't
      // active is refused here, so a signed one can't be concluded twice.
      const agreement = requireAgreement(current);
      requireOneSignatory(customer);
      world.signatures.require(containerId, person, subjectOf(agreement));
      conclude(world, customer, agreement);
      // Set last, so that if the signature is refused or concluding fails, the offer stays active
      // and can be tried again.
      current.status = 'SIGNED';
      return current.status;
    },

    terminateCreditCardOffer: (_, { applicationId }, { person }) => {
      const { current } = findCase(person, applicationId);
      // Only an active offer can be declined. One that is signed or in manual processing keeps its
      // status, and the answer is false.
      if (current.status !== 'ACTIVE_OFFER') return false;
      current.status = 'TERMINATED';
      return true;
    },
  },
};
