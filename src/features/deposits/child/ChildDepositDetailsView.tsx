// A children's deposit: how much it holds, and the ways money gets in and out.
import ArrowUpRightIcon from 'lucide/dist/esm/icons/arrow-up-right.mjs';
import HandCoinsIcon from 'lucide/dist/esm/icons/hand-coins.mjs';
import SettingsIcon from 'lucide/dist/esm/icons/settings.mjs';
import { StyleSheet } from 'react-native';
import { CardButton, TileRow } from '@/banking/cards/tiles/CardButton';
import { useGetDepositProfile } from '@/banking/deposits/depositQueries';
import { type DepositProfile, Direction } from '@/banking/deposits/depositRecords';
import { useCanChangeDeposits } from '@/banking/deposits/useCanChangeDeposits';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { formatMoney } from '@/core/money/amount';
import { DepositStateContainer } from '@/features/deposits/agreement/DepositStateContainer';
import { RecurringPaymentOption } from '@/features/deposits/RecurringPaymentOption';
import { track } from '@/features/deposits/track';
import { useTranslation } from '@/i18n/useTranslation';
import { SmallSideButton } from '@/ui/buttons/SmallSideButton';
import { QueryView } from '@/ui/feedback/QueryView';
import { Screen } from '@/ui/layout/Screen';
import { ValueRow } from '@/ui/lists/ValueRow';
import { useReloadOnRefocus } from '@/ui/navigation/useOnRefocus';
import { Sizing } from '@/ui/theme/sizing';

export const ChildDepositDetailsView = ({ route, navigation }: ScreenProps<'ChildDepositDetailsView'>) => {
  // The route may come without parameters. The hooks below still run with an undefined id, since
  // React needs the same hooks in the same order on every render, and the redirect has to wait
  // until after them.
  const id = route.params?.id;
  const query = useGetDepositProfile(id);
  // Decides only about the withdrawal row. Adding money, asking for it and the settings are
  // offered without it.
  const canChange = useCanChangeDeposits();
  const { t } = useTranslation();
  // The screens that open from here move money.
  useReloadOnRefocus(query.refetch);

  // Past this line the id is known to be set, which the handlers below rely on when they put it in
  // route parameters.
  if (!id) return <Redirect to="moreTab" />;

  // Takes the loaded profile as an argument, because the account number exists only once the query
  // has data. The button that calls it is rendered inside QueryView, where that is certain.
  const askForMoney = ({ depositAgreement }: DepositProfile) => {
    track('Children´s deposit Request to pay button clicked');
    navigation.navigate('NewPaymentForm', {
      mode: 'askForMoney',
      childDeposit: { id, accountNumber: depositAgreement.depositAccountNumber },
    });
  };

  // Passes the id alone; the settings screen queries the profile by it.
  const openSettings = () => {
    track('Children´s deposit Settings button clicked');
    navigation.navigate('ChildDepositSettingsView', { id });
  };

  // Both directions open the same form, and the type tells it which way the money goes.
  // Direction.IN is tracked as Add money and anything else as Withdraw, so a third direction would
  // need a case of its own.
  const moveMoney = (type: Direction) => {
    track(`Children´s deposit ${type === Direction.IN ? 'Add money' : 'Withdraw'} button clicked`);
    navigation.navigate('DigitalSaverPaymentForm', { type, id });
  };

  // The name in the header stands outside QueryView, so it is read with optional chaining and is
  // missing until the profile arrives. The withdrawal row needs both the user's right to change
  // deposits and the payoutAllowed flag of the agreement: a deposit that holds just its starting
  // capital shows no such row, as the tests expect.
  return (
    <Screen
      title={t('childDepositDetails.title')}
      details={query.data?.depositAgreement.depositName}
      contentStyle={styles.content}
    >
      <QueryView query={query}>
        {(deposit) => (
          <>
            <DepositStateContainer agreement={deposit.depositAgreement} />
            <TileRow>
              <CardButton
                tallButton
                icon={HandCoinsIcon}
                label={t('childDepositDetails.askPayment')}
                onPress={() => askForMoney(deposit)}
              />
              <CardButton
                tallButton
                icon={SettingsIcon}
                label={t('childDepositDetails.settings')}
                onPress={openSettings}
              />
            </TileRow>
            <ValueRow
              label={t('childDepositDetails.amountToday')}
              value={formatMoney(deposit.depositAgreement.depositAmount)}
              right={
                <SmallSideButton
                  title={t('childDepositDetails.addMoney')}
                  onPress={() => moveMoney(Direction.IN)}
                />
              }
            />
            <RecurringPaymentOption deposit={deposit} />
            {canChange && deposit.depositAgreement.payoutAllowed ? (
              <ValueRow
                icon={ArrowUpRightIcon}
                value={t('childDepositDetails.makePayment')}
                onPress={() => moveMoney(Direction.OUT)}
              />
            ) : null}
          </>
        )}
      </QueryView>
    </Screen>
  );
};

const styles = StyleSheet.create({ content: { gap: Sizing.spacer.small } });
