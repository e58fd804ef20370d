// Stands in for react-native-svg under the icon set in the browser, whose own elements take the same props.
// See metro.config.cjs and vitest.config.ts.
import { createElement, type SVGProps } from 'react';

export const Svg = ({ testID: _, ...props }: SVGProps<SVGSVGElement> & { testID?: string }) =>
  createElement('svg', props);
export const Path = 'path';
export const Circle = 'circle';
export const Ellipse = 'ellipse';
export const Line = 'line';
export const Polygon = 'polygon';
export const Polyline = 'polyline';
export const Rect = 'rect';
