import { type Feature, linkTo } from '@/banking/navigation/routes';
import { ServiceNotAvailableScreen } from '@/ui/feedback/ServiceNotAvailableScreen';

type Params = {
  LimitsAndRightsOverview: { fromSettingsPane?: boolean } | undefined;
  LimitsAndRightsEdit: undefined;
  LimitsAndRightsCreate: undefined;
  LimitsAndRightsPersonDetails: object | undefined;
  LimitsAndRightsLimits: undefined;
  LimitsAndRightsAccountPermissions: undefined;
};

declare module '@/banking/navigation/routes' {
  interface StackParams extends Params {}
}

export const rights: Feature<Params> = {
  screens: {
    LimitsAndRightsOverview: ServiceNotAvailableScreen,
    LimitsAndRightsEdit: ServiceNotAvailableScreen,
    LimitsAndRightsCreate: ServiceNotAvailableScreen,
    LimitsAndRightsPersonDetails: ServiceNotAvailableScreen,
    LimitsAndRightsLimits: ServiceNotAvailableScreen,
    LimitsAndRightsAccountPermissions: ServiceNotAvailableScreen,
  },
  links: {
    LimitsAndRightsOverview: linkTo('LimitsAndRightsOverview'),
    LimitsAndRightsEdit: linkTo('LimitsAndRightsOverview'),
    LimitsAndRightsCreate: linkTo('LimitsAndRightsCreate'),
  },
};
