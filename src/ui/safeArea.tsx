// How far a screen's content keeps from the edges of the phone.
import { createContext, type ReactNode, useContext } from 'react';
import { StatusBar } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Sizing } from './sizing';

/**
 * Also the base of the computed insets below, whose left and right therefore stay 0.
 */
const noInsets = { top: 0, left: 0, bottom: 0, right: 0 };

/**
 * A reader with no CustomSafeArea above it gets zeros, not the device's insets.
 */
export const CustomSafeAreaContext = createContext(noInsets);

export const useCustomSafeAreaInsets = () => useContext(CustomSafeAreaContext);

export const CustomSafeArea = ({ children }: { children: ReactNode }) => {
  const { bottom } = useSafeAreaInsets();
  // StatusBar.currentHeight exists only on Android, so elsewhere the top is the base spacer alone.
  // A bottom inset of 0, as on a phone with hardware keys, becomes the large spacer, so content
  // never touches the edge.
  const insets = {
    ...noInsets,
    top: Sizing.spacer.base + (StatusBar.currentHeight ?? 0),
    bottom: bottom || Sizing.spacer.large,
  };
  return <CustomSafeAreaContext value={insets}>{children}</CustomSafeAreaContext>;
};
