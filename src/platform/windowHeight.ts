// The height of the application's window, in points. The keyboard lies over it.
import { useWindowDimensions } from 'react-native';

export const useWindowHeight = () => useWindowDimensions().height;
