// What a tab shows a user who has no right to see it.
import LockIcon from 'lucide-react-native/icons/lock';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { call, sendMail } from '@/core/links/links';
import { CUSTOMER_SUPPORT_MAIL, CUSTOMER_SUPPORT_NUMBER } from '@/core/network/endpoints';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

interface Props {
  title: string;
  style?: StyleProp<ViewStyle>;
}

export const NoRights = ({ title, style }: Props) => {
  const { t } = useTranslation();
  return (
    <Paper style={[styles.panel, style]}>
      <View style={styles.icon}>
        <Icon icon={LockIcon} size={32} />
      </View>
      <Text variant="P20" align="center">
        {title}
      </Text>
      <Text variant="P14" tone="secondary" align="center" style={styles.disclaimer}>
        {t('noAccountRightsDisclaimer')}
        <Text
          role="link"
          tone="interactive"
          style={styles.link}
          onPress={() => call(CUSTOMER_SUPPORT_NUMBER)}
        >
          {CUSTOMER_SUPPORT_NUMBER}
        </Text>
        {t('or')}
        <Text
          role="link"
          tone="interactive"
          style={styles.link}
          onPress={() => sendMail(CUSTOMER_SUPPORT_MAIL)}
        >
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
  disclaimer: { marginTop: Sizing.spacer.largeBase },
  link: { textDecorationLine: 'underline' },
});
