import { timeZoneOffset } from '@/core/device/device';
import { isBankAddress } from '@/core/network/bankOrigins';

/** What the request for a page carries. The token is for the bank's own pages, whoever asks for others. */
export const pageHeaders = (address: string, token: string) =>
  isBankAddress(address)
    ? {
        Accept: 'application/json',
        authorization: `Bearer ${token}`,
        'Content-Type': 'application/json',
        timeZoneOffset,
      }
    : undefined;
