// The phone's display, measured once on first use.
import { reloadAppAsync } from 'expo';
import { Dimensions } from 'react-native';
import { noop } from '@/core/values';

const SMALLEST_TABLET_SIDE = 600;
const screen = Dimensions.get('screen');
const window = Dimensions.get('window');

/** The application stays upright, but a message may have started it while the phone lay on its side. */
const width = Math.min(screen.width, screen.height);

export const display = {
  width,
  height: Math.max(screen.width, screen.height),
  windowHeight: Math.max(window.width, window.height),
  isTablet: width >= SMALLEST_TABLET_SIDE,
};

// Every size follows from these, so another one, chosen in the phone's settings, needs a new start.
Dimensions.addEventListener('change', (now: { screen: typeof screen }) => {
  if (now.screen.scale !== screen.scale) reloadAppAsync().catch(noop);
});
