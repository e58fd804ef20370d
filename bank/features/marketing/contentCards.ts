// What the bank's marketing publishes in the application, each in the customer's language.

import type { Customer } from '../../people/types.ts';
import type { Routes } from '../../server/http.ts';
import type { Language, LocalizedText } from '../../server/language.ts';
import type { World } from '../../server/world.ts';

type Card = {
  id: string;
  type: 'Classic' | 'Captioned' | 'ImageOnly';
  extras: Record<string, string>;
  title?: LocalizedText;
  text: LocalizedText;
  button?: LocalizedText;
  url: string;
  picture: keyof typeof pictures;
  isFor: (customer: Customer) => boolean;
};

/** The customer-messaging service knows a customer by this name. */
export const messagingId = ({ number }: Customer) => `ruvo-${number}`;

const isPrivate = ({ kind }: Customer) => kind === 'PRIVATE_PERSON';

const cards: readonly Card[] = [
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
    isFor: (customer) => isPrivate(customer) && customer.accounts.length > 0,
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
    isFor: (customer) => isPrivate(customer) && customer.accounts.length > 0,
  },
  {
    id: 'new-card',
    type: 'Captioned',
    extras: { placing: 'dash', priority: '2' },
    title: { et: 'Virtuaalne kaart', en: 'A virtual card', ru: 'Виртуальная карта' },
    text: {
      et: 'Valmis kohe, kui selle tellid.',
      en: 'Ready as soon as you order it.',
      ru: 'Готова сразу после заказа.',
    },
    button: { et: 'Tellin kaardi', en: 'Order a card', ru: 'Заказать карту' },
    url: 'new-debit',
    picture: 'card',
    isFor: ({ accounts }) => accounts.length > 0,
  },
];

const pictures = {
  star: '<circle cx="60" cy="60" r="54" fill="#e5edf9"/><path d="m60 22 10 26 28 2-22 17 8 27-24-16-24 16 8-27-22-17 28-2z" fill="#f29f3b"/>',
  jar: '<circle cx="60" cy="60" r="54" fill="#e3df99"/><rect x="36" y="38" width="48" height="54" rx="12" fill="#fff"/><rect x="40" y="28" width="40" height="10" rx="4" fill="#004bc5"/><g fill="#f29f3b"><circle cx="50" cy="80" r="8"/><circle cx="69" cy="80" r="8"/><circle cx="60" cy="66" r="8"/></g>',
  card: '<circle cx="60" cy="60" r="54" fill="#ffb59a"/><g transform="rotate(-9 60 60)"><rect x="24" y="38" width="72" height="46" rx="7" fill="#004bc5"/><rect x="32" y="50" width="13" height="10" rx="2" fill="#e3df99"/><path d="M32 73h32" stroke="#fff" stroke-width="4" stroke-linecap="round"/></g>',
};

const isPicture = (name: string): name is keyof typeof pictures => Object.hasOwn(pictures, name);

const toContentCard = (card: Card, language: Language, origin: string) => ({
  id: card.id,
  type: card.type,
  isControl: false,
  extras: { channel: 'app', ...card.extras },
  pinned: false,
  dismissible: true,
  title: card.title?.[language] ?? '',
  cardDescription: card.text[language],
  image: `${origin}/demo/pictures/${card.picture}.svg`,
  url: card.url,
  openURLInWebView: false,
  domain: card.button?.[language] ?? '',
});

export const contentCardRoutes = ({ people }: World): Routes => ({
  'GET /demo/content-cards': ({ url }) => {
    const user = url.searchParams.get('user');
    for (const { roles, language } of people) {
      const customer = roles.find((role) => messagingId(role.customer) === user)?.customer;
      if (customer)
        return cards
          .filter(({ isFor }) => isFor(customer))
          .map((card) => toContentCard(card, language, url.origin));
    }
    return [];
  },

  'GET /demo/pictures/:file': (call) => {
    const name = call.param('file').replace(/\.svg$/, '');
    if (!isPicture(name)) return new Response(null, { status: 404 });
    const picture = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 120 120" width="240" height="240">${pictures[name]}</svg>`;
    return new Response(picture, {
      headers: { 'content-type': 'image/svg+xml', 'cache-control': 'public, max-age=86400' },
    });
  },
});
