/*
 * Draws the content of the modal that offers the phone's wallet: an illustration, a title with
 * details, and two buttons. Both buttons close the modal through onClose, which the opener
 * supplies; the accepting one then also leads to the cards tab. No card is added to the wallet
 * here.
 */
import NfcIcon from 'lucide/dist/esm/icons/nfc.mjs';
import { StyleSheet, View } from 'react-native';
import { CardBaseImage } from '@/banking/cards/face/CardBaseImage';
import { walletPlatform } from '@/banking/cards/wallet';
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { Icon } from '@/ui/icons/Icon';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { WalletMark } from './WalletMark';

/** A phone with a card on its screen. */
const Illustration = () => {
  const { backgroundLightBlue, backgroundWhiteDefault, textIconPrimary } = useTheme().colorThemeTokens;
  return (
    <View aria-hidden style={[styles.scene, { backgroundColor: backgroundLightBlue }]}>
      <View style={[styles.phone, { backgroundColor: backgroundWhiteDefault, borderColor: textIconPrimary }]}>
        <Icon icon={NfcIcon} tone="interactive" />
        <CardBaseImage id="32" cardDesign="PD1" width={124} />
        <WalletMark width={26} />
      </View>
    </View>
  );
};

export const AddCardToWalletModalContent = ({ onClose }: { onClose: () => void }) => {
  const { t } = useTranslation();
  const { whenClosed } = useModalProvider();

  // The order matters: the modal is told to close first, and navigation waits until whenClosed has
  // settled, so the tab does not change under an open modal. If it resolves to a falsy value, the
  // user stays on the current screen.
  const openCards = async () => {
    onClose();
    if (await whenClosed()) rootNavigation.navigate('cardsTab');
  };

  return (
    <View style={styles.content}>
      <Illustration />
      <Text role="heading" variant="P20Bold" align="center">
        {t('cardsView.wallet.addToWalletModal.title', walletPlatform)}
      </Text>
      <Text variant="P14" tone="secondary" align="center">
        {t('cardsView.wallet.addToWalletModal.details', walletPlatform)}
      </Text>
      <View style={styles.buttons}>
        <SecondaryButton
          title={t('cardsView.wallet.addToWalletModal.decline')}
          handleClick={onClose}
          style={styles.button}
          automationId="no"
        />
        <PrimaryButton
          title={t('cardsView.wallet.addToWalletModal.add')}
          handleClick={openCards}
          style={styles.button}
          automationId="yes"
        />
      </View>
    </View>
  );
};

/**
 * The phone is 260 high and starts below a margin, while the scene is 210 high and hides what
 * overflows, so the phone's lower end is cut off at the scene's edge. Without the hidden overflow
 * it would run into the title. The two buttons share the row equally, and having no side padding
 * leaves more room for their titles.
 */
const styles = StyleSheet.create({
  content: { gap: Sizing.spacer.medium },
  scene: { height: 210, alignItems: 'center', overflow: 'hidden', borderRadius: Sizing.borderRadius.base },
  phone: {
    height: 260,
    alignItems: 'center',
    gap: Sizing.spacer.medium,
    marginTop: Sizing.spacer.largeBase,
    padding: Sizing.spacer.medium,
    borderWidth: 4,
    borderRadius: Sizing.borderRadius.largeBase,
  },
  buttons: { flexDirection: 'row', gap: Sizing.spacer.small, marginTop: Sizing.spacer.small },
  button: { flex: 1, paddingHorizontal: 0 },
});
