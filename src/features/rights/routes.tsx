/*
 * Registers the screens for rights with the navigation and says which screen each link opens.
 * Every screen comes through `lazyScreen` and a dynamic import, so its module is requested when
 * the loader runs, not when this one is evaluated. `Params` holds the two sides together: it types
 * the feature and is merged into the stack parameters.
 */
import { type Feature, linkTo } from '@/banking/navigation/routes';
import { lazyScreen } from '@/ui/navigation/lazyScreen';

type Params = {
  LimitsAndRightsOverview: { fromSettingsPane?: boolean } | undefined;
  /**
   * `undefined` is allowed, so a caller can open this screen without an authority id.
   */
  LimitsAndRightsEdit: { authorityId: number } | undefined;
  LimitsAndRightsCreate: undefined;
  LimitsAndRightsPersonDetails: undefined;
  LimitsAndRightsLimits: undefined;
  LimitsAndRightsAccountPermissions: undefined;
};

/**
 * Interface merging makes these names and parameters known to code that uses `StackParams`.
 */
declare module '@/banking/navigation/routes' {
  interface StackParams extends Params {}
}

/**
 * A link named `LimitsAndRightsEdit` lands on the overview, and the last three screens have no
 * link.
 */
export const rights: Feature<Params> = {
  screens: {
    LimitsAndRightsOverview: lazyScreen(
      async () => (await import('./overview/LimitsAndRightsSettingsView')).LimitsAndRightsSettingsView,
    ),
    LimitsAndRightsEdit: lazyScreen(
      async () => (await import('./editor/LimitsAndRightsEditView')).LimitsAndRightsEditView,
    ),
    LimitsAndRightsCreate: lazyScreen(
      async () => (await import('./add/LimitsAndRightsCreateView')).LimitsAndRightsCreateView,
    ),
    LimitsAndRightsPersonDetails: lazyScreen(
      async () => (await import('./add/LimitsAndRightsPersonDetailsView')).LimitsAndRightsPersonDetailsView,
    ),
    LimitsAndRightsLimits: lazyScreen(
      async () => (await import('./add/LimitsAndRightsLimitsView')).LimitsAndRightsLimitsView,
    ),
    LimitsAndRightsAccountPermissions: lazyScreen(
      async () =>
        (await import('./add/LimitsAndRightsAccountPermissionsView')).LimitsAndRightsAccountPermissionsView,
    ),
  },
  links: {
    LimitsAndRightsOverview: linkTo('LimitsAndRightsOverview'),
    LimitsAndRightsEdit: linkTo('LimitsAndRightsOverview'),
    LimitsAndRightsCreate: linkTo('LimitsAndRightsCreate'),
  },
};
