/*
 * Lets the customer choose between blocking a card for a while and closing it for good, then
 * carries out the choice. Only the options that the card's permissions allow are listed. Temporary
 * blocking keeps the dialog open until the state has changed, and then closes it. Permanent
 * closing leaves the dialog first and continues with a confirmation of its own.
 */
import BanIcon from 'lucide/dist/esm/icons/ban.mjs';
import LockIcon from 'lucide/dist/esm/icons/lock.mjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CardRow } from '@/banking/cards/CardRow';
import { useCardStateChange } from '@/banking/cards/useCardStateChange';
import { useAction } from '@/banking/requests/useAction';
import { CardStatus } from '@/core/enumerations';
import { CUSTOMER_SUPPORT_NUMBER } from '@/core/network/endpoints';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { Card } from '@/core/store/cardRecords';
import { usePermissionsSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { announce } from '@/platform/announce';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { FieldError } from '@/ui/form/FieldError';
import { useMissing } from '@/ui/form/useMissing';
import { Icon } from '@/ui/icons/Icon';
import { SelectableListItem } from '@/ui/lists/SelectableListItem';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useCloseCard } from './useCloseCard';

/**
 * `permission` names the field of `card.permissions` that has to be true for the option to be
 * listed. `id` is both the value of the choice and a part of the translation keys, as in
 * `cardsView.blockCard.blockTemporary.title`.
 */
const options = [
  { id: 'blockTemporary', permission: 'canBlock', icon: LockIcon },
  { id: 'blockPermanently', permission: 'canClosePermanently', icon: BanIcon },
] as const;

export const BlockCardModalContent = ({ card, onClose }: { card: Card; onClose: () => void }) => {
  const { t } = useTranslation();
  const { canAddNewCreditCard, canAddNewDebitCard } = usePermissionsSelector();
  const { confirmClosing, closeCard } = useCloseCard();
  // Starts empty, so neither option is preselected, not even when only one is listed.
  const [choice, setChoice] = useState<(typeof options)[number]['id']>();
  const { whenClosed } = useModalProvider();
  const missing = useMissing({ choice: !choice });
  const { run: changeState, isRunning } = useCardStateChange();

  // The screen shows it behind the closing dialog.
  const onBlocked = async () => {
    // The order matters: the announcement waits for the dialog to be gone, and is left out if
    // `whenClosed` doesn't resolve to true.
    onClose();
    if (await whenClosed()) announce(t('cardsView.blocked.title'));
  };

  const block = () => {
    registerMatomoEvent(
      'Block card',
      'Block card temporary button click',
      t('cardsView.blockCard.blockTemporary.title'),
    );
    // The dialog is closed by `onChanged` only. After a failure it stays open with the choice
    // kept, and the failure text names the support number.
    return changeState({
      card,
      cardState: CardStatus.CARD_BLOCKED,
      failureText: t('cardsView.blockCard.failed', { phone: CUSTOMER_SUPPORT_NUMBER }),
      onChanged: onBlocked,
    });
  };

  // Wrapped in an action so that the button shows as loading while this runs, as it does for
  // blocking.
  const close = useAction(async () => {
    registerMatomoEvent(
      'Block card',
      'Block card permanently button click',
      t('cardsView.blockCard.blockPermanently.title'),
    );
    // Closed before the question is asked, so that the confirmation doesn't open on top of this
    // dialog.
    onClose();
    // Declining ends it here with the card unchanged. The closing itself isn't awaited. A new card
    // is offered if the customer may add either kind: false for credit and true for debit gives
    // true.
    if (await confirmClosing(card))
      void closeCard(card, { offersNewCard: canAddNewCreditCard || canAddNewDebitCard });
  });

  // The button's handler sends every choice but 'blockTemporary' to permanent closing, an empty
  // one included. It therefore has to stay inside `missing.guard`, which knows whether a choice is
  // missing.
  return (
    <View style={styles.content}>
      <CardRow card={card} />
      <View role="radiogroup" aria-label={t('cardsView.blockCard.title')}>
        {options
          .filter(({ permission }) => card.permissions[permission])
          .map(({ id, icon }) => (
            <SelectableListItem
              key={id}
              id={id}
              title={
                <View style={styles.option}>
                  <Icon icon={icon} />
                  <View style={styles.texts}>
                    <Text variant="P16Bold">{t(`cardsView.blockCard.${id}.title`)}</Text>
                    <Text variant="P14" tone="secondary">
                      {t(`cardsView.blockCard.${id}.details`)}
                    </Text>
                  </View>
                </View>
              }
              isSelected={choice === id}
              onSelected={setChoice}
            />
          ))}
        <FieldError {...missing.at('choice')} />
      </View>
      <PrimaryButton
        title={t('confirmation.confirm.yes')}
        incomplete={missing.isIncomplete}
        loading={isRunning || close.isRunning}
        handleClick={missing.guard(() => (choice === 'blockTemporary' ? block() : close.run()))}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  content: { gap: Sizing.spacer.base },
  option: { flexDirection: 'row', alignItems: 'center', gap: Sizing.spacer.medium },
  texts: { flex: 1 },
});
