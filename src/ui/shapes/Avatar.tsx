// A name's initials in a bubble.
import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { formatInitials } from '@/core/names';
import { Text } from '@/ui/text/Text';
import { Colors } from '@/ui/theme/palette';
import { Typography } from '@/ui/theme/typography';
import { Bubble } from './Bubble';

interface Props {
  name?: string;
  color?: string;
  /** The bubble's size as a fraction of the screen's width. */
  size: number;
  /** The style of the initials. */
  style?: StyleProp<TextStyle>;
  children?: ReactNode;
}

export const Avatar = ({ name, color = Colors.primary.brand, size, style, children }: Props) => (
  <Bubble color={color} opacity={1} sizeConstant={size}>
    {name ? (
      <Text aria-hidden style={[style, Typography.fontWeight.bold700, { letterSpacing: 0 }]}>
        {formatInitials(name)}
      </Text>
    ) : null}
    {children}
  </Bubble>
);
