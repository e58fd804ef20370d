import type { PaymentCard } from '@/core/store/cardRecords';
import { useEdits } from '@/ui/form/useEdits';
import { type Limits, withLimits } from './limits/limitRules';

type Settings = Limits & Pick<PaymentCard, 'isContactless' | 'isECommerceAllowed'>;

const settingsOf = ({ isContactless, isECommerceAllowed, contractLimits }: PaymentCard): Settings => ({
  isContactless,
  isECommerceAllowed,
  ...contractLimits,
});

/** The listed card with the user's edits of its settings and limits. All else follows the bank. */
export const useEditedCard = <Listed extends PaymentCard>(listed: Listed) => {
  const [{ isContactless, isECommerceAllowed, ...limits }, edit] = useEdits(settingsOf(listed));
  const card = withLimits({ ...listed, isContactless, isECommerceAllowed }, limits);
  return [card, (edited: Listed) => edit(settingsOf(edited))] as const;
};
