import { timeZoneOffset } from '@/core/device/device';
import { isBankAddress } from '@/core/network/bankOrigins';

/** The headers of a page request. The token is sent only to the bank's own pages. */
export const pageHeaders = (address: string, token: string) =>
  isBankAddress(address)
    ? {
        Accept: 'application/json',
        authorization: `Bearer ${token}`,
        'Content-Type': 'application/json',
        timeZoneOffset,
      }
    : undefined;
