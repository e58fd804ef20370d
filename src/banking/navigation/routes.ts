// What a feature's `routes.tsx` is made of. Each of them adds its screens' parameters to the interfaces below, so
// `navigation.navigate(name, params)` is checked everywhere without one feature importing another.
import type { Route } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';
import type { PlainTextKey } from '@/i18n/keys';

/** The screens that open over the tabs. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface StackParams {}

/** The tabs. A tab can be navigated to by name from any screen. */
// biome-ignore lint/suspicious/noEmptyInterface: filled by declaration merging
export interface TabParams {}

export type Routes = StackParams & TabParams;

/** The navigators need a type with an implicit index signature, which an interface lacks. */
type ParamList = { [Name in keyof ReactNavigation.RootParamList]: ReactNavigation.RootParamList[Name] };

export type ScreenProps<Name extends keyof Routes> = {
  route: Route<Name, Routes[Name]>;
  navigation: NativeStackNavigationProp<ParamList, Name>;
};

/** A screen together with its parameters. */
export type Destination =
  | { name: keyof Routes; params?: undefined }
  | { [Name in keyof Routes]: { name: Name; params?: Routes[Name] } }[keyof Routes];

/** Reads a link's query. Anybody can write a link: a parameter that isn't read here reaches no screen. */
export type LinkReader = (query: URLSearchParams) => Destination;

/** A link that takes no parameters. */
export const linkTo =
  (name: keyof Routes): LinkReader =>
  () => ({ name });

/** A `lazyScreen`. */
type Prefetched = { prefetch: () => Promise<unknown> };

export type Tab<Name extends keyof TabParams> = {
  /** Rendered below the main header. */
  screen: ComponentType<ScreenProps<Name>> & Prefetched;
  /** Shown under the customer's name in the header. */
  details?: PlainTextKey;
  showAccountSelect?: boolean;
};

export type Feature<Params = unknown> = {
  screens: { [Name in keyof Params & keyof StackParams]: ComponentType<ScreenProps<Name>> };
  /** By path. A screen that needs a record or an earlier step leads to where its flow begins. */
  links?: { [path: string]: LinkReader };
  /** Mounted beside the screens once a profile has loaded, and anew for each customer. They never delay a screen. */
  loaders?: (ComponentType & Prefetched)[];
};

declare global {
  namespace ReactNavigation {
    interface RootParamList extends Routes {}
  }
}
