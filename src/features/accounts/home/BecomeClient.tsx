/*
 * Tells a user that there are no accounts and, unless underage, offers a button to become a
 * client. The age flag from the profile steers the whole page: the icon, the invitation, the
 * disclaimer and whether the button exists. The invitation also depends on the server's time.
 * Pressing the button only calls back to the caller, which does the work and reports progress
 * through the loading prop.
 */
import PiggyBankIcon from 'lucide/dist/esm/icons/piggy-bank.mjs';
import WalletIcon from 'lucide/dist/esm/icons/wallet.mjs';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useServerTime } from '@/core/store/selectors';
import { useSelector } from '@/core/store/store';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { Notice } from '@/ui/feedback/Notice';
import { Text } from '@/ui/text/Text';
import { globalStyles } from '@/ui/theme/palette';
import { Sizing } from '@/ui/theme/sizing';
import { useReplaceLinksInMessage } from '@/ui/web/useReplaceLinksInMessage';
import { getInvitation } from './invitation';

interface Props {
  onBecomeClient: () => void;
  /** The page on which one becomes a client is on its way. */
  loading: boolean;
}

/**
 * For an underage user neither prop has a visible effect, because both are used by the button
 * alone.
 */
export const BecomeClient = ({ onBecomeClient, loading }: Props) => {
  const isUnderage = useSelector(({ profile }) => profile.isUnderage);
  const serverTime = useServerTime();
  const { replaceLinksInMessage } = useReplaceLinksInMessage();
  const { t } = useTranslation();

  // An empty translation leaves out the whole text element, and its top margin with it.
  const notice = t(isUnderage ? 'noAccountsUnderAgeDisclaimer' : 'noAccountsDisclaimer');

  return (
    <View style={globalStyles.flex}>
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        <Notice
          icon={isUnderage ? PiggyBankIcon : WalletIcon}
          title={t('noAccounts')}
          details={t(getInvitation(isUnderage, serverTime))}
        />
        {notice ? (
          <Text variant="P14" tone="secondary" align="center" style={styles.notice}>
            {replaceLinksInMessage(notice, undefined, styles.link)}
          </Text>
        ) : null}
      </ScrollView>
      {isUnderage ? null : (
        <PrimaryButton
          title={t('becomeClient')}
          handleClick={onBecomeClient}
          loading={loading}
          style={styles.button}
        />
      )}
    </View>
  );
};

/**
 * The button sits outside the scroll view, so it stays in reach while long texts scroll.
 */
const styles = StyleSheet.create({
  content: { padding: Sizing.spacer.base },
  notice: { marginTop: Sizing.spacer.large },
  link: { textDecorationLine: 'underline' },
  button: { margin: Sizing.spacer.base },
});
