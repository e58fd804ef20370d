/*
 * Pins an error or a stars badge to a small bubble. Both exported components hand their props to
 * one wrapper, which keeps `badge` for itself and passes the rest on to SmallBubble, so they take
 * the same props as a plain small bubble.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { ErrorBadge, StarsBadge } from '@/ui/icons/badges';
import { globalStyles } from '@/ui/theme/palette';
import { SmallBubble, type SmallBubbleProps } from './Bubble';

const BadgedBubble = ({ badge, ...bubble }: SmallBubbleProps & { badge: ReactNode }) => (
  <View>
    <View style={globalStyles.bubbleErrorIcon}>{badge}</View>
    <SmallBubble {...bubble} />
  </View>
);

export const SmallErrorBubbleWithNot = (props: SmallBubbleProps) => (
  <BadgedBubble {...props} badge={<ErrorBadge />} />
);

export const SmallBubbleWithStars = (props: SmallBubbleProps) => (
  <BadgedBubble {...props} badge={<StarsBadge />} />
);
