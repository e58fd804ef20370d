// After a sign-in: turns off biometrics that somebody else may have enabled on this phone, and warns when the
// Smart-ID or Mobile-ID certificate behind the biometric key expires.

import type { LastPerson } from '@/core/configuration/configuration';
import { changePerson, getConfiguration } from '@/core/configuration/configurationRecord';
import { formatDate } from '@/core/dates';
import { isInitialStartup } from '@/core/device/deviceState';
import { AuthenticationMethods } from '@/core/enumerations';
import { isTokenExpired } from '@/core/network/tokens';
import { getState } from '@/core/store/store';
import { checkIfBiometricKeysExistOnDatabase } from '@/features/auth/biometrics/keys/deviceBiometrics';
import { invalidateAttestation } from '@/features/auth/biometrics/keys/keyAttestation';
import { t } from '@/i18n/i18n';
import type { ModalOperations } from '@/ui/modal/ModalProvider';
import { openWhenFree } from '@/ui/navigation/unasked';
import { TextContent } from '@/ui/text/TextContent';

/**
 * A missing previous code counts as a different person, so the first user of a phone is covered
 * too. After a biometric sign-in the codes aren't compared, as the key itself identifies its
 * owner.
 */
const isSomebodyElse = (person: LastPerson | undefined) =>
  person !== undefined &&
  person.authenticationMethod !== AuthenticationMethods.bio &&
  person.personalCode !== person.previouslyAuthenticatedPersonId;

type Modals = Pick<ModalOperations, 'showDialog'>;

/**
 * The keys are the values of the two methods that warnOfExpiry lets through, so it can look up the
 * texts by the method itself.
 */
const identities = { sid: 'authentication.smart_id', mid: 'authentication.mobile_id' } as const;

const warnOfExpiry = (
  { showDialog }: Modals,
  method: AuthenticationMethods | undefined,
  isExpired: boolean,
  expiryDate: string,
) => {
  // An unknown or other method has no texts here, so it gets no warning.
  if (method !== AuthenticationMethods.sID && method !== AuthenticationMethods.mID) return;
  const identity = identities[method];
  const title = isExpired
    ? t(`${identity}.certExpiredTitle`)
    : t(`${identity}.certExpiresSoonTitle`, { expiryDate });
  const text = t(`${identity}.certExpiryDetails`);
  openWhenFree(() => showDialog(() => <TextContent text={text} />, { title, status: 'failure' }));
};

/**
 * Takes the access token before the first wait, so both requests to the bank use the same one. The
 * reset comes before the expiry check, which then has nothing to do for a key that was just turned
 * off.
 */
export const isInitialStart = async (authenticatedUserCode: string, modals: Modals) => {
  const { accessToken = '', exp } = getState().tokens;
  const isFirst = await isInitialStartup(authenticatedUserCode);
  if (!isTokenExpired(exp) && (isFirst || isSomebodyElse(getConfiguration().lastPerson))) {
    // Written before the bank is asked, so a key registered during the request keeps its
    // bioEnabled. Storing the current code as the previous one makes isSomebodyElse false at the
    // next start.
    changePerson(authenticatedUserCode, ({ personalCode }) => ({
      bioEnabled: false,
      previouslyAuthenticatedPersonId: personalCode,
    }));
    await invalidateAttestation(accessToken);
  }

  // Read anew, as the reset above or a registration during the wait may have changed it.
  const { lastPerson } = getConfiguration();
  if (!lastPerson?.bioEnabled) return;
  const key = await checkIfBiometricKeysExistOnDatabase(accessToken, getState().profile.serverTime);
  const isExpiring = key.documentNumberExpired || key.documentNumberExpiresSoon;
  if (!isExpiring || !key.expiryDate) return;
  // A certificate that has expired gets the title without a date, one that expires soon the title
  // that names the day.
  warnOfExpiry(modals, lastPerson.bioSignedMethod, key.documentNumberExpired, formatDate(key.expiryDate));
};
