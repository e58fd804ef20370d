// The progress indicator of a three-step flow.
import { StyleSheet, View } from 'react-native';
import { Circle, Path, Svg } from '@/platform/svg';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

const steps = [1, 2, 3] as const;
/**
 * The union 1 | 2 | 3, taken from the array, so that a step outside it does not compile.
 */
type Step = (typeof steps)[number];

/**
 * Equals the side of the `viewBox`, so one drawing unit is one layout unit. Another value scales
 * the whole marker.
 */
const SIZE = 22;

/**
 * At step 2, marker 1 has a tick, marker 2 a dot in a light disc, and marker 3 a small plain dot.
 * It is hidden from screen readers because the row around it tells the progress.
 */
const Marker = ({ position, step }: { position: Step; step: Step }) => {
  const { colorThemeTokens } = useTheme();
  const { backgroundInteractiveBlue, backgroundInteractiveLight } = colorThemeTokens;
  const { borderBlack300, textIconInverse } = colorThemeTokens;
  return (
    <Svg width={SIZE} height={SIZE} viewBox="0 0 22 22" fill="none" aria-hidden>
      {position === step ? (
        <>
          <Circle cx={11} cy={11} r={11} fill={backgroundInteractiveLight} />
          <Circle cx={11} cy={11} r={4} fill={backgroundInteractiveBlue} />
        </>
      ) : null}
      {position < step ? (
        <>
          <Circle cx={11} cy={11} r={9} fill={backgroundInteractiveBlue} />
          <Path
            d="M7 11.3l2.7 2.7L15 8.3"
            stroke={textIconInverse}
            strokeWidth={1.75}
            strokeLinecap="round"
            strokeLinejoin="round"
          />
        </>
      ) : null}
      {position > step ? <Circle cx={11} cy={11} r={4} fill={borderBlack300} /> : null}
    </Svg>
  );
};

/**
 * Each position after the first brings the line that leads to it, coloured once that position is
 * reached: at step 2 the line before 2 is active and the one before 3 is not. Screen readers get
 * the row as one element, "2 / 3".
 */
export const StepIndicator = ({ step }: { step: Step }) => {
  const { colorThemeTokens } = useTheme();
  const { textIconInteractive, borderFooterTop } = colorThemeTokens;
  return (
    <View
      role="progressbar"
      accessible
      aria-label={`${step} / ${steps.length}`}
      aria-valuemin={1}
      aria-valuemax={steps.length}
      aria-valuenow={step}
      style={styles.row}
    >
      {steps.map((position) => [
        position > 1 ? (
          <View
            key={`line ${position}`}
            style={[
              styles.line,
              { backgroundColor: step >= position ? textIconInteractive : borderFooterTop },
            ]}
          />
        ) : null,
        <Marker key={position} position={position} step={step} />,
      ])}
    </View>
  );
};

/**
 * The lines share the width that the three markers leave, so the row needs a parent with a width
 * of its own.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
  line: { flexGrow: 1, height: 2, marginHorizontal: Sizing.spacer.extraSmall },
});
