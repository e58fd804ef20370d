// Is under age.

import { DAY } from '../server/values.ts';
import { appendBooking } from './bookings.ts';
import { account, addresses, individual, MONTH, person } from './customers.ts';
import { makeIban } from './iban.ts';
import { owner } from './roles.ts';

/**
 * Builds a young customer with one account and 51 weeks of pocket money and small card purchases.
 * The loop needs no random generator, as the amounts follow from the week number, and the role is
 * narrowed by hand when the person is made.
 */
export const createOskar = (now: number) => {
  const pocketMoney = account('10066204', { name: 'Taskuraha', openedAt: now - 14 * MONTH, isDefault: true });
  // Counts down so that bookings are appended in order of time, from 352 days ago to yesterday.
  for (let week = 50; week >= 0; week--) {
    appendBooking(pocketMoney, {
      time: now - (week * 7 + 2) * DAY,
      cents: 1500,
      operationClass: 'INHOUSEPAYMENTCLASSID',
      counterparty: { name: 'Kersti Mägi', iban: makeIban('90', 10066100) },
      description: 'Taskuraha',
    });
    // Spending cycles through 280, 470, 660, 850 and 1040 cents, always below the 1500 received a
    // day earlier, so the balance keeps growing.
    appendBooking(pocketMoney, {
      time: now - (week * 7 + 1) * DAY,
      cents: -(280 + (week % 5) * 190),
      operationClass: 'CARDPAYMENTCLASSID',
      description: 'Jäätisekohvik Pingviin, Viljandi',
      card: {
        number: '9042001000003305',
        subType: 'CARDPAYMENT_SUBTYPE_PMNT',
        terminal: 'Jäätisekohvik Pingviin, Viljandi',
      },
    });
  }
  const oskar = individual({
    number: '366204',
    firstName: 'Oskar',
    lastName: 'Mägi',
    personalCode: '51203062641',
    email: '',
    phoneNumber: '+37255501003',
    address: addresses.viljandi,
    accounts: [pocketMoney],
  });
  // The overrides replace the owner's full rights one by one; those not named, such as ordering
  // payments or debit cards, stay as owner grants them.
  return {
    person: person(oskar, {
      roles: [
        owner(oskar, {
          clientData: 'READ',
          loanAgreement: 'NO_PERMISSION',
          canAddNewCreditCard: false,
          canAddAdditionalCreditCard: false,
        }),
      ],
      about: 'is under age',
    }),
    customer: oskar,
    accounts: { pocketMoney },
  };
};
