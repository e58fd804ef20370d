/** The browser's own SVG elements take the same props. */
export const Svg = 'svg';
export const Path = 'path';
export const Rect = 'rect';
export const Circle = 'circle';
export const SvgText = 'text';
export const TextPath = 'textPath';
