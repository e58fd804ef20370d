import { lazyScreen } from '@/ui/navigation/lazyScreen';

/** It opens by itself, and its request ends after two minutes, so its code is loaded ahead. */
export const PendingRequestView = lazyScreen(
  async () =>
    (await import('@/features/auth/biometrics/requests/PendingBiometricServiceView'))
      .PendingBiometricServiceView,
);
