/*
 * Describes the accounts feature to the navigation: the parameters of its screens, the screens
 * themselves, loaded on first use, and the readers that turn a link's query into a route. Account
 * numbers, currencies and transaction ids from a link are read against patterns, and flags and
 * codes are narrowed to fixed values before they become parameters.
 */
import { type Feature, type LinkReader, linkTo } from '@/banking/navigation/routes';
import { IDENTIFIER, readFlag, readValue } from '@/core/links/linkQuery';
import { lazyScreen } from '@/ui/navigation/lazyScreen';
import type { ClaimsType } from './claims/claims';

type Params = {
  AccountDetails: undefined;
  OptionsSelectView: undefined;
  Debts: { type?: ClaimsType } | undefined;
  Statement:
    | {
        /** False for a card's statement. */
        isAccountStatement: true;
        /** The current account when absent. */
        accountNumber?: string;
        /**
         * Belongs with `accountNumber`: the statement screen looks the account up by both.
         */
        currency?: string;
        /**
         * Handled once by the statement screen, which then emits the event for the profile
         * settings sheet.
         */
        shouldOpenProfileSheet?: boolean;
      }
    | { isAccountStatement: false; cardNumber: string; shouldOpenProfileSheet?: boolean };
  /**
   * Three identifiers are required, and they are all that a link supplies. The optional rest has
   * to come from a caller inside the app.
   */
  AccountStatementDetails: {
    transactionId: string;
    accountNumber: string;
    currency: string;
    cardNumber?: string;
    intRefKind?: number;
    disableStartNewPayment?: boolean;
    /** The rest describes a reservation, for which the bank has no details beyond its statement row. */
    isReservation?: boolean;
    operationClass?: string;
    amount?: string;
    beneficiaryName?: string;
    description?: string;
    valueDate?: string;
    terminalLocation?: string;
    beneficiaryAccountNumber?: string;
  };
};

declare module '@/banking/navigation/routes' {
  // Declaration merging adds these screens to the shared parameter types, so a screen added to
  // `Params` is known there without a second entry.
  interface StackParams extends Params {}
  interface TabParams {
    overviewTab:
      | {
          shouldOpenProfileSheet?: boolean;
          /**
           * The text 'true', not a boolean: the link reader below yields it when the flag is set.
           */
          shouldOpenMessages?: 'true';
          shouldShowIncomeOvertake?: 'true';
          campaign?: 'incomeOvertake';
          shouldStartDebitCardOrdering?: boolean;
        }
      | undefined;
  }
}

/**
 * A campaign other than 'incomeOvertake' is dropped, so the screen never receives an unknown name
 * from a link.
 */
const home: LinkReader = (query) => ({
  name: 'overviewTab',
  params: {
    shouldOpenMessages: readFlag(query, 'shouldOpenMessages') && 'true',
    shouldShowIncomeOvertake: readFlag(query, 'shouldShowIncomeOvertake') && 'true',
    campaign: query.get('campaign') === 'incomeOvertake' ? 'incomeOvertake' : undefined,
  },
});

/**
 * The number must have the form of an IBAN: two capitals, two digits, then 1 to 30 capitals or
 * digits, at most 34 characters in all. Small letters or spaces do not match.
 */
const readAccount = (query: URLSearchParams) => ({
  accountNumber: readValue(query, 'accountNumber', /^[A-Z]{2}\d{2}[A-Z\d]{1,30}$/),
  currency: readValue(query, 'currency', /^[A-Z]{3}$/),
});

/**
 * `isAccountStatement` is fixed to true, so this link cannot open a card's statement. An account
 * that could not be read leaves the current one in place.
 */
const statement: LinkReader = (query) => ({
  name: 'Statement',
  params: { isAccountStatement: true, ...readAccount(query) },
});

/** The link only identifies the transaction; everything shown comes from the bank. */
const transaction: LinkReader = (query) => {
  const transactionId = readValue(query, 'transactionId', IDENTIFIER);
  const { accountNumber, currency } = readAccount(query);
  // Details need all three values. If one is missing, the link still leads to the statement, with
  // whatever part of the account was readable.
  if (!transactionId || !accountNumber || !currency) return statement(query);
  return { name: 'AccountStatementDetails', params: { transactionId, accountNumber, currency } };
};

/**
 * Maps the text in a link to the numeric type that the Debts screen expects.
 */
const claimsTypes = { '0': 0, '1': 1 } as const;

const debts: LinkReader = (query) => {
  // Comparing with both literals narrows the type for the lookup. Any other text, or none, opens
  // Debts without a type.
  const type = query.get('typeString');
  return { name: 'Debts', params: { type: type === '0' || type === '1' ? claimsTypes[type] : undefined } };
};

/**
 * One constant serves both the export and the Statement route, so both use the same lazy
 * component.
 */
export const AccountStatementView = lazyScreen(
  async () => (await import('./statement/AccountStatementView')).AccountStatementView,
);

export const accounts: Feature<Params> = {
  screens: {
    AccountDetails: lazyScreen(async () => (await import('./details/AccountDetailsView')).AccountDetailsView),
    OptionsSelectView: lazyScreen(async () => (await import('./StockOptions')).OptionsSelectView),
    Debts: lazyScreen(async () => (await import('./claims/DebtsView')).DebtsView),
    Statement: AccountStatementView,
    AccountStatementDetails: lazyScreen(
      async () => (await import('./transaction/AccountStatementDetailsView')).AccountStatementDetailsView,
    ),
  },
  links: {
    Overview: home,
    AccountDetails: linkTo('AccountDetails'),
    OptionsSelectView: linkTo('OptionsSelectView'),
    Debts: debts,
    Statement: statement,
    AccountStatementDetails: transaction,
  },
};
