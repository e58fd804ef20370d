import { type Feature, type LinkReader, linkTo, type Tab } from '@/banking/navigation/routes';
import { readFlag, readValue } from '@/core/links/linkQuery';
import { ServiceNotAvailableScreen } from '@/ui/feedback/ServiceNotAvailableScreen';
import { ServiceNotAvailableView } from '@/ui/feedback/ServiceNotAvailableView';

type Params = {
  DepositDetailsView: object | undefined;
  ChildDepositDetailsView: object | undefined;
  ChildDepositSettingsView: object | undefined;
  /** The term in whole months, as text. */
  CreateDeposit: { periodInMonths?: string } | undefined;
  CreateDepositForm: object | undefined;
  CreateDepositInfo: object | undefined;
  ChildCreateDeposit: object | undefined;
  DepositTransactions: object | undefined;
};

declare module '@/banking/navigation/routes' {
  interface StackParams extends Params {}
  interface TabParams {
    moreTab: { refetch?: string; shouldOpenDigitalSaverFlow?: boolean; pillar?: string } | undefined;
  }
}

const saving: LinkReader = (query) => ({
  name: 'moreTab',
  params: {
    pillar: readValue(query, 'pillar', /^[23]$/),
    shouldOpenDigitalSaverFlow: readFlag(query, 'shouldOpenDigitalSaverFlow'),
  },
});

const createDeposit: LinkReader = (query) => ({
  name: 'CreateDeposit',
  params: { periodInMonths: readValue(query, 'periodInMonths', /^[1-9]\d{0,2}$/) },
});

export const savingTab: Tab<'moreTab'> = {
  screen: ServiceNotAvailableView,
  details: 'tabNavigation.deposits',
};

export const deposits: Feature<Params> = {
  screens: {
    DepositDetailsView: ServiceNotAvailableScreen,
    ChildDepositDetailsView: ServiceNotAvailableScreen,
    ChildDepositSettingsView: ServiceNotAvailableScreen,
    CreateDeposit: ServiceNotAvailableScreen,
    CreateDepositForm: ServiceNotAvailableScreen,
    CreateDepositInfo: ServiceNotAvailableScreen,
    ChildCreateDeposit: ServiceNotAvailableScreen,
    DepositTransactions: ServiceNotAvailableScreen,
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
