// Push settings, messages and account managers.
import type { Customer } from '../../people/types.ts';
import { firstAccountOf, hasAccount } from '../../server/access.ts';
import type { Feature } from '../../server/feature.ts';
import { defineState } from '../../server/state.ts';
import { managerPhotoRoutes } from './managerPhotos.ts';
import { addMessage, messageResolvers } from './messages.ts';
import { pushResolvers } from './pushSettings.ts';
import { seedAccountant, seedMessages } from './seed.ts';

/**
 * Blank strings instead of null, so that `customerManager` resolves to an object with the same
 * four fields for every customer. Whatever the seed doesn't fill in, such as the phone number
 * below, stays blank.
 */
const noManager = { firstName: '', lastName: '', phoneNumber: '', email: '' };
const companyManager = {
  firstName: 'Helena',
  lastName: 'Raudsepp',
  phoneNumber: '680 1044',
  email: 'helena.raudsepp@ruvopank.example',
};

/**
 * The spread makes a separate object for each customer's state. `seed` writes into one of them
 * with `Object.assign`; without the copy it would change `noManager` itself, and with it the
 * manager of other customers who aren't companies.
 */
const managerOf = defineState(({ kind }: Customer) => ({
  ...(kind === 'COMPANY' ? companyManager : noManager),
}));

export const settings: Feature = {
  seed: (world) => {
    seedMessages(world);
    seedAccountant(world);
    // A private customer's manager, without a photo or a direct line.
    Object.assign(managerOf(world.cast.rein.customer), {
      firstName: 'Jüri',
      lastName: 'Pärn',
      email: 'juri.parn@ruvopank.example',
    });
  },

  resolvers: [
    pushResolvers,
    messageResolvers,
    { Profile: { customerManager: ({ customer }) => managerOf(customer) } },
  ],

  routes: managerPhotoRoutes,

  events: {
    'bank-message': {
      label: 'gets a message from the bank',
      isFor: hasAccount,
      // The message goes to the customer behind the person's first account, so `isFor` asks for an
      // account. It is kept per customer: others who act for that customer and may view accounts
      // get it too. Being unread and from the bank, it turns the profile's `hasMessages` true.
      run: ({ world, person }) => {
        addMessage(firstAccountOf(person).customer, {
          time: world.now(),
          author: 'BANK',
          isUnread: true,
          subject: { et: 'Täname pöördumise eest', en: 'Thank you for writing', ru: 'Спасибо за обращение' },
          text: {
            et: 'Sinu küsimus on lahendatud. Kui midagi jäi selgusetuks, vasta sellele teatele.',
            en: 'Your request has been dealt with. If anything is still unclear, reply to this message.',
            ru: 'Ваш вопрос решен. Если что-то осталось неясным, ответьте на это сообщение.',
          },
        });
        return `${person.firstName} has an unread message.`;
      },
    },
  },

  notes: ['Money that arrives or leaves is notified as each person has set it under Notifications.'],
};
