/** A browser draws them by itself, and takes the same properties. */
export const Svg = 'svg';
export const Path = 'path';
export const Circle = 'circle';
