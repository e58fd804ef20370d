import type { PaymentCard } from '@/core/store/cardRecords';
import { changedFields } from '@/core/values';
import { useEdits } from '@/ui/form/useEdits';
import { type Limits, withLimits } from './limits/limitRules';

type Settings = Limits & Pick<PaymentCard, 'isContactless' | 'isECommerceAllowed'>;

const settingsOf = ({ isContactless, isECommerceAllowed, contractLimits }: PaymentCard): Settings => ({
  isContactless,
  isECommerceAllowed,
  ...contractLimits,
});

const withSettings = <Listed extends PaymentCard>(card: Listed, changes: Partial<Settings>): Listed => {
  const { isContactless, isECommerceAllowed, ...limits } = { ...settingsOf(card), ...changes };
  return withLimits({ ...card, isContactless, isECommerceAllowed }, limits);
};

/**
 * The listed card with the user's edits of its settings and limits. All else follows the bank. `applyTo` makes the same
 * edits in a later record.
 */
export const useEditedCard = <Listed extends PaymentCard>(listed: Listed) => {
  const [settings, edit] = useEdits(settingsOf(listed));
  const applyTo = (card: Listed) => withSettings(card, changedFields(settingsOf(listed), settings));
  return [applyTo(listed), (edited: Listed) => edit(settingsOf(edited)), applyTo] as const;
};
