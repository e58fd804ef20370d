// Pensaro, the pension partner: the handover to it, and its page.
import { authenticate } from '../../identity/caller.ts';
import { makeIban, withReferenceDigit } from '../../people/iban.ts';
import type { Person } from '../../people/types.ts';
import { addDays } from '../../server/days.ts';
import { createExpiring } from '../../server/expiring.ts';
import type { Routes } from '../../server/http.ts';
import { isLanguage, type Language } from '../../server/language.ts';
import { html, messageButton, sitePage } from '../../server/pages/html.ts';
import { defineState } from '../../server/state.ts';
import { isoDate, MINUTE, secretText } from '../../server/values.ts';
import type { World } from '../../server/world.ts';

/** The bank's address names it by an internal id, which the application replaces with the partner's. */
const INTERNAL_PROVIDER = 'nzwvuukntgbd2';
/**
 * The page accepts this value alone. An address that still carries the internal id gets the
 * expired page, even with a valid token.
 */
const PROVIDER = 'BMGL_QYWD';

/**
 * `satisfies` makes a missing language a compile error and still keeps the exact keys, so
 * `texts[language].second` stays typed.
 */
const texts = {
  et: {
    expired: 'See link on aegunud.',
    second: 'Too oma II sammas Pensarosse',
    secondText: 'sinu andmed on avaldusel juba täidetud.',
    apply: 'Esitan avalduse',
    third: 'Alusta kogumist III sambas',
    thirdText: 'vali, kuidas soovid sissemakseid teha.',
    once: 'Teen ühekordse makse',
    regularly: 'Sõlmin püsikorralduse',
    existing: 'Sinu püsikorraldusi Pensionikeskusele:',
  },
  en: {
    expired: 'This link has expired.',
    second: 'Move your II pillar to Pensaro',
    secondText: 'your data are already filled in on the application.',
    apply: 'Submit the application',
    third: 'Start saving in the III pillar',
    thirdText: 'choose how you would like to pay in.',
    once: 'Make a one-off payment',
    regularly: 'Set up a standing order',
    existing: 'Your standing orders to the pension registrar:',
  },
  ru: {
    expired: 'Срок действия ссылки истек.',
    second: 'Переведите II ступень в Pensaro',
    secondText: 'Ваши данные уже внесены в заявление.',
    apply: 'Подать заявление',
    third: 'Начните копить в III ступени',
    thirdText: 'выберите, как Вы хотите делать взносы.',
    once: 'Сделать разовый платеж',
    regularly: 'Оформить постоянное поручение',
    existing: 'Ваших постоянных поручений пенсионному центру:',
  },
} satisfies Record<Language, object>;

/**
 * The store that joins the two routes: the first puts a person and a language under a token, and
 * the second takes them out within five minutes. It belongs to one world and runs on that world's
 * clock.
 */
const handoversOf = defineState((world: World) =>
  createExpiring<{ person: Person; language: Language }>(world.now, 5 * MINUTE),
);

const page = sitePage('Pensaro');

/**
 * The first half of the handover, called by a signed-in person. It must run before the page opens,
 * because the page learns who is visiting from the stored entry alone.
 */
export const handoverRoutes = (world: World): Routes => ({
  'GET /ib/secure/rest/handover-token/v2/PENSARO': (call) => {
    const { person } = authenticate(world, call);
    const [token, language] = [secretText(), call.header('language') ?? ''];
    // A language that isn't one of the bank's own falls back to Estonian, so the later lookup in
    // `texts` finds an entry.
    handoversOf(world).set(token, { person, language: isLanguage(language) ? language : 'et' });
    // The address is the body of the answer, not a redirect, so the caller can still change the
    // provider in it. It carries the token but neither the name nor the personal code.
    return new Response(
      `${world.outsideOrigin}/pensaro?provider=${INTERNAL_PROVIDER}&handoverToken=${token}`,
    );
  },
});

/**
 * The second half of the handover. Nobody signs in here: the token stands for the person, and
 * without a stored entry nothing personal is shown.
 */
export const partnerRoutes = (world: World): Routes => ({
  'GET /pensaro': ({ url: { searchParams: query } }) => {
    const visit = handoversOf(world).take(query.get('handoverToken') ?? '');
    // An unknown token and a wrong provider get the same answer. It is in English because the
    // language is stored with the handover, which may not be there.
    if (!visit || query.get('provider') !== PROVIDER)
      return page('en', texts.en.expired, html`<h1>${texts.en.expired}</h1>`, 403);

    const { person, language } = visit;
    const text = texts[language];
    const button = (label: string, message: object) =>
      html`<form class="wide">${messageButton(label, message)}</form>`;
    // Only this exact procedure opens the second pillar page. A missing or different value leads
    // on to the third pillar.
    if (query.get('procedure') === 'partner-2nd-pillar-flow') {
      const content = html`<h1>${text.second}</h1><p>${person.firstName}, ${text.secondText}</p>
${button(text.apply, { type: 'done' })}`;
      return page(language, text.second, content);
    }

    // Both buttons below send the same payment details. The reference is 99, the last seven digits
    // of the personal code and a check digit: an ending of 1234567 gives 991234567 and then the
    // digit. The first payment date is a week from the world's today.
    const data = {
      recipientName: 'AS Pensionikeskus',
      accountNumber: makeIban('91', 20_050_300),
      currency: 'EUR',
      description: 'III samba sissemakse',
      reference: withReferenceDigit(`99${person.personalCode.slice(-7)}`),
      firstPaymentDate: addDays(isoDate(world.now()), 7),
    };
    // The count is text from the address. A missing or empty one leaves the line out, but "0" is a
    // non-empty string and would be shown.
    const count = query.get('recurringPaymentCount');
    const content = html`<h1>${text.third}</h1><p>${person.firstName}, ${text.thirdText}</p>
${count ? html`<p class="soft">${text.existing} ${count}</p>` : ''}
${button(text.once, { type: 'newPayment', data })}${button(text.regularly, { type: 'newRecurringPayment', data })}`;
    return page(language, text.third, content);
  },
});
