// The phone's display, measured once on first use.
import { Dimensions } from 'react-native';

const SMALLEST_TABLET_SIDE = 600;
const screen = Dimensions.get('screen');

export const display = {
  width: screen.width,
  height: screen.height,
  windowHeight: Dimensions.get('window').height,
  isTablet: Math.min(screen.width, screen.height) >= SMALLEST_TABLET_SIDE,
};
