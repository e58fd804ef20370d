// A person's rights may change elsewhere while they are at work: others end or lower them, a parent limits a child, or
// they do so themselves on another phone. Then the bank refuses what the application still offers.
import { finishFlow } from '@/banking/navigation/rootNavigation';
import { phoneTime } from '@/core/clock';
import { isLoggedInUser } from '@/core/store/selectors';
import { currentSession } from '@/core/store/session';
import { getState } from '@/core/store/store';
import { wait } from '@/core/wait';
import { t } from '@/i18n/i18n';
import type { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { pausePresses } from '@/ui/navigation/pressPause';
import { openWhenFree } from '@/ui/navigation/unasked';
import { isBankProfile, isCurrentCustomer } from './currentCustomer';
import { reloadProfile } from './customerData';
import { createLatestRequest } from './latestRequest';
import { loadProfileList } from './profileList';
import { getAgreements } from './profileQueries';

/** In milliseconds. A screen sends several requests at once: one look-up serves them all. */
const DELAY = 300;

const beginCheck = createLatestRequest();

/** Whether the bank still lists the customer as one whom the person acts for. Unknown counts as yes. */
const isListed = async (customerNumber: string) => {
  const { signal } = beginCheck();
  await wait(DELAY);
  const outcome = await getAgreements(signal);
  const profiles = outcome.ok && outcome.data.isWhole ? outcome.data.agreements[0]?.profiles : undefined;
  return profiles?.some((profile) => profile.customerNumber === customerNumber) ?? true;
};

/** The customer who is being looked up. */
let checked: string | undefined;

/** In milliseconds. What the screens load anew with the profile may be refused as well, for as long as they ask. */
const RELOAD_PAUSE = 60_000;

let lastReload: { session: AbortSignal; customerNumber: string; time: number } | undefined;

const readRights = async (
  customerNumber: string,
  { showErrorMessage }: ReturnType<typeof useErrorMessages>,
) => {
  const [session, time] = [currentSession(), phoneTime()];
  const isSame = lastReload?.session === session && lastReload.customerNumber === customerNumber;
  if (isSame && lastReload && time - lastReload.time < RELOAD_PAUSE) return;
  lastReload = { session, customerNumber, time };
  await reloadProfile(showErrorMessage);
};

/**
 * Call after a refusal. Leads the person back to their own profile if their right to the current one has ended, and
 * otherwise reads what is left of it.
 */
export const leaveEndedRight = async (errors: ReturnType<typeof useErrorMessages>) => {
  const state = getState();
  const { currentProfile } = state.profile;
  const { customerNumber, customerName } = currentProfile;
  if (!isBankProfile(currentProfile) || checked === customerNumber) return;
  checked = customerNumber;
  const isOver = !isLoggedInUser(state) && !(await isListed(customerNumber));
  if (!isOver) await readRights(customerNumber, errors);
  checked = undefined;
  if (!isOver) return;
  const leave = async () => {
    finishFlow();
    await loadProfileList(errors);
    if (isCurrentCustomer(customerNumber)) return;
    errors.showErrorMessage(t('profiles.rightEnded', { name: customerName }));
    pausePresses();
  };
  openWhenFree(() => isCurrentCustomer(customerNumber) && leave(), { leadsAway: true });
};
