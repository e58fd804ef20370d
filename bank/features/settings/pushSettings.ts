// What each person is told about a customer's money, and the notifications that bookings cause under them.
import type { Role } from '../../people/types.ts';
import type { PushNotificationLimitInput, Resolvers } from '../../schema.generated.ts';
import { accountsOf, requireRight } from '../../server/access.ts';
import type { Movement } from '../../server/ledger.ts';
import { amount, formatMoney, requireAmount } from '../../server/money.ts';
import { defineState } from '../../server/state.ts';
import type { World } from '../../server/world.ts';

type Rule = { isActive: boolean; minCents: number };

export const pushSettingsOf = defineState((_: Role) => ({
  /** The overall switch of the two money rules. */
  isActive: true,
  incoming: { isActive: true, minCents: 0 },
  outgoing: { isActive: false, minCents: 0 },
  notifiesUnconfirmed: true,
}));

const titles = {
  incoming: { et: 'Raha laekus', en: 'Money has arrived', ru: 'Поступили деньги' },
  outgoing: { et: 'Kontolt läks raha', en: 'Money has left your account', ru: 'Со счета списаны деньги' },
};

/** Whoever acts for others has to know whose money it is: anybody can give somebody a right, unasked. */
const othersTitles = (name: string) => ({
  incoming: {
    et: `Raha laekus kliendile ${name}`,
    en: `Money has arrived for ${name}`,
    ru: `Поступили деньги клиенту ${name}`,
  },
  outgoing: {
    et: `Raha läks välja kliendilt ${name}`,
    en: `Money has left the account of ${name}`,
    ru: `Со счета клиента ${name} списаны деньги`,
  },
});

/** Notifies everyone who may see the account and wants to know. Transfers between a customer's own accounts are not reported. */
export const notifyOfBooking = (world: World, { booking, account, customer }: Movement) => {
  if (!customer || world.ledger.isOwn(account, booking.counterparty.iban)) return;

  const direction = booking.cents > 0 && !booking.isReservation ? 'incoming' : 'outgoing';
  const cents = Math.abs(booking.cents);
  const wantsNotice = (role: Role) => {
    const { isActive, [direction]: rule } = pushSettingsOf(role);
    return accountsOf(role).includes(account) && isActive && rule.isActive && cents >= rule.minCents;
  };

  const money = `${direction === 'incoming' ? '+' : '-'}${formatMoney(cents, account.currency)}`;
  for (const person of world.people) {
    if (!person.roles.some(wantsNotice)) continue;
    const isOwn = customer.personalCode === person.personalCode;
    world.push.notify(person, {
      title: isOwn ? titles[direction] : othersTitles(customer.name)[direction],
      body: [booking.counterparty.name, money].filter(Boolean).join(', '),
      data: { personid: customer.number, iban: account.iban, currency: account.currency, page: 'home' },
    });
  }
};

const toLimit = ({ isActive, minCents }: Rule) => ({ isActive, minAmount: amount(minCents) });

const readRule = (input: PushNotificationLimitInput | null | undefined, current: Rule): Rule => ({
  isActive: input?.isActive ?? current.isActive,
  minCents: input?.minAmount ? requireAmount(input.minAmount) : current.minCents,
});

export const pushResolvers: Resolvers = {
  Query: {
    getPushNotificationSettings: (_, __, { role }) => {
      const { isActive, incoming, outgoing, notifiesUnconfirmed } = pushSettingsOf(role);
      return {
        isActive,
        incoming: toLimit(incoming),
        outgoing: toLimit(outgoing),
        unconfirmedPayments: { isActive: notifiesUnconfirmed },
      };
    },
  },
  Mutation: {
    setPushNotificationSettings: (_, { pushNotificationSettings: input }, { role }) => {
      requireRight(role, 'canViewAccounts');
      const settings = pushSettingsOf(role);
      Object.assign(settings, {
        isActive: input?.isActive ?? settings.isActive,
        incoming: readRule(input?.incoming, settings.incoming),
        outgoing: readRule(input?.outgoing, settings.outgoing),
        notifiesUnconfirmed: input?.unconfirmedPayments?.isActive ?? settings.notifiesUnconfirmed,
      });
      return true;
    },
    // Phones are addressed by the device id of their signed-in requests, so the token isn't stored.
    setPushNotificationToken: () => true,
  },
};
