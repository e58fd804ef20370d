import { type Feature, type LinkReader, linkTo } from '@/banking/navigation/routes';
import { IDENTIFIER, readFlag, readValue } from '@/core/links/linkQuery';
import { ServiceNotAvailableScreen } from '@/ui/feedback/ServiceNotAvailableScreen';

type Params = {
  DigitalSaverOverview: { agreementId?: string; shouldActivate?: boolean; refetch?: string } | undefined;
  DigitalSaverSettingsView: object | undefined;
  DigitalSaverCollectionSettingsView: object | undefined;
  DigitalSaverPaymentForm: object | undefined;
  DigitalSaverPaymentConfirmation: object | undefined;
  DigitalSaverTransactionsDetails: { id: string };
  RegisterDigitalSaverViewScreen: undefined;
};

declare module '@/banking/navigation/routes' {
  interface StackParams extends Params {}
}

const overview: LinkReader = (query) => {
  const agreementId = readValue(query, 'agreementId', IDENTIFIER);
  if (agreementId) return { name: 'DigitalSaverOverview', params: { agreementId } };
  return {
    name: 'moreTab',
    params: { shouldOpenDigitalSaverFlow: readFlag(query, 'shouldOpenDigitalSaverFlow') },
  };
};

export const saver: Feature<Params> = {
  screens: {
    DigitalSaverOverview: ServiceNotAvailableScreen,
    DigitalSaverSettingsView: ServiceNotAvailableScreen,
    DigitalSaverCollectionSettingsView: ServiceNotAvailableScreen,
    DigitalSaverPaymentForm: ServiceNotAvailableScreen,
    DigitalSaverPaymentConfirmation: ServiceNotAvailableScreen,
    DigitalSaverTransactionsDetails: ServiceNotAvailableScreen,
    RegisterDigitalSaverViewScreen: ServiceNotAvailableScreen,
  },
  links: {
    DigitalSaverOverview: overview,
    RegisterDigitalSaverView: linkTo('RegisterDigitalSaverViewScreen'),
  },
};
