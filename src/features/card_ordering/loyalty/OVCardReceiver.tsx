/*
 * Asks whether the new loyalty card is for the customer or for somebody else. What each choice
 * hands over depends on who orders. The parent tells an own card from an extra one by the value
 * `'yourself'` alone, whatever the label says.
 */
import UserIcon from 'lucide/dist/esm/icons/user.mjs';
import UsersIcon from 'lucide/dist/esm/icons/users.mjs';
import { type CardHolder, emptyHolder } from '@/banking/cards/cardHolder';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { accountHolder, otherReceiverKey, useOrderer } from '@/features/card_ordering/orderer';
import { useTranslation } from '@/i18n/useTranslation';
import { StepLayout } from '@/ui/flow/StepLayout';
import { Icon } from '@/ui/icons/Icon';
import { BubbleGrid } from '@/ui/shapes/BubbleGrid';
import { Text } from '@/ui/text/Text';

/** The customer's own new card, or an extra card for a person as far as they are known. */
export type Receiver = 'yourself' | CardHolder;

export const OVCardReceiver = ({ onReceiverSelect }: { onReceiverSelect: (receiver: Receiver) => void }) => {
  const { t } = useTranslation();
  const orderer = useOrderer();
  // A representative gets an extra card under either choice: the first is for the user, the second
  // for the account holder, both already filled in. Other customers get their own card first, and
  // an empty holder to fill in second.
  const [first, second]: [Receiver, Receiver] =
    orderer.kind === 'represented' ? [orderer.user, accountHolder(orderer)] : ['yourself', emptyHolder];

  return (
    <StepLayout title={t('ovCard.orderNew.receiverTitle')}>
      <BubbleGrid
        items={[
          { receiver: first, icon: UserIcon, label: t('ovCard.orderNew.toYourself') },
          { receiver: second, icon: UsersIcon, label: t(otherReceiverKey(orderer)) },
        ]}
        keyOf={({ label }) => label}
        onSelect={({ receiver, label }) => {
          // The label is the translated one, so the reported text differs with the language.
          registerMatomoEvent('Order new card', 'Reciever selected', label);
          onReceiverSelect(receiver);
        }}
        renderItem={({ icon, label }) => (
          <>
            <Icon icon={icon} size={36} tone="interactive" />
            <Text variant="P16Bold" align="center">
              {label}
            </Text>
          </>
        )}
      />
    </StepLayout>
  );
};
