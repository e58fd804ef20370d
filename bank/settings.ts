// What people want to be told by push message.
import type { Answers } from './graphql.ts';
import type { PushSettings } from './people/types.ts';

type NewSettings = { pushNotificationSettings?: PushSettings | null };

export const settings: Answers = {
  forPerson: {
    // A phone is known by its id from the first signed-in request on; its token adds nothing here.
    setPushNotificationToken: () => true,
    deletePushNotificationToken: () => true,
  },
  forCustomer: {
    getPushNotificationSettings: (_: unknown, { customer }) => customer.pushSettings,
    setPushNotificationSettings: ({ pushNotificationSettings }: NewSettings, { customer }) => {
      if (pushNotificationSettings)
        customer.pushSettings = { ...customer.pushSettings, ...pushNotificationSettings };
      return true;
    },
  },
};
