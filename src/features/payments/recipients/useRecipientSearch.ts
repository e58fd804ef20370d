/*
 * Merges the saved suggestions with the phone-number matches from the store, filters them by the
 * text and returns the rows together with the suggestions query. A number that the search reports
 * as unknown is sent to the bank after a pause in typing. The first record found goes into the
 * store, comes back through the selector as a further candidate and so reaches the rows by a new
 * render.
 */
import { useEffect } from 'react';
import { ProfileType } from '@/core/enumerations';
import { directBank } from '@/core/graphql/bank';
import { addNamePaymentMatch } from '@/core/store/namePayment';
import { useIsLoggedInUser, useNamePaymentMatchesSelector } from '@/core/store/selectors';
import { dispatch, useSelector } from '@/core/store/store';
import { getAliasRecords } from '@/features/payments/aliases/aliasApi';
import { searchRecipients, takesStandingOrders } from './recipientSearch';
import { usePaymentSuggestions } from './suggestions';

const LOOKUP_DELAY = 500;

/** A failure isn't shown: pressing the number's row asks the bank again. */
const queryNamePayment = async (alias: string) => {
  const outcome = await getAliasRecords(directBank, alias);
  const [record] = outcome.ok ? outcome.data : [];
  // `alias` comes last, so the match is kept under the text that was looked up, whatever the
  // record itself holds.
  if (record) dispatch(addNamePaymentMatch({ ...record, alias }));
};

/** The recipients for a search text. An unknown phone number is looked up once the typing pauses. */
export const useRecipientSearch = (text: string, { forStandingOrder = false } = {}) => {
  const query = usePaymentSuggestions();
  const matches = useNamePaymentMatchesSelector();
  const isParent = useSelector(
    ({ profile }) => profile.currentProfile.profileType === ProfileType.AUTHORITY_TYPE_PARENT,
  );
  const showsContacts = useIsLoggedInUser() || isParent;

  const suggestions = query.data ?? [];
  const ofAccounts = suggestions.filter(forStandingOrder ? takesStandingOrders : ({ alias }) => !alias);
  const candidates = showsContacts && !forStandingOrder ? [...matches, ...suggestions] : ofAccounts;
  const { rows, unknownNumber } = searchRecipients(candidates, text, !forStandingOrder);

  useEffect(() => {
    if (!unknownNumber) return;
    // The cleanup cancels only a look-up that is still waiting: one already sent still adds its
    // match.
    const timer = setTimeout(() => void queryNamePayment(unknownNumber), LOOKUP_DELAY);
    return () => clearTimeout(timer);
  }, [unknownNumber]);

  return { query, rows };
};
