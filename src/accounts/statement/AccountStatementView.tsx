// The statement of the current account or of a card, with a search through all of its bookings.
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { Card } from '../../core/store/cardRecords';
import { selectCurrentAccount } from '../../core/store/profile';
import {
  useAccountsSelector,
  useCurrentAccountsSelector,
  useProfileLoadedSelector,
  useTheAccountSelector,
} from '../../core/store/selectors';
import { dispatch } from '../../core/store/store';
import { useTranslation } from '../../i18n/useTranslation';
import { FullScreenLoader } from '../../ui/FullScreenLoader';
import { MotionView } from '../../ui/motion';
import { useCustomSafeAreaInsets } from '../../ui/safeArea';
import { Sizing } from '../../ui/sizing';
import { useTheme } from '../../ui/theme';
import { Typography } from '../../ui/typography';
import { useTransition } from '../../ui/useTransition';
import { announceAccount } from '../announceAccount';
import { AccountStatementPane } from './AccountStatementPane';
import { AccountStatementSearch } from './AccountStatementSearch';
import { HEADER_HEIGHT, StatementHeader } from './StatementHeader';
import { getCardSource } from './statementSource';

/** A card's statement goes back so far. */
const CARD_MONTHS = 6;

/** Selects the account that the screen was opened for, once: what the user selects afterwards stands. */
const useRequestedAccount = (accountNumber = '', currency = '') => {
  const account = useTheAccountSelector(accountNumber, currency);
  // Undefined as long as no such account is found. The currency is part of it, so the same number
  // in EUR and in USD makes two requests.
  const request = account && accountNumber + currency;
  // The last request that was carried out.
  const [followed, setFollowed] = useState<string>();
  // Depends on the request and not on the account: a refreshed record of the same account would
  // otherwise select it again, over what the user has chosen since.
  useEffect(() => {
    if (!account) return;
    dispatch(selectCurrentAccount(account));
    announceAccount(account);
    setFollowed(request);
  }, [request]);
  // Without a matching account there is nothing to wait for, so this is true. With one, it is
  // false on the first render, as `followed` is still unset, and true once the effect has run. A
  // request for another account makes it false again until that one is selected.
  return { isSelected: request === undefined || request === followed };
};

/**
 * A card comes before the selected account, which its statement doesn't need.
 */
const StatementContainer = ({ card }: { card?: Card }) => {
  const account = useCurrentAccountsSelector();
  const { textIconPrimary } = useTheme().colorThemeTokens;
  const { t } = useTranslation();

  if (card) return <AccountStatementPane source={getCardSource(card)} card={card} monthCount={CARD_MONTHS} />;
  // The parent shows a loader until there are accounts or the profile has loaded, so this text
  // doesn't flash up during loading.
  if (!account) return <Text style={[styles.noAccounts, { color: textIconPrimary }]}>{t('noAccounts')}</Text>;
  // The key mounts a new pane for each account and currency, so no state of the previous account's
  // pane carries over. An account opened this month has an age of 0 and still gets one month.
  return (
    <AccountStatementPane
      key={account.accountNumber + account.currency}
      source={account}
      monthCount={Math.max(account.accountAgeInMonths, 1)}
    />
  );
};

interface Props {
  /**
   * When given, the statement is this card's, whichever account is selected.
   */
  card?: Card;
  /** The account to select. */
  accountNumber?: string;
  /**
   * Needed along with the number, as accounts are told apart by both.
   */
  currency?: string;
  /** Takes the place of the bookings. */
  children?: ReactNode;
}

export const AccountStatementView = ({ card, accountNumber, currency, children }: Props) => {
  // Accounts that are already there are enough to go on with; an empty list is believed only once
  // the profile has loaded.
  const hasAccounts = useAccountsSelector().length > 0;
  const isProfileLoaded = useProfileLoadedSelector();
  const { isSelected } = useRequestedAccount(accountNumber, currency);
  const [isSearchOpen, setSearchOpen] = useState(false);
  const sliding = useTransition(['height'], 400);
  const { top } = useCustomSafeAreaInsets();
  const { backgroundChampDefault } = useTheme().colorThemeTokens;

  // Holding back until the requested account is selected keeps the previously selected one from
  // showing first. The return has to stay below all the hooks, which React needs in the same order
  // at each render.
  if (!isSelected || !(hasAccounts || isProfileLoaded)) return <FullScreenLoader />;
  // Opening the search removes the header's content at once, while its box slides from
  // HEADER_HEIGHT to 0 and the rest moves up. Given `children`, the search goes as well as the
  // bookings, and only the header stays.
  return (
    <View style={[styles.screen, { backgroundColor: backgroundChampDefault, paddingTop: top }]}>
      <MotionView style={[styles.header, sliding, { height: isSearchOpen ? 0 : HEADER_HEIGHT }]}>
        {isSearchOpen ? null : <StatementHeader card={card} />}
      </MotionView>
      {children ?? (
        <>
          <AccountStatementSearch
            isOpen={isSearchOpen}
            handleFieldClick={() => setSearchOpen(true)}
            onClose={() => setSearchOpen(false)}
          />
          <StatementContainer card={card} />
        </>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1 },
  header: { overflow: 'hidden' },
  noAccounts: { ...Typography.paragraphText.P16, margin: Sizing.spacer.large, textAlign: 'center' },
});
