/*
 * Identifies the user with Mobile-ID by passing the person and phone number to the shared remote
 * flow. Start first, then wait for the result.
 */
import { MOBILE_ID_LOGIN } from '@/core/network/endpoints';
import type { Purpose } from './purpose';
import { createRemoteIdentification } from './remoteIdentification';

/**
 * One instance for the module: starting, waiting and cancelling share its current identification.
 */
const mobileId = createRemoteIdentification({
  signInAddress: MOBILE_ID_LOGIN,
  timeoutKey: 'authentication.mobile_id.timeout',
});

export const initiateMobileIdAuthentication = (
  personalId: string,
  phoneNumber: string,
  requestId: string,
  language: string,
  purpose: Purpose,
) =>
  mobileId.initiate({
    requestId,
    language,
    purpose,
    details: { personalId, phoneNumber, confirmation: false, authenticationMethod: 'MOBILE_ID' },
  });

export const waitMobileIdAuthenticationResult = mobileId.wait;
export const cancelMobileIdAuthentication = mobileId.cancel;
