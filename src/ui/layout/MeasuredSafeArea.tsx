/*
 * Measures the insets, converts them with `insetsOf` and passes them down through a context.
 * Starting from `firstMetrics` lets the children render before the first measurement arrives.
 */
import type { PropsWithChildren } from 'react';
import { SafeAreaProvider, useSafeAreaInsets } from 'react-native-safe-area-context';
import { firstMetrics } from './firstMetrics';
import { CustomSafeAreaContext, insetsOf } from './safeArea';

/**
 * A component of its own, because the hook has to run below the provider.
 */
const Insets = ({ children }: PropsWithChildren) => (
  <CustomSafeAreaContext value={insetsOf(useSafeAreaInsets())}>{children}</CustomSafeAreaContext>
);

/** Measures the safe area for all that it contains. */
export const MeasuredSafeArea = ({ children }: PropsWithChildren) => (
  <SafeAreaProvider initialMetrics={firstMetrics}>
    <Insets>{children}</Insets>
  </SafeAreaProvider>
);
