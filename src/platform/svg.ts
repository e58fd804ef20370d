// Vector drawings.
import { Circle, Ellipse, Line, Path, Polygon, Polyline, Rect } from 'react-native-svg';

export { Svg, Text as SvgText, TextPath } from 'react-native-svg';
export { Circle, Path, Rect };

/** What the icon set draws with. */
export const shapes = {
  circle: Circle,
  ellipse: Ellipse,
  line: Line,
  path: Path,
  polygon: Polygon,
  polyline: Polyline,
  rect: Rect,
};
