import { ScrollView, StyleSheet, View } from 'react-native';
import { useServerTime } from '@/core/store/selectors';
import { useSelector } from '@/core/store/store';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { NoRightsBubble } from '@/ui/feedback/NoRightsBubble';
import { Text } from '@/ui/text/Text';
import { globalStyles } from '@/ui/theme/palette';
import { fw, Sizing } from '@/ui/theme/sizing';
import { useReplaceLinksInMessage } from '@/ui/web/useReplaceLinksInMessage';
import { getInvitation } from './invitation';

export const BecomeClient = ({ onBecomeClient }: { onBecomeClient: () => void }) => {
  const isUnderage = useSelector(({ profile }) => profile.isUnderage);
  const serverTime = useServerTime();
  const { replaceLinksInMessage } = useReplaceLinksInMessage();
  const { t } = useTranslation();

  const notice = t(isUnderage ? 'noAccountsUnderAgeDisclaimer' : 'noAccountsDisclaimer');

  return (
    <View style={globalStyles.flex}>
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        <NoRightsBubble isUnderAge={isUnderage} />
        <Text role="heading" variant="P24" align="center" style={styles.heading}>
          {t('noAccounts')}
        </Text>
        <Text align="center" style={styles.invitation}>
          {t(getInvitation(isUnderage, serverTime))}
        </Text>
        {notice ? (
          <Text variant="P14" tone="secondary" align="center" style={styles.notice}>
            {replaceLinksInMessage(notice, undefined, styles.link)}
          </Text>
        ) : null}
      </ScrollView>
      {isUnderage ? null : (
        <PrimaryButton title={t('becomeClient')} handleClick={onBecomeClient} style={styles.button} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  content: { paddingVertical: Sizing.spacer.base },
  heading: { marginTop: Sizing.spacer.largeBase, marginHorizontal: fw(48) },
  invitation: { marginTop: Sizing.spacer.medium, marginHorizontal: fw(30) },
  notice: { lineHeight: 18, margin: fw(30) },
  link: { textDecorationLine: 'underline' },
  button: { margin: Sizing.spacer.base },
});
