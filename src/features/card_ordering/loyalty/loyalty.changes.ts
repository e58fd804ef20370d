import { concludes, declareChange, makes } from '@/core/changes/change';
import { Events } from '@/core/events';
import { randomUUID } from '@/platform/cryptography';
import { OrderAdditionalOvCardDocument, SignOvCardDocument } from './loyalty.generated';

/** An address that it names becomes the contact address. */
export const orderAdditionalOvCard = declareChange(OrderAdditionalOvCardDocument, {
  means: ({ orderExtraCard }) => makes(orderExtraCard),
  touches: [Events.RELOAD_PROFILE, Events.RELOAD_CARDS],
});

export const loyaltyContractOf = (personalCode: string | null | undefined) =>
  `loyalty contract of ${personalCode}` as const;

/**
 * The bank concludes the contract by itself once it is signed. `chosen` makes every try a change of its own: a repeat that
 * counted as the one before would get its answer, with a control code that is no longer valid.
 */
export const signOvCard = declareChange(SignOvCardDocument, {
  signs: true,
  means: ({ personalCode }) => ({ ...concludes(loyaltyContractOf(personalCode)), chosen: randomUUID() }),
  touches: [Events.RELOAD_CARDS],
});
