import { navigate, openApp, press, see, until } from '@tests/app';
import { expect, test } from 'vitest';
import { getState } from '@/core/store/store';

const isSent = () => getState().misc.setPushNotificationToken;

test.for(['refused', 'false'])(
  'a push token whose registration ended as %s is sent again on the next visit',
  async (ending) => {
    const { bank } = await openApp({
      prepare: ({ bank }) => {
        if (ending === 'refused') bank.refuse('setPushNotificationToken');
        else bank.answer('setPushNotificationToken', { setPushNotificationToken: false });
      },
    });
    await until(() => expect(bank.sent('setPushNotificationToken')).not.toHaveLength(0));
    await navigate('AccountDetails');
    await see('Account settings');
    expect(isSent()).toBe(false);

    bank.restore();
    await press('Back');

    await until(() => expect(isSent()).toBe(true));
  },
);
