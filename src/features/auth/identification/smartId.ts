/*
 * Identifies the user with Smart-ID through the shared remote flow, which needs no phone number
 * here. The country is fixed to EE, and waiting requires a successful start.
 */
import { SMART_ID_LOGIN } from '@/core/network/endpoints';
import type { Purpose } from './purpose';
import { createRemoteIdentification } from './remoteIdentification';

/**
 * Separate from Mobile-ID's instance, so cancelling one leaves the other running.
 */
const smartId = createRemoteIdentification({
  signInAddress: SMART_ID_LOGIN,
  timeoutKey: 'authentication.smart_id.timeout',
});

export const initiateSmartIdAuthentication = (
  personalId: string,
  requestId: string,
  language: string,
  purpose: Purpose,
) =>
  smartId.initiate({
    requestId,
    language,
    purpose,
    details: { personalId, personalIdCountryCode: 'EE', authenticationMethod: 'SMART_ID' },
  });

export const waitSmartIdAuthenticationResult = smartId.wait;
export const cancelSmartIdAuthentication = smartId.cancel;
