// The statement of the current account or of a card, with a search through all of its bookings.

import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { announceAccount } from '@/banking/accounts/announceAccount';
import { useCard } from '@/banking/cards/useCard';
import type { ScreenProps } from '@/banking/navigation/routes';
import { Events, emit } from '@/core/events';
import type { Card } from '@/core/store/cardRecords';
import { selectCurrentAccount } from '@/core/store/profile';
import {
  useAccountsSelector,
  useCurrentAccountsSelector,
  useProfileLoadedSelector,
  useTheAccountSelector,
} from '@/core/store/selectors';
import { dispatch, useSelector } from '@/core/store/store';
import { WithoutAccount } from '@/features/accounts/WithoutAccount';
import { ClientDetailsUpdatePanel } from '@/features/profiles/clientData/ClientDetailsUpdatePanel';
import { FullScreenLoader } from '@/ui/feedback/FullScreenLoader';
import { Screen } from '@/ui/layout/Screen';
import { useParamOnce } from '@/ui/navigation/useParamOnce';
import { Sizing } from '@/ui/theme/sizing';
import { AccountStatementPane } from './AccountStatementPane';
import { AccountStatementSearch } from './AccountStatementSearch';
import { StatementTitle } from './StatementTitle';
import { getCardSource } from './statementSource';

/** How many months a card's statement goes back. */
const CARD_MONTHS = 6;

type Props = ScreenProps<'Statement'>;

/** Selects the account from the route parameters once, so that a later choice by the user is kept. */
const useRequestedAccount = ({ route, navigation }: Props) => {
  // Only an account statement's route can name an account; the card variant has no such
  // parameters.
  const { accountNumber = '', currency = '' } = route.params.isAccountStatement ? route.params : {};
  const account = useTheAccountSelector(accountNumber, currency);
  // Depends on the account found, not on the parameters, so a request that arrives before the
  // accounts are loaded is carried out once they are there.
  useEffect(() => {
    if (!account) return;
    dispatch(selectCurrentAccount(account));
    announceAccount(account);
    // Clearing the parameters marks the request as done. If they stayed, the account would still
    // be found, `isSelected` would remain false and the screen would never leave its loader.
    navigation.setParams({ accountNumber: undefined, currency: undefined });
  }, [account, navigation]);
  // Also true when no account matches the parameters, in which case the statement of the current
  // account is shown.
  return { isSelected: account === undefined };
};

/** Without a card, the statement is the current account's. */
const StatementContainer = ({ card }: { card?: Card }) => {
  const account = useCurrentAccountsSelector();
  // The accounts are locked until the customer's data have been updated.
  const awaitsClientData = useSelector(({ profile }) => profile.showClientDetailsUpdate);

  // The card comes first, so its statement needs neither a current account nor updated customer
  // data.
  if (card) return <AccountStatementPane source={getCardSource(card)} card={card} monthCount={CARD_MONTHS} />;
  if (!account) return <WithoutAccount style={styles.alone} />;
  if (awaitsClientData) return <ClientDetailsUpdatePanel />;
  // The key gives each account and currency a fresh pane, so what was loaded for one is not
  // carried into another. The added one counts the current month: an account aged 0 months has one
  // month to show, one aged 5 has six.
  return (
    <AccountStatementPane
      key={account.accountNumber + account.currency}
      source={account}
      // From the month in which the account was opened.
      monthCount={account.accountAgeInMonths + 1}
    />
  );
};

const Loading = () => (
  <Screen scroll={false}>
    <FullScreenLoader />
  </Screen>
);

const Statement = ({ card, ...props }: Props & { card?: Card }) => {
  const { route, navigation } = props;
  const { isSelected } = useRequestedAccount(props);
  // Accounts already in the store are enough to begin with. The loaded profile is the other way
  // in, so that a customer without accounts sees that message and not an endless loader.
  const hasAccounts = useAccountsSelector().length > 0;
  const isProfileLoaded = useProfileLoadedSelector();
  // Repeats the conditions under which StatementContainer shows no bookings, so that no search
  // field stands above its messages. A change to one has to be made in the other.
  const isClosed = useSelector(
    ({ profile }) => !card && (!profile.currentAccount || profile.showClientDetailsUpdate),
  );
  // Kept here because it governs both the field and the header, which is hidden during a search.
  const [isSearchOpen, setSearchOpen] = useState(false);

  useParamOnce(route.params, 'shouldOpenProfileSheet', () => emit(Events.OPEN_PROFILE_SETTINGS_SHEET));

  if (!isSelected || !(hasAccounts || isProfileLoaded)) return <Loading />;
  return (
    <Screen
      title={<StatementTitle card={card} />}
      headerHidden={isSearchOpen}
      onLeave={card ? undefined : () => navigation.navigate('Overview')}
      scroll={false}
    >
      {isClosed ? null : (
        <AccountStatementSearch
          isOpen={isSearchOpen}
          handleFieldClick={() => setSearchOpen(true)}
          onClose={() => setSearchOpen(false)}
        />
      )}
      <StatementContainer card={card} />
    </Screen>
  );
};

const CardStatement = ({ cardNumber, ...props }: Props & { cardNumber: string }) => {
  // Until the card is found, the loader stands in for the statement, so Statement receives a card
  // or was meant to have none.
  const card = useCard(cardNumber);
  return card ? <Statement {...props} card={card} /> : <Loading />;
};

/**
 * The choice is made between two components, not inside one, because `useCard` is a hook and must
 * not be called conditionally.
 */
export const AccountStatementView = (props: Props) => {
  const { params } = props.route;
  return params.isAccountStatement ? (
    <Statement {...props} />
  ) : (
    <CardStatement {...props} cardNumber={params.cardNumber} />
  );
};

const styles = StyleSheet.create({
  alone: { margin: Sizing.spacer.base },
});
