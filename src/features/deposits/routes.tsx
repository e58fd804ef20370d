/*
 * Ties the deposit screens to navigation: it types their parameters, loads each screen's module
 * through a dynamic import, and turns links into a screen name with checked parameters. The
 * parameter types are merged into the app's shared navigation types, so `navigate` calls elsewhere
 * are checked against them. Link values pass through a pattern or a flag reader first. Links to
 * later steps of making a deposit lead to its first step, because the readers carry no terms or
 * agreement.
 */
import { type Feature, type LinkReader, linkTo, type Tab } from '@/banking/navigation/routes';
import { readFlag, readValue } from '@/core/links/linkQuery';
import { lazyScreen } from '@/ui/navigation/lazyScreen';
import type { ChoicesMade, NewTermDeposit, Terms } from './term/termRules';

// A screen that is opened without its parameters leads to the tab.
type Params = {
  DepositDetailsView: { agreementId: string } | undefined;
  ChildDepositDetailsView: { id: string } | undefined;
  ChildDepositSettingsView: { id: string } | undefined;
  /** The term in whole months, as text. */
  CreateDeposit: { periodInMonths?: string; choices?: ChoicesMade } | undefined;
  CreateDepositForm: { terms: Terms; choices?: ChoicesMade } | undefined;
  /** What a new agreement is to hold, or one to conclude that the bank has already. */
  CreateDepositInfo: NewTermDeposit | { agreementId: string } | undefined;
  ChildCreateDeposit: undefined;
  DepositTransactions: { id: string } | undefined;
};

/**
 * Merges with the interfaces declared in that module instead of replacing them. A screen added to
 * `Params` is thereby known to the whole app, and `Feature<Params>` ties the same names to the
 * screens below.
 */
declare module '@/banking/navigation/routes' {
  interface StackParams extends Params {}
  interface TabParams {
    moreTab: { refetch?: string; shouldOpenDigitalSaverFlow?: boolean; pillar?: string } | undefined;
  }
}

/**
 * The pattern admits exactly the two pillars that the pension tab tells apart. Several link names
 * share this reader, so each of them can carry a pillar or the saver flag.
 */
const saving: LinkReader = (query) => ({
  name: 'moreTab',
  params: {
    pillar: readValue(query, 'pillar', /^[23]$/),
    shouldOpenDigitalSaverFlow: readFlag(query, 'shouldOpenDigitalSaverFlow'),
  },
});

/**
 * Accepts 1 to 999 without a leading zero: '6' and '120' fit, '0', '06' and '1000' don't. This
 * checks the shape only; a term such as '121' fits as well and is left to the rules for the
 * period.
 */
const createDeposit: LinkReader = (query) => ({
  name: 'CreateDeposit',
  params: { periodInMonths: readValue(query, 'periodInMonths', /^[1-9]\d{0,2}$/) },
});

/**
 * The module is imported inside the function, so the tab's code is needed only when the function
 * is called.
 */
export const savingTab: Tab<'moreTab'> = {
  screen: lazyScreen(async () => (await import('./tab/MoreActionsView')).MoreActionsView),
  details: 'tabNavigation.deposits',
};

export const deposits: Feature<Params> = {
  screens: {
    DepositDetailsView: lazyScreen(
      async () => (await import('./details/DepositDetailsView')).DepositDetailsView,
    ),
    ChildDepositDetailsView: lazyScreen(
      async () => (await import('./child/ChildDepositDetailsView')).ChildDepositDetailsView,
    ),
    ChildDepositSettingsView: lazyScreen(
      async () => (await import('./child/ChildDepositSettingsView')).ChildDepositSettingsView,
    ),
    CreateDeposit: lazyScreen(async () => (await import('./term/CreateDepositView')).CreateDepositView),
    CreateDepositForm: lazyScreen(
      async () => (await import('./term/CreateDepositFormView')).CreateDepositFormView,
    ),
    CreateDepositInfo: lazyScreen(
      async () => (await import('./term/CreateDepositInfoView')).CreateDepositInfoView,
    ),
    ChildCreateDeposit: lazyScreen(
      async () => (await import('./child/ChildCreateDepositView')).ChildCreateDepositView,
    ),
    DepositTransactions: lazyScreen(
      async () => (await import('./statement/DepositTransactionsView')).DepositTransactionsView,
    ),
  },
  links: {
    More: saving,
    Deposits: saving,
    Pensaro: saving,
    DepositTransactions: saving,
    CreateDeposit: createDeposit,
    CreateDepositForm: createDeposit,
    CreateDepositInfo: createDeposit,
    ChildCreateDeposit: linkTo('ChildCreateDeposit'),
  },
};
