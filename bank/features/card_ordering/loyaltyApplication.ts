// The application for the loyalty card: the internet bank's page, the contract and its signing.
import { isAdult } from '../../identity/personalCode.ts';
import { account } from '../../people/customers.ts';
import type { Person } from '../../people/types.ts';
import type { Resolvers } from '../../schema.generated.ts';
import type { Context } from '../../server/context.ts';
import { LocalizedError, type LocalizedText } from '../../server/language.ts';
import { formatMoney } from '../../server/money.ts';
import { html } from '../../server/pages/html.ts';
import type { HandoverPage, Visit } from '../../server/pages/internetBank.ts';
import { createPdf } from '../../server/pdf.ts';
import { defineState } from '../../server/state.ts';
import { displayDate, type JsonRecord, textOf } from '../../server/values.ts';
import { asSelf } from '../cards/cardAccess.ts';
import { issueCard } from '../cards/cards.ts';

/**
 * In cents, so it prints as 500,00. The page's text states the same sum in words of its own, in
 * three languages, and has to be changed along with it.
 */
const CREDIT_LIMIT = 50_000;
/**
 * Given both when signing starts and when the signature is redeemed, so that the two calls name
 * the same contract.
 */
const SUBJECT = 'loyalty card contract';

/**
 * There is no signing until signOVCard starts one. A later start replaces it, and the status query
 * then follows the newest session and container.
 */
type Application = { isApproved: boolean; signing?: { sessionCode: string; containerId: string } };

/**
 * The approval isn't cleared when the contract is concluded. What marks a concluded contract is
 * person.loyaltyId, which is why awaitsSignature looks at both.
 */
const applicationOf = defineState((_: Person): Application => ({ isApproved: false }));

/** Whether the person's application has been approved, and the contract is still to be signed. */
export const awaitsSignature = (person: Person) => !person.loyaltyId && applicationOf(person).isApproved;

/**
 * The keys are the values of the page's select and come back to the application as msg, so they
 * can't be renamed freely. Only previewApplication counts as approval; verdictFor also gives
 * noRights by itself, whatever was chosen.
 */
const outcomes: Record<string, LocalizedText> = {
  previewApplication: {
    et: 'Taotlus kiidetakse heaks',
    en: 'The application is approved',
    ru: 'Заявка одобрена',
  },
  riaRejected: {
    et: 'Taotlus ei vasta tingimustele',
    en: 'The conditions are not met',
    ru: 'Условия не выполнены',
  },
  noRights: { et: 'Taotlejal puudub õigus', en: 'The applicant may not apply', ru: 'У заявителя нет права' },
  riaError: { et: 'Register ei vasta', en: 'The register does not respond', ru: 'Регистр не отвечает' },
};
const decision = {
  et: 'Näidispanga otsus',
  en: 'The demonstration bank’s decision',
  ru: 'Решение демонстрационного банка',
};

/** Nobody may have two contracts, and a minor none. */
const verdictFor = ({ world, person }: Visit, fields: JsonRecord) =>
  person.loyaltyId || !isAdult(person.personalCode, world.now()) ? 'noRights' : textOf(fields, 'outcome');

/**
 * The page shows the possible outcomes, submit stores whether the chosen one is an approval, and
 * message reports the verdict. Nothing is signed or issued here: that is left to the resolvers
 * below.
 */
export const loyaltyApplicationPage: HandoverPage = {
  title: {
    et: 'Orvandi Plussi taotlus',
    en: 'Orvandi Pluss application',
    ru: 'Заявка на Orvandi Pluss',
  },
  text: {
    et: 'Kliendikaart krediidilimiidiga 500,00\u00a0EUR.',
    en: 'A loyalty card with a credit limit of 500,00\u00a0EUR.',
    ru: 'Карта клиента с кредитным лимитом 500,00\u00a0EUR.',
  },
  button: { et: 'Esita taotlus', en: 'Submit the application', ru: 'Подать заявку' },
  content: ({ language }) => {
    const options = Object.entries(outcomes).map(
      ([name, title]) => html`<option value="${name}">${title[language]}</option>`,
    );
    return html`<label>${decision[language]}<br><select name="outcome">${options}</select></label>`;
  },
  submit: (visit, fields) => {
    // Each submission overwrites the last verdict: an approval followed by riaRejected leaves
    // isApproved false. So does submitting again with a loyaltyId, since the verdict is then
    // noRights.
    applicationOf(visit.person).isApproved = verdictFor(visit, fields) === 'previewApplication';
  },
  // The verdict is worked out again from the same visit and fields. That agrees with submit, which
  // changes nothing that verdictFor reads.
  message: (visit: Visit, fields: JsonRecord) => ({
    done: 'ovapplDone',
    status: 'OK',
    data: { msg: verdictFor(visit, fields) },
  }),
};

