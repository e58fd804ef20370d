// The actions of an open saver: pay in, pay out and settings.
import { useNavigation } from '@react-navigation/native';
import ArrowUpRightIcon from 'lucide/dist/esm/icons/arrow-up-right.mjs';
import PlusIcon from 'lucide/dist/esm/icons/plus.mjs';
import SettingsIcon from 'lucide/dist/esm/icons/settings.mjs';
import { CardButton, TileRow } from '@/banking/cards/tiles/CardButton';
import { type DepositProfile, Direction } from '@/banking/deposits/depositRecords';
import { useCanChangeDeposits } from '@/banking/deposits/useCanChangeDeposits';
import { isPositive } from '@/core/money/amount';
import { track } from '@/features/saver/track';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';

/**
 * Paying in and out need the right to change deposits, but the settings open for everyone who sees
 * the block. The buttons only navigate, and the amounts are entered on the next screen.
 */
export const SettingsBlock = ({ deposit }: { deposit: DepositProfile }) => {
  const navigation = useNavigation();
  const canChange = useCanChangeDeposits();
  const { t } = useTranslation();

  const { depositId: id, depositBalanceAmount } = deposit.depositAgreement;
  // Blocks the withdrawal alone. An empty saver can still be paid into.
  const isEmpty = !isPositive(depositBalanceAmount);

  // Both directions open the same form, and the type tells it which way the money goes. The event
  // is tracked first, with a name that follows the direction.
  const moveMoney = (type: Direction) => {
    track(`${type === Direction.IN ? 'add money' : 'withdraw'} button clicked`);
    navigation.navigate('DigitalSaverPaymentForm', { type, id });
  };

  // Passes only the id, so the settings screen gets no copy of the record from here.
  const openSettings = () => {
    track('settings button clicked');
    navigation.navigate('DigitalSaverSettingsView', { id });
  };

  // For a user with the right and a balance of 0,00, Add money and Settings work and Withdraw does
  // not. Without the right only Settings remains.
  return (
    <TileRow>
      <CardButton
        tallButton
        icon={PlusIcon}
        label={t('digitalSaver.overview.settings.moneyInTitle')}
        disabled={!canChange}
        onPress={() => moveMoney(Direction.IN)}
        automationId={AutomationIds.coinvale.addMoney}
      />
      <CardButton
        tallButton
        icon={ArrowUpRightIcon}
        label={t('digitalSaver.overview.settings.moneyOutTitle')}
        disabled={!canChange || isEmpty}
        onPress={() => moveMoney(Direction.OUT)}
        automationId={AutomationIds.coinvale.withdraw}
      />
      <CardButton
        tallButton
        icon={SettingsIcon}
        label={t('digitalSaver.overview.settings.settingsTitle')}
        onPress={openSettings}
        automationId={AutomationIds.coinvale.settings}
      />
    </TileRow>
  );
};
