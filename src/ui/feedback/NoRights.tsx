// What a tab shows a user who has no right to see it.
import LockIcon from 'lucide-react-native/icons/lock';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { call, sendMail } from '@/core/links/links';
import { CUSTOMER_SUPPORT_MAIL, CUSTOMER_SUPPORT_NUMBER } from '@/core/network/endpoints';
import { useTranslation } from '@/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { NoDataBlock } from './NoDataBlock';

interface Props {
  title: string;
  style?: StyleProp<ViewStyle>;
}

export const NoRights = ({ title, style }: Props) => {
  const { t } = useTranslation();
  return (
    <NoDataBlock icon={LockIcon} title={title} style={style}>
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
    </NoDataBlock>
  );
};

const styles = StyleSheet.create({
  disclaimer: { maxWidth: '90%', marginTop: Sizing.spacer.small },
  link: { textDecorationLine: 'underline' },
});
