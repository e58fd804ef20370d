// Invites a person without an account to open one.
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useServerTime } from '@/core/store/selectors';
import { useSelector } from '@/core/store/store';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { globalStyles } from '@/ui/theme/palette';
import { fw, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { Typography } from '@/ui/theme/typography';
import { useReplaceLinksInMessage } from '@/ui/web/useReplaceLinksInMessage';
import { getInvitation } from './invitation';
import { NoRightsBubble } from './NoRightsBubble';

export const BecomeClient = ({ onBecomeClient }: { onBecomeClient: () => void }) => {
  const isUnderage = useSelector(({ profile }) => profile.isUnderage);
  const serverTime = useServerTime();
  const { textIconPrimary, textIconSecondary } = useTheme().colorThemeTokens;
  const { replaceLinksInMessage } = useReplaceLinksInMessage();
  const { t } = useTranslation();

  const notice = t(isUnderage ? 'noAccountsUnderAgeDisclaimer' : 'noAccountsDisclaimer');

  return (
    <View style={globalStyles.flex}>
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        <NoRightsBubble isUnderAge={isUnderage} />
        <Text role="heading" style={[styles.heading, { color: textIconPrimary }]}>
          {t('noAccounts')}
        </Text>
        <Text style={[styles.invitation, { color: textIconPrimary }]}>
          {t(getInvitation(isUnderage, serverTime))}
        </Text>
        {notice ? (
          <Text style={[styles.notice, { color: textIconSecondary }]}>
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
  heading: {
    ...Typography.paragraphText.P24,
    marginTop: Sizing.spacer.largeBase,
    marginHorizontal: fw(60),
    textAlign: 'center',
  },
  invitation: {
    ...Typography.paragraphText.P16,
    marginTop: Sizing.spacer.medium,
    marginHorizontal: fw(30),
    textAlign: 'center',
  },
  notice: { ...Typography.paragraphText.P14, lineHeight: 18, margin: fw(30), textAlign: 'center' },
  link: { textDecorationLine: 'underline' },
  button: { margin: Sizing.spacer.base },
});
