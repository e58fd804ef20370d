/*
 * Shows the switch for online payments during a card's activation, reports each flip to analytics
 * and passes the parent an updated copy of the card. It keeps no state: the shown value comes from
 * `card`, so the parent has to hand the new card back.
 */
import GlobeIcon from 'lucide/dist/esm/icons/globe.mjs';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { DecoratedToggle } from '@/ui/form/Toggle';
import { Icon } from '@/ui/icons/Icon';

interface Props<Edited> {
  card: Edited;
  onUpdate: (card: Edited) => void;
  disabled?: boolean;
}

export const OnlinePaymentsToggle = <Edited extends { isECommerceAllowed: boolean }>({
  card,
  onUpdate,
  disabled,
}: Props<Edited>) => {
  const toggle = (isECommerceAllowed: boolean) => {
    registerMatomoEvent('Card activation', 'Online shopping toggle interaction', `to ${isECommerceAllowed}`);
    // The copy keeps the other fields of `Edited`, and `card` itself stays as it was.
    onUpdate({ ...card, isECommerceAllowed });
  };
  return (
    <DecoratedToggle
      title="cardsView.activation.limits.eCommerceAllowed"
      image={<Icon icon={GlobeIcon} />}
      value={card.isECommerceAllowed}
      onUpdate={toggle}
      disabled={disabled}
    />
  );
};
