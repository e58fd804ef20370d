// What a tab shows a user who has no right to see it.
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { call, sendMail } from '@/core/links/links';
import { CUSTOMER_SUPPORT_MAIL, CUSTOMER_SUPPORT_NUMBER } from '@/core/network/endpoints';
import { useTranslation } from '@/i18n/useTranslation';
import { Paper } from '@/ui/layout/Paper';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { Typography } from '@/ui/theme/typography';

interface Props {
  title: string;
  icon?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

export const NoRights = ({ title, icon, style }: Props) => {
  const { colorThemeTokens } = useTheme();
  const { t } = useTranslation();
  const { textIconPrimary, textIconSecondary, textIconInteractive } = colorThemeTokens;
  const link = [styles.link, { color: textIconInteractive }];
  return (
    <Paper style={[styles.panel, style]}>
      <View style={styles.icon}>{icon}</View>
      <Text style={[styles.title, { color: textIconPrimary }]}>{title}</Text>
      <Text style={[styles.disclaimer, { color: textIconSecondary }]}>
        {t('noAccountRightsDisclaimer')}
        <Text role="link" style={link} onPress={() => call(CUSTOMER_SUPPORT_NUMBER)}>
          {CUSTOMER_SUPPORT_NUMBER}
        </Text>
        {t('or')}
        <Text role="link" style={link} onPress={() => sendMail(CUSTOMER_SUPPORT_MAIL)}>
          {CUSTOMER_SUPPORT_MAIL}
        </Text>
      </Text>
    </Paper>
  );
};

const styles = StyleSheet.create({
  panel: {
    alignItems: 'center',
    paddingVertical: Sizing.spacer.xxlarge,
    paddingHorizontal: Sizing.spacer.large,
  },
  icon: { marginBottom: Sizing.spacer.largeBase },
  title: { ...Typography.paragraphText.P20, textAlign: 'center' },
  disclaimer: { ...Typography.paragraphText.P14, marginTop: Sizing.spacer.largeBase, textAlign: 'center' },
  link: { textDecorationLine: 'underline' },
});
