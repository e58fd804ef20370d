// The pages on which a customer reviews their data, or becomes a customer.

import { isAdult } from '../../identity/personalCode.ts';
import { account } from '../../people/customers.ts';
import { owner } from '../../people/roles.ts';
import type { Customer } from '../../people/types.ts';
import { requireRight } from '../../server/access.ts';
import { LocalizedError } from '../../server/language.ts';
import { html } from '../../server/pages/html.ts';
import type { HandoverPage, Visit } from '../../server/pages/internetBank.ts';
import { requireValid } from '../../server/refusals.ts';
import { DAY } from '../../server/values.ts';

/**
 * Leap days aren't counted, so a date some years ahead may fall a day or so early.
 */
const YEAR = 365 * DAY;

/**
 * The order must match that of the values in showContacts, which pairs them by position.
 */
const contactLabels = {
  et: ['Nimi', 'E-post', 'Telefon', 'Aadress'],
  en: ['Name', 'E-mail', 'Telephone', 'Address'],
  ru: ['Имя', 'Э-почта', 'Телефон', 'Адрес'],
};

/**
 * Shows the data only to a role that may read them, and only on the page for the customer's kind.
 * A company on the page for private persons is refused.
 */
const showContacts = ({ role, customer, language }: Visit, kind: Customer['kind']) => {
  requireRight(role, 'clientData', 'READ');
  requireValid(customer.kind === kind);
  const { name, email, phoneNumber, address } = customer;
  // Name, e-mail, telephone, address: the same order as the labels.
  const values = [name, email, phoneNumber, `${address.place}, ${address.postalCode} ${address.location}`];
  // A missing value leaves an empty cell, so the row and its label remain.
  const rows = contactLabels[language].map(
    (label, index) => html`<dt>${label}</dt><dd>${values[index] ?? ''}</dd>`,
  );
  return html`<section><dl>${rows}</dl></section>`;
};

/** A company's data have a page of their own. */
export const clientDataOf = (kind: Customer['kind']): HandoverPage => ({
  title: { et: 'Kliendiandmed', en: 'Client data', ru: 'Данные клиента' },
  text: {
    et: 'Vaata, kas andmed on õiged.',
    en: 'Please check that these data are correct.',
    ru: 'Пожалуйста, проверьте, верны ли данные.',
  },
  button: { et: 'Andmed on õiged', en: 'The data are correct', ru: 'Данные верны' },
  // The kind is fixed when the page is created, while the visit comes with each request.
  content: (visit) => showContacts(visit, kind),
  submit: ({ world, role, customer }) => {
    // Submitting checks the right itself and doesn't rely on the page having been shown before.
    requireRight(role, 'clientData');
    const now = world.now();
    // Replaces all three dates at once. Confirming on day 0 means being asked again from day 730,
    // with day 760 as the last date.
    customer.clientData = { reviewedAt: now, askFrom: now + 2 * YEAR, dueAt: now + 2 * YEAR + 30 * DAY };
  },
});

const mayNotOpen = {
  et: 'Siin saad konto avada endale, kui oled vähemalt 18-aastane.',
  en: 'Here you can open an account for yourself if you are at least 18 years old.',
  ru: 'Здесь Вы можете открыть счет себе, если Вам исполнилось 18 лет.',
};

export const onboarding: HandoverPage = {
  title: { et: 'Tule kliendiks', en: 'Become a client', ru: 'Станьте клиентом' },
  text: {
    et: 'Avame sulle arvelduskonto. See on tasuta.',
    en: 'We will open a current account for you. It is free of charge.',
    ru: 'Мы откроем Вам расчетный счет. Это бесплатно.',
  },
  button: { et: 'Avan konto', en: 'Open an account', ru: 'Открыть счет' },
  // Turns a loyalty-only customer into a full one. The steps rely on their order: the number is
  // changed before it is copied to the person.
  submit: ({ world, person, customer }) => {
    // Compares personal codes, because the visitor may be acting for a child or a company, and
    // this page opens accounts only for oneself.
    const isOwn = customer.personalCode === person.personalCode;
    if (!isOwn || !isAdult(person.personalCode, world.now())) throw new LocalizedError(mayNotOpen);
    // Submitting again, or with an account already open, ends quietly here, so no second account
    // is opened and the role isn't replaced.
    if (customer.accounts.length > 0) return;
    customer.isLoyaltyOnly = false;
    // Only a number that starts with VL changes: VL1234 becomes 41234. Others stay the same.
    customer.number = customer.number.replace(/^VL/, '4');
    person.customerNumber = customer.number;
    person.defaultCustomer = customer.number;
    // The old role for this customer is dropped and an owner's role put first. Keeping both would
    // list the customer twice among the profiles.
    person.roles = [owner(customer), ...person.roles.filter((role) => role.customer !== customer)];
    // The account number comes from the username, with its first character replaced by 1: 412001
    // would give 112001.
    customer.accounts.push(
      account(`1${person.username.slice(1)}`, { openedAt: world.now(), isDefault: true }),
    );
  },
};
