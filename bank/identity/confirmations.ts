// A signed-in person's fresh identifications, each of which reveals one secret of a card.

import type { Person } from '../people/types.ts';
import { createExpiring } from '../server/expiring.ts';
import { MINUTE } from '../server/values.ts';

export type Secret = 'PIN' | 'PAN';

type Confirmation = {
  /** The phone on which the secret may be shown. */
  deviceId: string;
  /** Without a name it serves the secret that is asked for next. */
  secret?: Secret;
  code: string;
  spentOn?: string;
};

type Use = Pick<Confirmation, 'deviceId'> & {
  secret: Secret;
  /** The same for a repeated request, which gets its secret again. */
  purpose: string;
  /** Whether the caller has proved that the confirmation is theirs, where that is asked for. */
  isProved?: (code: string) => boolean;
};

export const createConfirmations = (now: () => number) => {
  const confirmations = createExpiring<Confirmation>(now, 2 * MINUTE);

  return {
    /** Takes the place of the person's last one. */
    add: ({ personalCode }: Person, confirmation: Confirmation) =>
      confirmations.set(personalCode, confirmation),

    /** It has served for something else. */
    forget: ({ personalCode }: Person) => confirmations.delete(personalCode),

    /** Whether the person has just confirmed that they want to see the secret. */
    spend: ({ personalCode }: Person, { deviceId, secret, purpose, isProved = () => true }: Use) => {
      const confirmation = confirmations.get(personalCode);
      if (confirmation?.deviceId !== deviceId || (confirmation.secret ?? secret) !== secret) return false;
      if (confirmation.spentOn === undefined && isProved(confirmation.code)) confirmation.spentOn = purpose;
      return confirmation.spentOn === purpose;
    },
  };
};
