// What the bank's marketing has published, in the three languages.

import { isAdult } from '../../identity/personalCode.ts';
import type { Customer } from '../../people/types.ts';
import type { Language, LocalizedText } from '../../server/language.ts';
import type { Picture } from './pictures.ts';

/**
 * Lists the content cards and says whom each one is for. A card is plain data but for its
 * functions: isFor chooses by customer and time, and url may build a link from the sites of the
 * request. The card route filters this list, keeps its order and takes the texts in the reader's
 * language. Dismissals are stored under a card's id, so ids must be unique, and changing one
 * brings a dismissed card back.
 */
export type Sites = { internetBank: string; outside: string; language: Language };

/**
 * A card may leave out the texts it has no use for: "store-week" has only a title, and
 * "winter-greeting" only a text.
 */
export type PublishedCard = {
  id: string;
  type: 'Classic' | 'Captioned' | 'ImageOnly';
  /**
   * Spread after the channel that toContentCard sets, so a "channel" given here would replace it.
   */
  extras: Record<string, string>;
  title?: LocalizedText;
  text?: LocalizedText;
  button?: LocalizedText;
  /**
   * A function is for links that depend on the language or on the address of a server. Other links
   * are fixed text.
   */
  url: string | ((sites: Sites) => string);
  /**
   * Leaving it out counts as false.
   */
  inWebView?: boolean;
  picture: Picture;
  /**
   * Asked at each request for the cards, so a card can come or go as the customer's accounts or
   * age change.
   */
  isFor: (customer: Customer, now: number) => boolean;
};

const hasAccounts = ({ accounts }: Customer) => accounts.length > 0;
/**
 * A private person without an account gets none of the cards that use this test.
 */
const isPrivateClient = (customer: Customer) => customer.kind === 'PRIVATE_PERSON' && hasAccounts(customer);
/**
 * The kind is checked first, so the personal code is read for private persons only.
 */
const isAdultClient = (customer: Customer, now: number) =>
  isPrivateClient(customer) && isAdult(customer.personalCode, now);

/**
 * Packs the event into the link itself: JSON, then UTF-16LE bytes, then base64url. A reader has to
 * undo the steps in reverse order. UTF-16LE spends two bytes on each of these characters, so "{"
 * becomes 7B 00, and reading the bytes as UTF-8 would leave a zero after every letter.
 */
const actionLink = (event: string) => {
  const action = JSON.stringify({ type: 'logCustomEvent', args: [event] });
  return `brazeActions://v1/${Buffer.from(action, 'utf16le').toString('base64url')}`;
};

/**
 * The cards are served in this order, less those that don't fit the customer or were dismissed.
 */
export const publishedCards: readonly PublishedCard[] = [
  {
    id: 'winter-greeting',
    type: 'Classic',
    extras: { celebrations: 'winter', placing: 'dash' },
    text: {
      et: 'Rahulikku talveaega! Hoia end soojas.',
      en: 'Have a peaceful winter! Stay warm.',
      ru: 'Спокойной зимы! Берегите тепло.',
    },
    url: '',
    picture: 'star',
    // Not for the first person, whose home should show her transactions.
    isFor: (customer) => isPrivateClient(customer) && customer.accounts.length < 3,
  },
  {
    id: 'savings-goal',
    type: 'Classic',
    extras: { placing: 'dash', priority: '1' },
    title: { et: 'Pane raha kõrvale', en: 'Put money aside', ru: 'Откладывайте деньги' },
    text: {
      et: 'Vali eesmärk, Coinvale kogub märkamatult.',
      en: 'Choose a goal and save without noticing.',
      ru: 'Выберите цель и копите незаметно.',
    },
    button: { et: 'Vaata lähemalt', en: 'Take a look', ru: 'Подробнее' },
    url: 'digital-saver',
    picture: 'jar',
    isFor: isPrivateClient,
  },
  {
    id: 'new-card',
    type: 'Captioned',
    extras: { placing: 'dash', priority: '2' },
    title: { et: 'Virtuaalkaart', en: 'A virtual card', ru: 'Виртуальная карта' },
    text: {
      et: 'Valmis kohe, kui selle tellid.',
      en: 'Ready as soon as you order it.',
      ru: 'Готова сразу после заказа.',
    },
    button: { et: 'Tellin kaardi', en: 'Order a card', ru: 'Заказать карту' },
    url: 'new-debit',
    picture: 'card',
    isFor: hasAccounts,
  },
  {
    id: 'income',
    type: 'Classic',
    extras: { placing: 'dash', restriction: 'LoggedInUser' },
    title: { et: 'Too palk Ruvosse', en: 'Bring your salary to Ruvo', ru: 'Получайте зарплату в Ruvo' },
    text: {
      et: 'Avalduse tööandjale saadame meie.',
      en: 'We send the application to your employer for you.',
      ru: 'Заявление работодателю отправим мы.',
    },
    button: { et: 'Suunan sissetuleku', en: 'Redirect my income', ru: 'Направить доход' },
    url: 'income-overtake',
    picture: 'wallet',
    isFor: isPrivateClient,
  },
  {
    id: 'savings-guide',
    type: 'Classic',
    extras: { placing: 'deposits' },
    title: { et: 'Kui suur peaks olema varu?', en: 'How much is enough?', ru: 'Какой запас нужен?' },
    text: {
      et: 'Viis sammu meelerahufondini.',
      en: 'Five steps to a rainy-day fund.',
      ru: 'Пять шагов к финансовой подушке.',
    },
    button: { et: 'Loen juhendit', en: 'Read the guide', ru: 'Читать советы' },
    url: ({ outside, language }) => `${outside}/site/${language}/saving`,
    inWebView: true,
    picture: 'jar',
    isFor: isPrivateClient,
  },
  {
    id: 'home-loan',
    type: 'Classic',
    extras: { placing: 'loans' },
    title: { et: 'Unistad oma kodust?', en: 'Dreaming of a home?', ru: 'Мечтаете о своем доме?' },
    text: {
      et: 'Vaata internetipangas, kui palju saad laenata.',
      en: 'See in the internet bank how much you could borrow.',
      ru: 'Узнайте в интернет-банке, сколько можно занять.',
    },
    button: { et: 'Arvutan', en: 'Work it out', ru: 'Рассчитать' },
    // The internet bank's address is built from the origin of the request, and the language goes
    // along as a parameter.
    url: ({ internetBank, language }) => `${internetBank}/homeloan?lang=${language}`,
    inWebView: true,
    picture: 'house',
    isFor: isAdultClient,
  },
  {
    id: 'newsletter',
    type: 'Classic',
    extras: { placing: 'messages' },
    title: { et: 'Rahatarkus kord kuus', en: 'Money tips once a month', ru: 'Советы раз в месяц' },
    text: {
      et: 'Anna teada, kui soovid neid saada.',
      en: 'Tell us if you would like to get them.',
      ru: 'Сообщите, если хотите их получать.',
    },
    button: { et: 'Olen huvitatud', en: 'I am interested', ru: 'Мне интересно' },
    url: actionLink('newsletter_interest'),
    picture: 'letter',
    isFor: hasAccounts,
  },
  {
    id: 'store-week',
    type: 'ImageOnly',
    extras: { placing: 'offers' },
    title: {
      et: 'Ruvo poodide soodusnädal',
      en: 'Discount week in Ruvo stores',
      ru: 'Неделя скидок в магазинах Ruvo',
    },
    // Leads to the "stores" article, so the same tie to pages.ts holds here.
    url: ({ outside, language }) => `${outside}/site/${language}/stores`,
    picture: 'sale',
    isFor: isPrivateClient,
  },
];
