// The development sign-in. The flag is read inline, so that the bundler drops it from release builds.
import { lazy } from 'react';
import { developmentFeatures } from '@/core/network/endpoints';

export const MagicBubble =
  process.env.EXPO_PUBLIC_DEVELOPMENT === '1' && developmentFeatures
    ? lazy(async () => ({
        default: (await import('@/features/auth/screens/development/MagicBubble')).MagicBubble,
      }))
    : undefined;

export const MagicAuthenticationForm =
  process.env.EXPO_PUBLIC_DEVELOPMENT === '1' && developmentFeatures
    ? lazy(async () => ({
        default: (await import('@/features/auth/screens/development/MagicAuthenticationForm'))
          .MagicAuthenticationForm,
      }))
    : undefined;
