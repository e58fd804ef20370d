// A ring chart, clockwise from the top and in the order given, around any content.
import { arc, type PieArcDatum, pie } from 'd3-shape';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Path, Svg } from '@/platform/svg';
import type { Slice } from './statisticsRules';

/**
 * The inner radius as a share of the outer one: a size of 240 gives radii of 120 and 100.8, so a
 * ring 19.2 thick.
 */
const HOLE = 0.84;
const PAD_ANGLE = 0.015;
/**
 * Fixed so that the gap does not grow with the chart: 0.015 × 100 is 1.5 units at any size.
 */
const PAD_RADIUS = 100;

/**
 * Without sort(null), d3 would place the largest value first and lose the given order.
 */
const layOut = pie<Slice>()
  .value(({ value }) => value)
  .sort(null);

export const Doughnut = ({
  size,
  slices,
  children,
}: {
  size: number;
  slices: Slice[];
  children: ReactNode;
}) => {
  // Arcs are drawn around the point 0,0, so the viewBox starts at minus the radius to put that
  // point in the middle.
  const radius = size / 2;
  const outline = arc<PieArcDatum<Slice>>()
    .outerRadius(radius)
    .innerRadius(HOLE * radius)
    .padAngle(PAD_ANGLE)
    .padRadius(PAD_RADIUS);
  return (
    <View style={[styles.hole, { width: size, height: size, padding: size / 8 }]}>
      <View aria-hidden style={StyleSheet.absoluteFill}>
        <Svg width={size} height={size} viewBox={`${-radius} ${-radius} ${size} ${size}`}>
          {layOut(slices).map((sector) => (
            <Path key={sector.data.key} d={outline(sector) ?? ''} fill={sector.data.color} />
          ))}
        </Svg>
      </View>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({ hole: { alignItems: 'center', justifyContent: 'center' } });
