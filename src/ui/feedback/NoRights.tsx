// What a tab shows a user who has no right to see it.
import LockIcon from 'lucide/dist/esm/icons/lock.mjs';
import type { StyleProp, ViewStyle } from 'react-native';
import { call, sendMail } from '@/core/links/links';
import { CUSTOMER_SUPPORT_MAIL, CUSTOMER_SUPPORT_NUMBER } from '@/core/network/endpoints';
import { useTranslation } from '@/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { NoDataBlock } from './NoDataBlock';

interface Props {
  title: string;
  style?: StyleProp<ViewStyle>;
}

export const NoRights = ({ title, style }: Props) => {
  const { t } = useTranslation();
  const details = (
    <>
      {t('noAccountRightsDisclaimer')}
      <Text role="link" tone="interactive" onPress={() => call(CUSTOMER_SUPPORT_NUMBER)}>
        {CUSTOMER_SUPPORT_NUMBER}
      </Text>
      {t('or')}
      <Text role="link" tone="interactive" onPress={() => sendMail(CUSTOMER_SUPPORT_MAIL)}>
        {CUSTOMER_SUPPORT_MAIL}
      </Text>
    </>
  );
  return <NoDataBlock icon={LockIcon} title={title} details={details} style={style} />;
};
