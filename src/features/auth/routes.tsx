/*
 * Declares two screens about long sessions and the links that lead to them. Each screen's module
 * is imported only when its loader runs, and the offers for biometric and extended login have no
 * screen here but lead to the overview tab.
 */
import { type Feature, linkTo } from '@/banking/navigation/routes';
import { lazyScreen } from '@/ui/navigation/lazyScreen';

type Params = {
  LockPhoneScreen: undefined;
  ExtendedLoginNotAllowed: { hasMessageForSharing?: boolean } | undefined;
};

/**
 * Merges these parameters into the application-wide list, so navigation to both screens is
 * type-checked.
 */
declare module '@/banking/navigation/routes' {
  interface StackParams extends Params {}
}

export const auth: Feature<Params> = {
  screens: {
    LockPhoneScreen: lazyScreen(
      async () => (await import('./screens/longSession/LockPhoneScreenView')).LockPhoneScreenView,
    ),
    ExtendedLoginNotAllowed: lazyScreen(
      async () =>
        (await import('./screens/longSession/ExtendedLoginNotAllowedView')).ExtendedLoginNotAllowedView,
    ),
  },
  links: {
    // An offer opens by itself as soon as it can be accepted.
    BiometricLogin: linkTo('overviewTab'),
    ExtendedLogin: linkTo('overviewTab'),
    LockPhoneScreen: linkTo('LockPhoneScreen'),
    ExtendedLoginNotAllowed: linkTo('ExtendedLoginNotAllowed'),
  },
};
