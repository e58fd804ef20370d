/*
 * Starts the app, looks up a saver in the bank's records and opens its screen, for tests that need
 * both.
 */
import { saverOf } from '@bank/features/saver/savers';
import { navigate, openApp, see } from './app';

/** Opens the overview of the person's own saver, or of the profile's. */
export const openSaver = async (options: Parameters<typeof openApp>[0] = {}) => {
  const app = await openApp({ as: 'Maret', ...options });
  // Without a profile the first role matches; with one, the customer's name must equal it.
  const role = app.person.roles.find(({ customer }) => !options.profile || customer.name === options.profile);
  const saver = role && saverOf(role.customer);
  if (!saver) throw new Error(`${app.person.firstName} has no saver`);
  await navigate('DigitalSaverOverview', { agreementId: saver.id });
  await see(/^Agreement No/);
  return { ...app, saver };
};
