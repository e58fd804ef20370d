// A signed-in person's fresh identifications, each of which reveals one secret of a card.

import type { Person } from '../people/types.ts';
import { createExpiring } from '../server/expiring.ts';
import { MINUTE } from '../server/values.ts';

export type Secret = 'PIN' | 'PAN';

type Confirmation = {
  /** Without a name it serves the secret that is asked for next. */
  secret?: Secret;
  code: string;
  spentOn?: string;
};

type Use = {
  secret: Secret;
  /** The same for a repeated request, which gets its secret again. */
  purpose: string;
  /** Whether the caller has proved that the confirmation is theirs, where that is asked for. */
  isProved?: (code: string) => boolean;
};

export const createConfirmations = (now: () => number) => {
  const confirmations = createExpiring<Confirmation>(now, 2 * MINUTE);
  const keyOf = ({ personalCode }: Person, deviceId: string) => `${personalCode} ${deviceId}`;

  return {
    /** Takes the place of the person's last one on this phone. */
    add: (person: Person, deviceId: string, confirmation: Confirmation) =>
      confirmations.set(keyOf(person, deviceId), confirmation),

    /** It has served for something else. */
    forget: (person: Person, deviceId: string) => confirmations.delete(keyOf(person, deviceId)),

    /** Whether the person has just confirmed that they want to see the secret. */
    spend: (person: Person, deviceId: string, { secret, purpose, isProved = () => true }: Use) => {
      const confirmation = confirmations.get(keyOf(person, deviceId));
      if (!confirmation || (confirmation.secret ?? secret) !== secret) return false;
      if (confirmation.spentOn === undefined && isProved(confirmation.code)) confirmation.spentOn = purpose;
      return confirmation.spentOn === purpose;
    },
  };
};
