/*
 * Shows a card's contactless switch and, behind its details text, a dialog for the contactless
 * limit. Both edits leave through `onUpdate` as a whole new card: the switch replaces
 * `isContactless`, and the dialog's change is merged by `withLimits`. The parent owns the card, so
 * an edit appears here only once the parent passes the changed card back. The only state kept here
 * is whether the dialog is open.
 */
import NfcIcon from 'lucide/dist/esm/icons/nfc.mjs';
import { useState } from 'react';
import { formatDecimal } from '@/core/money/amount';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useTranslation } from '@/i18n/useTranslation';
import { DecoratedToggle } from '@/ui/form/Toggle';
import { Icon } from '@/ui/icons/Icon';
import { ContactlessLimitModalContent } from './ContactlessLimitModalContent';
import { type CardWithLimits, withLimits } from './limitRules';

type Contactless = CardWithLimits & { isContactless: boolean };

/**
 * Generic, so that `onUpdate` hands back the caller's own card type with its other fields, not
 * just the few that are read here.
 */
interface Props<Edited> {
  card: Edited;
  /** Called with the changed card. */
  onUpdate: (card: Edited) => void;
  /** Uses the texts for a virtual card, which pays contactless only through a device. */
  withDevices?: boolean;
}

/** Switches contactless payments, and leads to their limit. */
export const CardContactlessSettings = <Edited extends Contactless>({
  card,
  onUpdate,
  withDevices,
}: Props<Edited>) => {
  const { t } = useTranslation();
  const [isLimitOpen, setLimitOpen] = useState(false);
  const value = formatDecimal(card.contractLimits.contactlessLimit?.value);

  // The argument is the new position, so the event reads "to true" when contactless is being
  // switched on.
  const toggle = (isContactless: boolean) => {
    registerMatomoEvent('Card activation', 'Contactless payments toggle interaction', `to ${isContactless}`);
    onUpdate({ ...card, isContactless });
  };

  return (
    <>
      <DecoratedToggle
        title={`cardsView.activation.limits.${withDevices ? 'contactlessPaymentsWithDevices' : 'contactlessPayments'}`}
        details={
          card.isContactless
            ? t('cardsView.activation.limits.maxContactlessLimitValue', { value })
            : undefined
        }
        image={<Icon icon={NfcIcon} />}
        value={card.isContactless}
        onUpdate={toggle}
        clickableDetails
        onOptionDetailPress={() => setLimitOpen(true)}
      />
      <ContactlessLimitModalContent
        visible={isLimitOpen}
        card={card}
        onSave={(change) => onUpdate(withLimits(card, change))}
        onClose={() => setLimitOpen(false)}
      />
    </>
  );
};
