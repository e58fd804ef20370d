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
const signOrCurrency = new RegExp(`^[-−+]|\\s*(?:${currencies.join('|')})$`, 'gi');

/** Other blanks aren't part of an amount: "03 2026" is a month, "+372 5551234" a phone number. */
const amount = /^(\d+|[1-9]\d{0,2}(\s\d{3})+)([.,]\d{0,2})?$/;

/** Amounts and account numbers may be typed as they are shown: the bank finds "+2 088,17 EUR" as 2088.17. */
export const toKeyword = (text: string) => {
  const keyword = text.trim();
  const isAccountNumber = isAccountNumberLike(keyword) || /^[a-z]{2}\d{2}[\d\s]*$/i.test(keyword);
  if (isAccountNumber) return normalizeAccountNumber(keyword);
  const typed = keyword.replace(signOrCurrency, '');
  if (amount.test(typed)) return typed.replace(/\s/g, '').replace(',', '.');
  // Others write "1.250,50" or "1,250.50".
  return (/\s/.test(typed) ? '' : toSentAmount(typed)) || keyword;
};

export const useSearchResults = (source: StatementSource) => {
  const keyword = toKeyword(useSelector(({ search }) => search.searchQuery));
  const isTyping = keyword !== useDelayed(keyword, TYPING_PAUSE);
  const query = useStatementSearch(source, isTyping ? '' : keyword);
  return { ...query, data: keyword ? query.data : [], loading: isTyping || query.loading };
};
