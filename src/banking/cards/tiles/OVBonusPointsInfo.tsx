/*
 * Shows the bonus balance as a pressable row that leads to the bonus screen, and reports both its
 * appearance and its presses to analytics. The balance from the store decides whether there is a
 * row at all. The parent view changes only the event that a press reports, while the customer's
 * profile changes only the text of the appearance event.
 */
import { useNavigation } from '@react-navigation/native';
import GiftIcon from 'lucide/dist/esm/icons/gift.mjs';
import { useEffect } from 'react';
import { MoneyRow, RowAmount } from '@/banking/statements/MoneyRow';
import { formatDate } from '@/core/dates';
import { formatDecimal } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useOvBonusPointsSelector, useProfileSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon } from '@/ui/icons/Icon';
import { SmallBubble } from '@/ui/shapes/Bubble';
import { Text } from '@/ui/text/Text';
import { IS_TINY } from '@/ui/theme/sizing';

/**
 * Category and action of the event for a press, by parent view. The keys also make up
 * `OVPViewParent`, so a further parent must get its pair here before it can be passed.
 */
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
  // The effect depends on this flag, not on the balance: a change from 5 to 8 reports nothing new,
  // but one from 0 to 5 does.
  const isShown = bonusBalance > 0;

  useEffect(() => {
    if (isShown) registerMatomoEvent('OV bonus points', `Bonus points info showing for ${client} client`);
  }, [isShown, client]);

  // Has to stay below the hooks, since React needs them to run in the same order on each render.
  if (!isShown) return null;

  const openBonus = () => {
    // `as const` keeps each entry a fixed pair, so both parts are known to be strings here.
    const [category, action] = clickEvents[parentView];
    registerMatomoEvent(category, action);
    navigation.navigate('BonusPointsView');
  };

  return (
    <MoneyRow
      isCard
      icon={
        IS_TINY ? null : (
          <SmallBubble diameter={40}>
            <Icon icon={GiftIcon} size={20} tone="interactive" />
          </SmallBubble>
        )
      }
      amount={<RowAmount text={formatDecimal(bonusBalance)} currency={systemCurrency} />}
      onPress={openBonus}
      automationId="bonus-btn"
    >
      <Text variant="L13Bold">{t('ovCardOverview.bonus')}</Text>
      {expiringAmount ? (
        <Text variant="L12Tight" tone="secondary">
          {t('ovCardOverview.validUntil', {
            amount: formatDecimal(expiringAmount),
            date: formatDate(expireDate),
          })}
        </Text>
      ) : null}
    </MoneyRow>
  );
};
