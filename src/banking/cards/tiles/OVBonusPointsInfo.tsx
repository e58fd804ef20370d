import { useNavigation } from '@react-navigation/native';
import GiftIcon from 'lucide-react-native/icons/gift';
import { useEffect } from 'react';
import { View } from 'react-native';
import { formatDate } from '@/core/dates';
import { formatDecimal } from '@/core/money/amount';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useOvBonusPointsSelector, useProfileSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { Text } from '@/ui/text/Text';
import { CardButton, TileRow } from './CardButton';

const clickEvents = {
  DebitCard: ['OV bonus points', 'Ruvo bonus points button clicked (debit card)'],
  CCsettings: ['Cards', 'Ruvo bonus points button clicked (credit card)'],
  OVCCSettings: ['Cards', 'Ruvo bonus points button clicked (OV+)'],
} as const;

export type OVPViewParent = keyof typeof clickEvents;

/** The bonus money balance; nothing while there is none. */
export const OVBonusPointsInfo = ({ parentView }: { parentView: OVPViewParent }) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { bonusBalance, expiringAmount, expireDate } = useOvBonusPointsSelector();
  const client = useProfileSelector().isFakeVarnelProfile ? 'OV' : 'bank';
  const isShown = bonusBalance > 0;

  useEffect(() => {
    if (isShown) registerMatomoEvent('OV bonus points', `Bonus points info showing for ${client} client`);
  }, [isShown, client]);

  if (!isShown) return null;

  const openBonus = () => {
    const [category, action] = clickEvents[parentView];
    registerMatomoEvent(category, action);
    navigation.navigate('BonusPointsView');
  };

  return (
    <TileRow>
      <CardButton
        label={t('ovCardOverview.bonus')}
        details={
          expiringAmount
            ? t('ovCardOverview.validUntil', {
                amount: formatDecimal(expiringAmount),
                date: formatDate(expireDate),
              })
            : undefined
        }
        icon={GiftIcon}
        iconTone="interactive"
        onPress={openBonus}
        rightSlot={
          <View>
            <Text variant="P16Bold" align="right">
              {formatDecimal(bonusBalance)}
            </Text>
            <Text variant="L12Tight" tone="secondary" align="right">
              EUR
            </Text>
          </View>
        }
        automationId="bonus-btn"
      />
    </TileRow>
  );
};