const noApplication = {
  et: 'Sul ei ole heakskiidetud taotlust.',
  en: 'You have no approved application.',
  ru: 'У Вас нет одобренной заявки.',
};

/**
 * Throws the same error for a missing approval and for a code that isn't the person's own, null
 * and undefined included. It returns the stored record and not a summary, because signOVCard
 * writes the signing into it.
 */
const requireApplication = (person: Person, personalCode: string | null | undefined) => {
  const application = applicationOf(person);
  if (!application.isApproved || personalCode !== person.personalCode)
    throw new LocalizedError(noApplication);
  return application;
};

/**
 * Every language must keep the six labels in the same order, as contractPdf pairs them with values
 * by position. The first of the fees is a heading and the others are price labels. The literal
 * types of "as const" let each term be split into a heading and a text.
 */
const contractTexts = {
  et: {
    title: 'Orvandi Plussi leping',
    labels: ['Klient', 'Isikukood', 'Kuupäev', 'Krediidilimiit', 'Intress aastas', 'Tagasimakse päev'],
    terms: [
      [
        '1. Lepingu sisu',
        'Pank annab kliendile Orvandi Plussi kaardi ja lubab sellega kasutada krediiti kuni krediidilimiidini.',
      ],
      [
        '2. Tagasimaksed',
        'Klient maksab kasutatud krediidi tagasi iga kuu lepingus nimetatud päeval. 10. kuupäevaks tagastatud summalt intressi ei arvestata.',
      ],
      [
        '3. Boonusraha',
        'Ruvo poodides tehtud ostudelt koguneb boonusraha, millega saab maksta järgmiste ostude eest.',
      ],
      [
        '4. Kaardi hoidmine',
        'Klient hoiab kaarti ja PIN-koodi hoolikalt ning teatab kaardi kadumisest pangale viivitamata.',
      ],
      ['5. Taganemine', 'Kliendil on õigus lepingust 14 päeva jooksul põhjust nimetamata taganeda.'],
    ],
    fees: ['Lisa. Hinnakiri', 'Kuutasu', 'Lisakaart'],
  },
  en: {
    title: 'Orvandi Pluss agreement',
    labels: ['Customer', 'Personal code', 'Date', 'Credit limit', 'Interest a year', 'Repayment day'],
    terms: [
      [
        '1. Subject',
        'The bank gives the customer an Orvandi Pluss card, with which the customer may use credit up to the credit limit.',
      ],
      [
        '2. Repayments',
        'The customer repays the credit used each month on the day named in the agreement. No interest is charged on what is repaid by the 10th.',
      ],
      [
        '3. Bonus money',
        'Purchases in Ruvo stores earn bonus money, which can be used to pay for the next ones.',
      ],
      [
        '4. Keeping the card',
        'The customer keeps the card and its PIN safe, and tells the bank without delay when the card is lost.',
      ],
      [
        '5. Withdrawal',
        'The customer may withdraw from the agreement within 14 days without giving a reason.',
      ],
    ],
    fees: ['Annex. Price list', 'Monthly fee', 'Additional card'],
  },
  ru: {
    title: 'Договор Orvandi Pluss',
    labels: ['Клиент', 'Личный код', 'Дата', 'Кредитный лимит', 'Процентная ставка в год', 'День погашения'],
    terms: [
      [
        '1. Предмет договора',
        'Банк выдает клиенту карту Orvandi Pluss и позволяет использовать с ней кредит в пределах кредитного лимита.',
      ],
      [
        '2. Погашение кредита',
        'Клиент погашает использованный кредит каждый месяц в день, указанный в договоре. На сумму, погашенную до 10-го числа включительно, проценты не начисляются.',
      ],
      [
        '3. Бонусные деньги',
        'За покупки в магазинах Ruvo начисляются бонусные деньги, которыми можно оплатить следующие покупки.',
      ],
      [
        '4. Хранение карты',
        'Клиент бережно хранит карту и PIN-код и незамедлительно сообщает банку о потере карты.',
      ],
      [
        '5. Отказ от договора',
        'Клиент вправе отказаться от договора в течение 14 дней без указания причины.',
      ],
    ],
    fees: ['Приложение. Прейскурант', 'Месячная плата', 'Дополнительная карта'],
  },
} as const;

