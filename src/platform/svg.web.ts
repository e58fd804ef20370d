/** The browser's own SVG elements take the same props. */
export const Svg = 'svg';
export const Path = 'path';
export const Rect = 'rect';
export const Circle = 'circle';
export const SvgText = 'text';
export const TextPath = 'textPath';

export const shapes = {
  circle: Circle,
  ellipse: 'ellipse',
  line: 'line',
  path: Path,
  polygon: 'polygon',
  polyline: 'polyline',
  rect: Rect,
} as const;
