// Developers may sign in without a phone. The flag is read right here, so that the bundler sees that a release
// never gets there and leaves it all out.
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
