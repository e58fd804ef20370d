/*
 * Keys the screens of the sign-in offers by the names findOffer returns, so an offer's code can be
 * prefetched before it shows.
 */
import { lazyScreen } from '@/ui/navigation/lazyScreen';

export const offerScreens = {
  BiometricLogin: lazyScreen(
    async () =>
      (await import('@/features/auth/biometrics/registration/AskEnableBiometricsView'))
        .AskEnableBiometricsView,
  ),
  ExtendedLogin: lazyScreen(
    async () =>
      (await import('@/features/auth/screens/longSession/AskExtendedLoginView')).AskExtendedLoginView,
  ),
};
