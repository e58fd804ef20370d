import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { outOfReach } from '@/ui/accessibility/outOfReach';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import type { Recipient, TypedRecipient } from './typedRecipient';

interface Props {
  entered: Recipient;
  filled: Recipient;
  onPress: (typed: TypedRecipient) => void;
}

/**
 * For an account field that is empty since another name was typed: that may have been only a correction. Once shown, the
 * button keeps its place until it is pressed: "Marko" may be the owner, "Mark" isn't, and all below would move with such
 * a key.
 */
export const PreviousAccountButton = ({ entered, filled: { name, accountNumber }, onPress }: Props) => {
  const { t } = useTranslation();
  const isOffered = !entered.accountNumber && accountNumber !== '' && name !== '';
  const [hasPlace, setHasPlace] = useState(false);
  if (isOffered && !hasPlace) setHasPlace(true);
  if (!hasPlace) return null;

  const giveBack = () => {
    setHasPlace(false);
    onPress({ accountNumber });
  };

  const button = (
    <TransparentButton
      brandedButton
      title={t('paymentForm.previousAccount', { name })}
      handleClick={giveBack}
    />
  );
  if (isOffered) return button;
  return (
    <View {...outOfReach} style={styles.unseen}>
      {button}
    </View>
  );
};

const styles = StyleSheet.create({ unseen: { opacity: 0, pointerEvents: 'none' } });
