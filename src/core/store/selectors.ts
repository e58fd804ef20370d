// Selector hooks, one per value.

import { memoizeLast } from '@/core/memoizeLast';
import { decodeClaims } from '@/core/network/tokens';
import type { SignChannel } from '@/core/signChannel';
import { type BankAccount, isCompany, isSameAccount, type PendingMastercardPayment } from './profileRecords';
import { dispatch, type RootState, useSelector } from './store';

/**
 * Hands out the store's own dispatch, the same function on every render, so it is harmless in
 * dependency lists and causes no render itself.
 */
export const useDispatch = () => dispatch;

/**
 * Only the first agreement is ever read. The result is undefined while the list is empty, which is
 * why callers use optional chaining.
 */
export const firstAgreement = ({ profile }: RootState) => profile.agreements[0];

/**
 * Undefined without an agreement, or when none of its profiles carries the person's code.
 * Otherwise it returns the stored object itself, so useSelector sees the same reference until that
 * profile is replaced.
 */
const ownProfile = (state: RootState) => {
  const agreement = firstAgreement(state);
  return agreement?.profiles.find(({ personalCode }) => personalCode === agreement.authenticatedUserCode);
};

export const isLoggedInUser = (state: RootState) => {
  const { personalCode } = state.profile.currentProfile;
  // The first test keeps a blank code from counting as the person's own, even if the agreement's
  // code were blank too.
  return personalCode !== '' && personalCode === firstAgreement(state)?.authenticatedUserCode;
};

/**
 * Filtering builds a new array on each call, and useSelector compares results by reference.
 * Without the memoized result, every dispatch would re-render the components that read this list.
 */
const accountsInEuros = memoizeLast((accounts: BankAccount[]) =>
  accounts.filter(({ currency }) => currency === 'EUR'),
);

/**
 * Sorts a copy because sort works in place and would otherwise reorder the array in the store.
 * Subtracting a from b puts the later validTo first: 12:05 comes before 12:00. It is memoized so
 * that an unchanged list yields the same array.
 */
const latestFirst = memoizeLast((payments: PendingMastercardPayment[]) =>
  [...payments].sort((a, b) => Date.parse(b.validTo) - Date.parse(a.validTo)),
);

export const useProfileSelector = () => useSelector(({ profile }) => profile.currentProfile);
export const useIsCompany = () => useSelector(({ profile }) => isCompany(profile.currentProfile));
export const useProfileLoadedSelector = () => useSelector(({ profile }) => profile.profileLoaded);
export const useProfileLoading = () => useSelector(({ profile }) => profile.profileLoading);
export const useAgreementsLoadingSelector = () => useSelector(({ profile }) => profile.agreementsLoading);
export const useAgreementRequestFailed = () => useSelector(({ profile }) => profile.agreementRequestFailed);
export const useAgreementSelector = () => useSelector(firstAgreement);
/**
 * Falls back to an empty string, so callers get text even before an agreement has loaded.
 */
export const useUsernameSelector = () => useSelector((state) => firstAgreement(state)?.username ?? '');
/** The signed-in person's personal code, whichever profile is selected. */
export const usePersonalCodeSelector = () =>
  useSelector((state) => firstAgreement(state)?.authenticatedUserCode ?? '');
/** The signed-in person's own profile. */
export const useAuthenticatedUserProfileSelector = () => useSelector(ownProfile);
/** Whether the selected profile is the signed-in person's own, not a represented customer's. */
export const useIsLoggedInUser = () => useSelector(isLoggedInUser);
export const useAuthenticatedNameSelector = () => useSelector(({ profile }) => profile.authenticatedName);
export const useCustomerNumberSelector = () =>
  useSelector(({ profile }) => profile.currentProfile.customerNumber);
export const useProfileOptionsSelector = () => useSelector(({ profile }) => profile.currentProfile.options);
export const usePermissionsSelector = () => useSelector(({ profile }) => profile.currentProfile.rights);
export const useAccountsSelector = () => useSelector(({ profile }) => profile.currentProfile.accounts);
export const useAccountsEurSelector = () =>
  useSelector(({ profile }) => accountsInEuros(profile.currentProfile.accounts));
/**
 * Number and currency are both needed, since one number can occur once for each currency. The
 * result is undefined when the selected profile has no such account, for example after a switch to
 * another customer.
 */
export const useTheAccountSelector = (accountNumber: string, currency: string) =>
  useSelector(({ profile }) =>
    profile.currentProfile.accounts.find((account) => isSameAccount(account, { accountNumber, currency })),
  );
/**
 * Null when the selected profile has no accounts, so check it before reading a field.
 */
export const useCurrentAccountsSelector = () => useSelector(({ profile }) => profile.currentAccount);
export const useServerTime = () => useSelector(({ profile }) => profile.serverTime);
export const useOvContractSelector = () => useSelector(({ profile }) => profile.ovContract);
export const useOvBonusPointsSelector = () => useSelector(({ profile }) => profile.ovBonusPoints);
export const usePendingMastercardPayments = () =>
  useSelector(({ profile }) => latestFirst(profile.pendingMastercardPayments));

/**
 * Returns the whole slice, so a reader re-renders when any of its fields changes. Prefer a
 * narrower selector for a component that needs one field.
 */
export const useAuthenticationStateSelector = () => useSelector(({ authentication }) => authentication);
export const useAuthenticationTokenSelector = () => useSelector(({ tokens }) => tokens);

export const useCardsSelector = () => useSelector(({ cards }) => cards.allCards);
export const useCardsLoadingSelector = () => useSelector(({ cards }) => cards.loading);
export const useCardBlockingActive = () => useSelector(({ cards }) => cards.cardBlockingActive);
/**
 * Reduces the list to a yes or no, so going from one failed kind to two does not re-render the
 * reader; going from none to one does.
 */
export const useCardsRequestFailedSelector = () => useSelector(({ cards }) => cards.failedKinds.length > 0);
export const useCCOfferSelector = () => useSelector(({ ccOffer }) => ccOffer);

export const useNamePaymentMatchesSelector = () => useSelector(({ namePayment }) => namePayment.matches);
export const usePushNotificationSettingsSelector = () =>
  useSelector(({ settings }) => settings.notificationSettings);
export const useBiometricHardwareSelector = () => useSelector(({ settings }) => settings.biometricHardware);
export const useBioTypeSelector = () => useSelector(({ bio }) => bio);

export const useContentCards = () => useSelector(({ misc }) => misc.contentCards);
export const useBiometricToggleLoading = () => useSelector(({ misc }) => misc.biometricToggleLoading);
export const useBiometricCheckLoading = () => useSelector(({ misc }) => misc.biometricCheckLoading);
export const useIsPushNotificationTokenSent = () => useSelector(({ misc }) => misc.setPushNotificationToken);

/**
 * BIO is the fallback and not a match of its own: an undefined method, or any text other than
 * SMART_ID and MOBILE_ID, ends up there. A new method therefore needs its own case here.
 */
const channelOf = (method: string | undefined): SignChannel => {
  if (method === 'SMART_ID') return 'SMARTID';
  return method === 'MOBILE_ID' ? 'MOBILEID' : 'BIO';
};

/** The method used to sign in. */
export const useAuthenticationMethodSelector = () =>
  useSelector(({ tokens }) => channelOf(decodeClaims(tokens.accessToken).authenticationMethod));

/** The method used to sign. */
export const useSigningMethodSelector = () =>
  useSelector(({ tokens }) => channelOf(decodeClaims(tokens.accessToken).signingMethod));
