// Credit-card applications: a private one is decided by a rule, a company's by hand.

import type { Person } from '../../people/types.ts';
import type { InputApplicationFile, Resolvers } from '../../schema.generated.ts';
import { requireRight } from '../../server/access.ts';
import type { LocalizedText } from '../../server/language.ts';
import { centsOf } from '../../server/money.ts';
import { requireValid } from '../../server/refusals.ts';
import { requireAddress } from '../card_ordering/addresses.ts';
import { requireHolder } from '../card_ordering/holders.ts';
import {
  CAMPAIGN_CODE,
  type CaseStatus,
  COMPANY_RANGE,
  creditOf,
  holderOf,
  openCase,
  ownRole,
  PRIVATE_RANGE,
  requireLimit,
  requireTerms,
} from './cases.ts';
import { consentOf, consentState } from './taxConsent.ts';

/**
 * The id is the position in the list, counted from 1, so a row added anywhere but at the end
 * renumbers those after it. An office is a banking point if its name ends in 'pangapunkt', as the
 * one in Elva does; a company's cards can't be sent there.
 */
const offices = (
  [
    ['Tartu', 'Tartu kontor', 'Rüütli 12', 'Lõuna'],
    ['Tallinn', 'Peakontor', 'Narva mnt 4', 'Põhja'],
    ['Tallinn', 'Mustamäe kontor', 'Sõpruse pst 41', 'Põhja'],
    ['Pärnu', 'Pärnu kontor', 'Supeluse 7', 'Lääne'],
    ['Narva', 'Narva kontor', 'Jõe 3', 'Ida'],
    ['Elva', 'Elva pangapunkt', 'Kesk 9', 'Lõuna'],
  ] as const
).map(([city, officeName, street, branchName], index) => ({
  officeId: index + 1,
  city,
  officeName,
  street,
  branchName,
  isBankingPoint: officeName.endsWith('pangapunkt'),
}));

export const decisionNote =
  'A private credit-card application is decided by its monthly liabilities: under 1000 an offer, from 1000 manual processing, from 2000 a refusal, and exactly 9999 a system error. An offer saved with a limit over 4000 goes to manual processing, as every company application does.';

/**
 * In cents, like the thresholds in decide: 9999.00.
 */
const SYSTEM_ERROR = 999_900;

/**
 * The higher threshold is tested first. In cents, 99_999 gives an offer, 100_000 manual processing
 * and 200_000 a refusal.
 */
const decide = (monthlyLiabilities: number): CaseStatus => {
  if (monthlyLiabilities >= 200_000) return 'TERMINATED';
  return monthlyLiabilities >= 100_000 ? 'MANUAL_PROCESSING' : 'ACTIVE_OFFER';
};

/**
 * Statuses without an entry, such as INSERTED or ACTIVE_OFFER, have no message, and stateOf then
 * returns undefined for it.
 */
const messages: Partial<Record<string, LocalizedText>> = {
  MANUAL_PROCESSING: {
    et: 'Aitäh! Vaatame taotluse üle ja vastame kolme tööpäeva jooksul.',
    en: 'Thank you! We will review your application and reply within three working days.',
    ru: 'Спасибо! Мы рассмотрим заявку и ответим в течение трех рабочих дней.',
  },
  TERMINATED: {
    et: 'Kahjuks ei saa me sulle praegu krediitkaarti pakkuda.',
    en: 'Unfortunately we cannot offer you a credit card at the moment.',
    ru: 'К сожалению, сейчас мы не можем предложить Вам кредитную карту.',
  },
  BO_ERROR: {
    et: 'Taotlust ei õnnestunud menetleda. Proovi hiljem uuesti.',
    en: 'The application could not be processed. Please try again later.',
    ru: 'Не удалось обработать заявку. Попробуйте позже.',
  },
};

/**
 * Reads the case of the person's own customer, whichever customer is active in the session.
 * Without a case the status is NOT_FOUND and the id undefined.
 */
const stateOf = (person: Person) => {
  const { id, status = 'NOT_FOUND' } = creditOf(ownRole(person).customer).current ?? {};
  return { applicationId: id, caseStatus: status, message: messages[status]?.[person.language] };
};

/**
 * The input is put in upper case and the constant isn't, so CAMPAIGN_CODE has to stay in capitals.
 * No code at all counts as not valid.
 */
const isCampaignCode = (code?: string | null) => code?.toUpperCase() === CAMPAIGN_CODE;

/**
 * The characters that a file of each type must begin with. An ASiC-E container is a ZIP archive,
 * hence 'PK'. A type that isn't listed here is refused.
 */
const fileSignatures: Partial<Record<string, string>> = { PDF: '%PDF', ASICE: 'PK' };
const MAX_FILES_SIZE = 1_048_576;
/**
 * Counts the main user too, so at most four can be added.
 */
const MAX_CARD_USERS = 5;

/**
 * Decodes the attachments and refuses the whole list if one of them doesn't fit, so no partial set
 * is stored.
 */
