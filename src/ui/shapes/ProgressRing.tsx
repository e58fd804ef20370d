// A circular gauge: an arc that starts at the top and grows clockwise, around any content.
import { type ReactNode, useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Path, Svg } from '@/platform/svg';
import { MotionView } from '@/ui/motion/motion';
import { useTransition } from '@/ui/motion/useTransition';

interface Props {
  size: number;
  lineWidth: number;
  /** Clamped to 0..100. NaN draws no arc. */
  percentage: number;
  color: string;
  trackColor: string;
  style?: StyleProp<ViewStyle>;
  /** Centred in the hole. */
  children?: ReactNode;
}

const FILL_DURATION = 1000;

export const clampPercentage = (percentage: number) => Math.min(Math.max(percentage || 0, 0), 100);

// The arc is two clipped half rings that rotate into view, so the platform animates it with transforms alone.
export const ProgressRing = ({ size, lineWidth, percentage, color, trackColor, style, children }: Props) => {
  const transition = useTransition(['transform'], FILL_DURATION);
  const [hasAppeared, setHasAppeared] = useState(false);

  useEffect(() => {
    const frame = requestAnimationFrame(() => setHasAppeared(true));
    return () => cancelAnimationFrame(frame);
  }, []);

  const fill = clampPercentage(percentage);
  const angle = hasAppeared ? fill * 3.6 : 0;
  const center = size / 2;
  const radius = center - lineWidth / 2;
  const box = { width: size, height: size };
  const round = { borderRadius: center };
  const turned = (degrees: number) => [
    styles.layer,
    box,
    { transform: [{ rotate: `${degrees}deg` }] },
    transition,
  ];

  // The caps alone cover a very short arc, whose halves would show as a hairline at the bottom.
  const isDot = (2 * Math.PI * radius * fill) / 100 < lineWidth / 4;
  const halfArc = isDot ? null : (
    <View style={[styles.clip, { left: center, width: center, height: size }]}>
      <MotionView style={[turned(angle / 2), { left: -center }]}>
        <Svg width={size} height={size} fill="none">
          <Path
            d={`M${center} ${center + radius}A${radius} ${radius} 0 0 1 ${center} ${center - radius}`}
            stroke={color}
            strokeWidth={lineWidth}
          />
        </Svg>
      </MotionView>
    </View>
  );
  const cap = (
    <View style={[styles.cap, round, { width: lineWidth, height: lineWidth, backgroundColor: color }]} />
  );

  return (
    <View style={[styles.ring, box, { padding: lineWidth }, style]}>
      <View aria-hidden style={[styles.layer, styles.drawing, box, round]}>
        <View style={[box, round, { borderWidth: lineWidth, borderColor: trackColor }]} />
        {fill > 0 ? (
          <>
            <View style={[styles.layer, box]}>
              {halfArc}
              {cap}
            </View>
            <MotionView style={turned(angle / 2)}>
              {halfArc}
              {cap}
            </MotionView>
            <MotionView style={turned(angle)}>{cap}</MotionView>
          </>
        ) : null}
      </View>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({
  ring: { alignItems: 'center', justifyContent: 'center' },
  layer: { position: 'absolute', top: 0, left: 0 },
  drawing: { overflow: 'hidden', pointerEvents: 'none' },
  clip: { position: 'absolute', top: 0, overflow: 'hidden' },
  cap: { alignSelf: 'center' },
});
