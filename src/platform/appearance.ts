// The phone's own light or dark appearance.
import { Appearance } from 'react-native';

export const isSystemDark = () => Appearance.getColorScheme() === 'dark';

export const addAppearanceListener = (listener: () => void) => Appearance.addChangeListener(listener);