const contractPdf = (person: Person, now: number) => {
  const { title, labels, terms, fees } = contractTexts[person.language];
  // Index 3 is the credit limit both here and in the labels. A label added without its value would
  // be printed with an empty one.
  const values = [
    `${person.firstName} ${person.lastName}`,
    person.personalCode,
    displayDate(now),
    formatMoney(CREDIT_LIMIT),
    '19,90%',
    '15',
  ];
  // In English, priceList becomes "Annex. Price list", and the two prices left are "Monthly fee"
  // and "Additional card", each printed as zero.
  const [priceList, ...prices] = fees;
  return createPdf({
    title,
    blocks: [
      ...labels.map((label, index) => ({ label, value: values[index] ?? '' })),
      ...terms.flatMap(([heading, text]) => [{ heading }, { text }]),
      'pageBreak',
      { heading: priceList },
      ...prices.map((label) => ({ label, value: formatMoney(0) })),
    ],
  });
};

const concludeContract = (context: Context) => {
  const { world, person } = context;
  // The role is looked up before anything changes: asSelf throws for a person without a role of
  // their own, and then no loyaltyId is set and no card issued.
  const { customer } = asSelf(context).role;
  // The username 12345678 gives the account 80345678 and, below, the loyaltyId 7745678. The
  // overdraft is the card's credit limit, from which maximumLimitsOf derives its monthly ranges.
  const line = account(`80${person.username.slice(-6)}`, { openedAt: world.now(), overdraft: CREDIT_LIMIT });
  person.loyaltyId = `77${person.username.slice(-5)}`;
  // The contract has just been signed, so the card needs no signature of its own. It starts as
  // waiting for activation because permissionsOf doesn't let an OV card be activated while it is
  // still on its way.
  issueCard(world, customer, {
    kind: 'OV',
    credit: world.ledger.open(customer, line),
    isSigned: true,
    state: 'CARD_WAITING_ACTIVATION',
  });
};

export const loyaltyApplicationResolvers: Resolvers = {
  Query: {
    downloadOVContractPDF: async (_, __, { world, person }) => {
      // The person's own code is passed, so the approval is all that is tested here.
      requireApplication(person, person.personalCode);
      const pdf = await contractPdf(person, world.now());
      return { name: 'leping.pdf', contentBase64: pdf.toString('base64'), contentType: 'application/pdf' };
    },

    /** The contract is concluded as soon as its signature is complete. */
    getOVSignStatus: (_, { personalCode }, context) => {
      const { world, person } = context;
      const { signing } = requireApplication(person, personalCode);
      // A concluded contract is answered before redeem is reached, so asking again issues no
      // second card.
      if (person.loyaltyId) return { status: 'OK', message: 'SIGNING_COMPLETED' };
      const message = world.signatures.status(signing?.sessionCode ?? '', person);
      // The message was read before this step, so the poll that concludes the contract still
      // returns the session's status. The next one is answered from loyaltyId.
      if (world.signatures.redeem(signing?.containerId, person, SUBJECT)) concludeContract(context);
      return { status: 'OK', message };
    },
  },

  Mutation: {
    signOVCard: (_, { personalCode }, { world, person }) => {
      // Without an approval this throws before a signing session is started.
      const application = requireApplication(person, personalCode);
      const started = world.signatures.start(person, SUBJECT);
      application.signing = started;
      return started;
    },
  },
};
