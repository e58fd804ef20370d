/*
 * Reads the signed-in person's agreements with getAgreements and puts them into the store. A full
 * load also stores the pending requests and the bank's time, remembers the person's name and picks
 * the current profile, while a refresh replaces just the list and the age. The two have separate
 * latest-request handles, so a newer call aborts an older one of its own kind, and a sign-out
 * aborts both. After a wait, the abort signal is checked before anything goes into the store.
 */
import { phoneTime, setBankTime } from '@/core/clock';
import { changeConfiguration, getConfiguration } from '@/core/configuration/configurationRecord';
import { parseDateFromModel } from '@/core/dates';
import type { AuthenticationMethods } from '@/core/enumerations';
import { Events, emit } from '@/core/events';
import { directBank } from '@/core/graphql/bank';
import type { BankError } from '@/core/graphql/request';
import { decodeClaims, getPersonalCodeCountryFromAccessToken } from '@/core/network/tokens';
import {
  loadProfiles,
  selectProfile,
  setAge,
  setAgreementRequestFailed,
  setAgreementsLoading,
  setAuthenticatedName,
  setIsUnderage,
  setOvContract,
  setPendingBioAuthentications,
  setPendingBioPayments,
  setPendingMastercardPayments,
  setServerTime,
  setShouldSkipAgreementsLoading,
} from '@/core/store/profile';
import type { Agreement, Profile } from '@/core/store/profileRecords';
import { dispatch, getState } from '@/core/store/store';
import { hasSignedInAs, rememberPerson } from '@/features/auth/signIn/outcome';
import { endSignInIdentification } from '@/features/signing/pendingCardPayments';
import { isCurrentCustomer } from './currentCustomer';
import { createLatestRequest } from './latestRequest';
import { getAgreements, getProfile } from './profileQueries';
import { type AppProfile, preferredOf } from './profileRecords';

interface Services {
  showErrorMessage: (message?: string) => void;
  showTechnicalError: () => void;
}

type Errors = BankError['graphQLErrors'];

/** The loyalty back end is optional: its errors are not shown. */
const concernsLoyaltyCard = (errors: Errors = []) => errors.some(({ path }) => path?.includes('VARNEL'));

/**
 * Card payments are stored even when there are none, which clears an earlier list. An empty
 * biometric list leaves the stored one as it is. Two biometric payments and one authentication
 * emit three events, payments first.
 */
const storePendingRequests = ({
  pendingMastercardPayments,
  pendingBiometricPayments,
  pendingBiometricAuthentications,
}: AppProfile) => {
  dispatch(setPendingMastercardPayments(pendingMastercardPayments));
  if (pendingMastercardPayments.length === 0) endSignInIdentification();
  if (pendingBiometricPayments.length > 0) dispatch(setPendingBioPayments(pendingBiometricPayments));
  if (pendingBiometricAuthentications.length > 0)
    dispatch(setPendingBioAuthentications(pendingBiometricAuthentications));
  for (const request of [...pendingBiometricPayments, ...pendingBiometricAuthentications])
    emit(Events.START_BIO_AUTHENTICATION, JSON.stringify(request));
};

const methods: Partial<Record<string, AuthenticationMethods>> = { SMART_ID: 'sid', MOBILE_ID: 'mid' };

/** The last person may be another, of a session that this phone or browser has had besides this one. */
const rememberName = ({ firstName, lastName, authenticatedUserCode: personalCode }: Agreement) => {
  const name = `${firstName} ${lastName}`;
  dispatch(setAuthenticatedName(name));
  const { lastPerson } = getConfiguration();
  if (!lastPerson) return;
  // For the same person the stored method and country stay, and just the code and name are
  // renewed. Otherwise the whole record is built anew from the access token.
  if (lastPerson.personalCode === personalCode || hasSignedInAs(lastPerson.personalCode)) {
    changeConfiguration({ lastPerson: { ...lastPerson, personalCode, name } });
    return;
  }
  const { accessToken } = getState().tokens;
  // A claim of MOBILE_ID gives 'mid'. A missing or unlisted claim gives 'sid'.
  const authenticationMethod = methods[decodeClaims(accessToken).signingMethod ?? ''] ?? 'sid';
  const personalCodeCountry = getPersonalCodeCountryFromAccessToken(accessToken);
  rememberPerson({ authenticationMethod, personalCode, personalCodeCountry, name });
};

