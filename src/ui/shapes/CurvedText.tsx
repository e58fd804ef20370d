import { useId } from 'react';
import { Path, Svg, SvgText, TextPath } from '@/platform/svg';
import { useTheme } from '@/ui/theme/theme';
import { label } from '@/ui/theme/typography';

interface Props {
  topText: string;
  bottomText: string;
  /** The radius of the circle that the texts run inside. */
  radius: number;
}

const { fontFamily, fontSize } = label.L13;

/** Two upright texts bent along a circle. */
export const CurvedText = ({ topText, bottomText, radius }: Props) => {
  const id = useId();
  const { textIconSecondary } = useTheme().colorThemeTokens;
  // Letters stand on their baseline: outwards at the top, inwards at the bottom.
  const arcs = [
    { name: `${id}top`, text: topText, r: radius - fontSize, sweep: 1 },
    { name: `${id}bottom`, text: bottomText, r: radius - fontSize / 3, sweep: 0 },
  ];

  return (
    <Svg width={radius * 2} height={radius * 2} fill="none">
      {arcs.map(({ name, r, sweep }) => (
        <Path key={name} id={name} d={`M${radius - r} ${radius}a${r} ${r} 0 0 ${sweep} ${r * 2} 0`} />
      ))}
      {arcs.map(({ name, text }) => (
        <SvgText
          key={name}
          fill={textIconSecondary}
          fontFamily={fontFamily}
          fontSize={fontSize}
          letterSpacing={0.8}
          textAnchor="middle"
        >
          <TextPath href={`#${name}`} startOffset="50%">
            {text}
          </TextPath>
        </SvgText>
      ))}
    </Svg>
  );
};
