// Vector drawings.
export { Circle, Path, Svg, Text as SvgText, TextPath } from 'react-native-svg';
