// Debounced search of a statement's bookings.

import { isAccountNumberLike, normalizeAccountNumber } from '@/banking/payments/orderValidation';
import { toSentAmount } from '@/core/money/typedAmount';
import { useSelector } from '@/core/store/store';
import { useDelayed } from '@/core/useDelayed';
import { manifest } from '@/platform/manifest';
import { useStatementSearch } from './statementQueries';
import type { StatementSource } from './statementSource';

const TYPING_PAUSE = 900;

const currencies = ['€', ...manifest.extra.supportedCurrencies];
const signOrCurrency = new RegExp(`^[-−]|\\s*(?:${currencies.join('|')})$`, 'gi');

/** Amounts and account numbers may be typed as they are shown: the bank finds "+2 088,17 EUR" as 2088.17. */
export const toKeyword = (text: string) => {
  const keyword = text.trim();
  // A plain number may be a reference, whose zeros count.
  if (/^\d+$/.test(keyword)) return keyword;
  const isAccountNumber = isAccountNumberLike(keyword) || /^[a-z]{2}\d{2}[\d\s]*$/i.test(keyword);
  if (isAccountNumber) return normalizeAccountNumber(keyword);
  const typed = keyword.replace(signOrCurrency, '');
  const amount = toSentAmount(typed);
  return (/[.,]\d{2}$/.test(typed) ? amount : amount.replace(/\.00$/, '')) || keyword;
};

export const useSearchResults = (source: StatementSource) => {
  const keyword = toKeyword(useSelector(({ search }) => search.searchQuery));
  const isTyping = keyword !== useDelayed(keyword, TYPING_PAUSE);
  const query = useStatementSearch(source, isTyping ? '' : keyword);
  return { ...query, data: keyword ? query.data : [], loading: isTyping || query.loading };
};
