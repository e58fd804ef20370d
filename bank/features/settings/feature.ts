// Push settings, messages and contacts.

import type { Customer } from '../../people/types.ts';
import type { PushNotificationLimitInput } from '../../schema.generated.ts';
import type { Feature } from '../../server/feature.ts';
import { amount, requireCents } from '../../server/money.ts';
import { defineState } from '../../server/state.ts';

const managers = {
  COMPANY: {
    firstName: 'Helena',
    lastName: 'Raudsepp',
    phoneNumber: '+372 680 1044',
    email: 'helena.raudsepp@ruvopank.example',
  },
  PRIVATE_PERSON: { firstName: '', lastName: '', phoneNumber: '', email: '' },
};

const toLimit = (input?: PushNotificationLimitInput | null) => ({
  isActive: input?.isActive ?? false,
  minAmount: amount(requireCents(input?.minAmount?.value ?? 0)),
});

const settingsOf = defineState((_: Customer) => ({
  hasMessages: false,
  push: { isActive: false, incoming: toLimit(), outgoing: toLimit(), unconfirmedPayments: toLimit() },
}));

export const settings: Feature = {
  seed: ({ cast }) => {
    settingsOf(cast.kadri.customer).hasMessages = true;
  },

  resolvers: {
    Query: { getPushNotificationSettings: (_, __, { customer }) => settingsOf(customer).push },
    Mutation: {
      setPushNotificationSettings: (_, { pushNotificationSettings: input }, { customer }) => {
        const { push } = settingsOf(customer);
        settingsOf(customer).push = {
          isActive: input?.isActive ?? push.isActive,
          incoming: toLimit(input?.incoming ?? push.incoming),
          outgoing: toLimit(input?.outgoing ?? push.outgoing),
          unconfirmedPayments: toLimit(input?.unconfirmedPayments ?? push.unconfirmedPayments),
        };
        return true;
      },
      // A phone is known by its device id from the first signed-in request on; its token adds nothing here.
      setPushNotificationToken: () => true,
      deletePushNotificationToken: () => true,
    },
    Profile: {
      hasMessages: ({ customer }) => settingsOf(customer).hasMessages,
      customerManager: ({ customer }) => managers[customer.kind],
    },
  },
};
