// Vector drawings.
export { Circle, Path, Rect, Svg, Text as SvgText, TextPath } from 'react-native-svg';