/** Falls back to the first profile, loaded in full, when the default one has no accounts and no loyalty card. */
const findFirstProfile = async (
  { profiles }: Agreement,
  preferred: Profile,
  { showErrorMessage }: Services,
  signal: AbortSignal,
) => {
  const [first] = profiles;
  // The contract is read from the store, so loadProfileList has to dispatch setOvContract before
  // it calls this.
  const hasSomething = preferred.accounts.length > 0 || getState().profile.ovContract.hasContract;
  if (!first || hasSomething || preferred.isFakeVarnelProfile) return preferred;
  const outcome = await getProfile(directBank, first.customerNumber, { signal });
  if (outcome.ok) return { ...outcome.data, customerName: first.customerName };
  // A dropped request stays silent. After any failure the preferred profile is still returned, so
  // there is one to select.
  if (outcome.error.kind !== 'dropped') showErrorMessage(outcome.error.message);
  return preferred;
};

const storeAge = ({ isUnderage, age }: AppProfile) => {
  dispatch(setIsUnderage(isUnderage));
  dispatch(setAge(age));
};

const beginRefresh = createLatestRequest();

/** Reads anew for whom the person may act, which others decide. The current customer stays. */
export const refreshProfileList = async () => {
  const { signal } = beginRefresh();
  const outcome = await getAgreements(signal);
  // A list that isn't whole may lack customers whom the person still acts for, so the stored one
  // is kept then, as it is after a failure or an empty answer.
  if (!outcome.ok || signal.aborted || !outcome.data.isWhole || outcome.data.agreements.length === 0) return;
  storeAge(outcome.data);
  dispatch(loadProfiles(outcome.data.agreements));
};

const beginList = createLatestRequest();

/** Loads the list and makes the person's preferred profile the current one, unless the user has just picked another. */
export const loadProfileList = async (services: Services) => {
  const { signal } = beginList();
  // Noted before the first wait. If the user moves from customer A to B meanwhile, the check
  // before selectProfile fails and B stays.
  const { customerNumber } = getState().profile.currentProfile;
  dispatch(setShouldSkipAgreementsLoading(false));

  // Taken before the request goes out, because by the time of the answer the phone's clock has
  // moved on.
  const askedAt = phoneTime();
  const outcome = await getAgreements(signal);
  // An aborted load leaves the loading flags alone: a newer load sets them when it ends.
  if (signal.aborted) return;
  const response = outcome.ok ? outcome.data : undefined;
  const agreement = response?.agreements[0];
  if (response && agreement) {
    storeAge(response);
    dispatch(setServerTime(response.serverTime));
    setBankTime(parseDateFromModel(response.serverTime).getTime(), askedAt);
    if (response.ovContract.hasContract) dispatch(setOvContract(response.ovContract));
    dispatch(loadProfiles(response.agreements));
    storePendingRequests(response);
    rememberName(agreement);
    if (response.errors && !concernsLoyaltyCard(response.errors)) services.showTechnicalError();
  } else dispatch(setAgreementRequestFailed(true));

  // Without an agreement there is no preferred profile and nothing is selected, but the flags
  // below are still set, so loading ends.
  const preferred = preferredOf(agreement?.profiles);
  const profile = agreement && preferred && (await findFirstProfile(agreement, preferred, services, signal));
  if (signal.aborted) return;
  if (profile && isCurrentCustomer(customerNumber)) dispatch(selectProfile(profile));
  dispatch(setAgreementsLoading(false));
  dispatch(setShouldSkipAgreementsLoading(true));
};