const requireFiles = (attachments: InputApplicationFile[]) => {
  const files = attachments.map(({ fileName, contentBase64, contentType }) => {
    const bytes = Buffer.from(contentBase64 ?? '', 'base64');
    const signature = fileSignatures[contentType ?? ''];
    // Latin-1 turns each byte into one character, so this compares the raw first bytes. A file
    // without content decodes to no bytes and fails here.
    requireValid(signature && bytes.toString('latin1', 0, signature.length) === signature);
    return { name: fileName ?? '', type: contentType ?? '', bytes };
  });
  // The limit holds for all files together, after decoding. The Base64 text that carries them is
  // about a third longer.
  requireValid(files.reduce((total, { bytes }) => total + bytes.length, 0) <= MAX_FILES_SIZE);
  return files;
};

export const applicationResolvers: Resolvers = {
  Query: {
    isCreditCardCampaignCodeValid: (_, { campaignCode }) => isCampaignCode(campaignCode),
    getBankOffices: () => offices,
    validateXRoadConsent: (_, __, { world, person }) => consentState(world, person),
    getCreditCardApplicationStatus: (_, __, { person }) => stateOf(person),
  },

  Mutation: {
    updateCustomerAddress: (_, { postalAddress }, { role, customer }) => {
      requireRight(role, 'clientData');
      customer.address = requireAddress(postalAddress);
      return true;
    },

    // The application concerns the signed-in person's own customer, so the right is checked on
    // that role and not on the one active in the session. Everything is validated before openCase,
    // so a refused form leaves no case behind.
    insertCreditCardApplication: (_, { creditCardApplication: form }, { world, person }) => {
      const role = ownRole(person);
      requireRight(role, 'loanAgreement');
      requireValid(form?.personalCode === person.personalCode && form.email && form.phoneNumber);
      requireValid(form.isProcessEmtaData && form.riaConsentReference);
      // The form has to name the very consent that is held for this person; another person's
      // reference doesn't pass.
      requireValid(form.riaConsentReference === consentOf(person).reference);
      const total = (type: string) => centsOf(form.obligations?.find((entry) => entry.type === type)?.amount);
      const liabilities = total('TOTAL_OBLIGATIONS');
      // Both totals must be given as readable amounts, and comparing with undefined lets a total
      // of 0 through. Only the liabilities take part in the decision.
      requireValid(liabilities !== undefined && total('TOTAL_CREDIT_LIMITS') !== undefined);
      const terms = requireTerms(requireLimit(form.appliedCredit, PRIVATE_RANGE), form);
      // Answers without opening a case, so the customer can apply again straight away.
      if (liabilities === SYSTEM_ERROR)
        return { caseStatus: 'BO_ERROR', message: messages.BO_ERROR?.[person.language] };

      // The decision is already made here but stays in its own field. The answer below therefore
      // says INSERTED, and advanceCase puts the decision into effect once its time has come.
      openCase(role.customer, world.now(), {
        status: 'INSERTED',
        decision: decide(liabilities),
        range: PRIVATE_RANGE,
        terms,
        users: [holderOf(person)],
        hasCampaign: isCampaignCode(form.campaignCode),
      });
      return stateOf(person);
    },

    insertLegalEntityCreditCardApplication: (
      _,
      { legalEntityCreditCardApplication: form },
      { world, person },
    ) => {
      // The company is looked up by its registry code among the person's own roles, so a code of a
      // company that the person doesn't represent finds no role and is refused.
      const role = person.roles.find(
        ({ customer }) => customer.kind === 'COMPANY' && customer.registryCode === form?.companyRegCode,
      );
      requireValid(role && form?.contactPersonName && form.contactEmail && form.contactPhoneNumber);
      requireRight(role, 'loanAgreement');
      // The liabilities may be left empty, but if there is a value it has to be a readable amount.
      requireValid(!form.totalLiabilities?.value || centsOf(form.totalLiabilities) !== undefined);

      // The main card user goes first, because conclude gives the main card to the first one.
      const listed = [
        { name: form.cardUserName, personalCode: form.cardUserIdentityCode },
        ...(form.addedCardUsers ?? []),
      ];
      // The stated number has to agree with the list: with two added users it must be 2, while the
      // list holds three.
      requireValid(form.numberOfAdditionalUsers === listed.length - 1 && listed.length <= MAX_CARD_USERS);
      const users = listed.map(({ name, personalCode }) => requireHolder(world, name, personalCode));

      const isVirtual = form.cardType === 'Virtuaalkaart';
      // Undefined for a banking point, an unknown name or delivery by post. For a plastic card,
      // only the last of these passes the check below.
      const office = offices.find(
        (other) => !other.isBankingPoint && other.officeName === form.cardDeliveryType,
      );
      if (isVirtual) requireValid(form.cardDeliveryType === '');
      else requireValid(form.cardType === 'Plastikkaart' && (office || form.cardDeliveryType === 'Postiga'));

      const limit = requireLimit(form.limit, COMPANY_RANGE);
      // There is no decision, so time alone doesn't move this case on: it waits until a person
      // approves it. The requested limit becomes the top of the range, so for 2000.00 the range is
      // 500.00 to 2000.00. The files are checked while the argument is being built, before the
      // case is stored.
      openCase(role.customer, world.now(), {
        status: 'MANUAL_PROCESSING',
        range: { min: COMPANY_RANGE.min, max: limit },
        terms: { limit, repaymentMethod: 'FULL_REPAYMENT', monthlyPayment: 0, isVirtual },
        users,
        office: office?.officeName,
        files: requireFiles(form.attachments ?? []),
      });
      return true;
    },
  },
};
