/*
 * Fills a new world with messages for two of its customers and adds a bookkeeper who acts for a
 * list of companies. The messages go through `addMessage` into the same lists that the resolvers
 * read, so they have to be added oldest first. Their times count back from the world's clock,
 * which keeps their age the same whenever the world is created. The bookkeeper is a person of her
 * own, and each company becomes one more role of hers.
 */
import { withCheckDigit } from '../../identity/personalCode.ts';
import { addPerson } from '../../people/addPerson.ts';
import { account, company, MONTH } from '../../people/customers.ts';
import { accountant } from '../../people/roles.ts';
import { DAY } from '../../server/values.ts';
import type { World } from '../../server/world.ts';
import { addMessage } from './messages.ts';

/**
 * `now` is taken off the world and called on its own, so it has to work without `this`.
 */
export const seedMessages = ({ cast: { kadri, tiit }, now }: World) => {
  // Without `isUnread` a message is reported as read. Line breaks are plain here, while the bank's
  // longer texts below use `<br>`.
  addMessage(kadri.customer, {
    time: now() - 41 * DAY,
    author: 'CUSTOMER',
    subject: { et: 'Kaardiga maksmine Norras' },
    text: { et: 'Tere!\nKas pean enne reisi kaardi seadetes midagi muutma?\nKadri' },
  });
  // The text mixes tags with an address in bare angle brackets, which an HTML parser would take
  // for an unknown tag and not show. Whatever displays these messages has to cope with both.
  addMessage(kadri.customer, {
    time: now() - 40 * DAY,
    author: 'BANK',
    subject: {
      et: 'Kaardiga maksmine välismaal',
      en: 'Paying by card abroad',
      ru: 'Оплата картой за границей',
    },
    text: {
      et: 'Tere, Kadri!<br><br>Sinu kaart töötab välismaal ilma lisaseadeteta. Kui kaart kaob, blokeeri see kohe äpis ja helista siis <a href="tel:+372 680 1000">+372 680 1000</a>. Küsimuste korral kirjuta <info@ruvopank.example>.',
      en: 'Hello Kadri,<br><br>Your card works abroad without further settings. If you lose it, block it in the app at once, and then call <a href="tel:+372 680 1000">+372 680 1000</a>. If you have questions, write to <info@ruvopank.example>.',
      ru: 'Здравствуйте, Кадри!<br><br>Ваша карта работает за границей без дополнительных настроек. Если она пропадет, сразу заблокируйте ее в приложении, а затем позвоните по номеру <a href="tel:+372 680 1000">+372 680 1000</a>. Если есть вопросы, напишите на <info@ruvopank.example>.',
    },
  });
  // The only unread one of the three, so `hasMessages` is true for this customer until it is
  // marked as read. The `<` before the sum is plain text between real tags, and the no-break space
  // keeps the sum and its currency together.
  addMessage(kadri.customer, {
    time: now() - 2 * DAY,
    author: 'BANK',
    isUnread: true,
    subject: {
      et: 'Hinnakiri muutub soodsamaks',
      en: 'Our prices are going down',
      ru: 'Наши цены снижаются',
    },
    text: {
      et: 'Hea klient!<br><br>Järgmisest kuust on <b>tasuta</b>:<ul><li>välkmaksed</li><li>virtuaalkaardid</li><li>sularaha väljavõtmine poes (summa < 200,00\u00a0EUR)</li></ul><br><br>Küsimuste korral <a href="mailto:info@ruvopank.example">kirjuta meile</a>.',
      en: 'Dear customer,<br><br>From next month these are <b>free of charge</b>:<ul><li>instant payments</li><li>virtual cards</li><li>cash withdrawals in stores (amount < 200,00\u00a0EUR)</li></ul><br><br>If you have questions, <a href="mailto:info@ruvopank.example">write to us</a>.',
      ru: 'Уважаемый клиент!<br><br>Со следующего месяца <b>бесплатны</b>:<ul><li>мгновенные платежи</li><li>виртуальные карты</li><li>снятие наличных в магазине (сумма < 200,00\u00a0EUR)</li></ul><br><br>Если есть вопросы, <a href="mailto:info@ruvopank.example">напишите нам</a>.',
    },
  });

  // Only in Estonian, so the English and Russian fields of the reply are empty strings.
  addMessage(tiit.customer, {
    time: now() - 9 * DAY,
    author: 'BANK',
    isUnread: true,
    subject: { et: 'Konto arestimise teade' },
    text: { et: 'Kohtutäitur on Sinu kontol oleva summa arestinud. Üksikasjad leiad nõuete alt.' },
  });
  addMessage(tiit.customer, {
    time: now() - DAY,
    author: 'BANK',
    isUnread: true,
    subject: { et: 'Makse ebaõnnestus', en: 'A payment has failed', ru: 'Платеж не прошел' },
    text: {
      et: 'Kontol ei olnud makse tegemiseks piisavalt raha.',
      en: 'There was not enough money in the account to make the payment.',
      ru: 'На счете не хватило средств для платежа.',
    },
  });
};

/**
 * A company's place in this list decides its customer number and account, so a name put in the
 * middle shifts the numbers of those after it. The count is also spelled out in `about` below.
 */
const clients = [
  'Aiakunst OÜ',
  'Hõbekala OÜ',
  'Kadaka Pagar OÜ',
  'Kiviaed OÜ',
  'Metsamesi OÜ',
  'Põhjatuul AS',
  'Rattapaja OÜ',
  'Sinilill MTÜ',
  'Tuulemaa Talu OÜ',
  'Vana Veski OÜ',
  'Õunaaed OÜ',
];

/** A person with enough profiles for both pickers to offer a search. */
export const seedAccountant = (world: World) => {
  // The literal has ten digits of the personal code, and `withCheckDigit` completes it.
  const { person } = addPerson(world, {
    firstName: 'Maire',
    lastName: 'Saar',
    personalCode: withCheckDigit('4790312021'),
    number: '421001',
    about: 'keeps the books of eleven companies',
  });
  for (const [index, name] of clients.entries()) {
    // Runs from 421101 for the first name to 421111 for the last, clear of the bookkeeper's own
    // 421001. The account is derived from it too, such as 22421101, so both stay unique within the
    // list.
    const number = String(421_101 + index);
    const accounts = [account(`22${number}`, { openedAt: world.now() - 20 * MONTH, isDefault: true })];
    person.roles.push(accountant(company({ number, name, accounts })));
  }
};
