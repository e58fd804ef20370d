import { CardType } from '@/banking/cards/cardVocabulary';
import { isBoardMember, needsCardData, type Orderer } from '@/features/card_ordering/orderer';

/** The steps of the order sheet, in the order in which `AnimatedFlow` has them. */
export const Steps = {
  SELECT_TYPE: 0,
  CARD_DATA: 1,
  SELECT_ADDRESS: 2,
  CONFIRMATION: 3,
  CREDIT_APPLICATION: 4,
} as const;
export type Steps = (typeof Steps)[keyof typeof Steps];

export const hasAddressStep = (form: CardType, { kind }: Orderer) =>
  form === CardType.PLASTIC && kind !== 'company';

/** The target of the header's back arrow. Skips the steps that the order doesn't have. */
export const previousStep = (step: Steps, form: CardType, orderer: Orderer): Steps => {
  if (step === Steps.CONFIRMATION && hasAddressStep(form, orderer)) return Steps.SELECT_ADDRESS;
  if (step !== Steps.CONFIRMATION && step !== Steps.SELECT_ADDRESS) return Steps.SELECT_TYPE;
  const hasCardData = orderer.kind === 'company' ? isBoardMember(orderer) : needsCardData(orderer);
  return hasCardData ? Steps.CARD_DATA : Steps.SELECT_TYPE;
};
