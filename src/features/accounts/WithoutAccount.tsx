// In place of what belongs to an account, for a customer without one.
import WalletIcon from 'lucide/dist/esm/icons/wallet.mjs';
import type { StyleProp, ViewStyle } from 'react-native';
import { useSelector } from '@/core/store/store';
import { useTranslation } from '@/i18n/useTranslation';
import { NoDataBlock } from '@/ui/feedback/NoDataBlock';
import { NoRights } from '@/ui/feedback/NoRights';
import { getHomeContent } from './home/homeContent';

/**
 * Distinguishes three cases by getHomeContent: a customer who lacks the rights is told so, one who
 * is invited to open an account sees that there is none yet, and in the remaining cases nothing is
 * drawn.
 */
export const WithoutAccount = ({ style }: { style?: StyleProp<ViewStyle> }) => {
  const content = useSelector(getHomeContent);
  const { t } = useTranslation();
  if (content === 'noRights') return <NoRights title={t('noAccountRights')} style={style} />;
  return content === 'invitation' ? (
    <NoDataBlock icon={WalletIcon} title={t('noAccounts')} style={style} />
  ) : null;
};
