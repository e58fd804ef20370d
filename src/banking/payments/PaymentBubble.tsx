// The large bubble with an amount and its counterparty.

import ArrowDownLeftIcon from 'lucide/dist/esm/icons/arrow-down-left.mjs';
import ArrowUpRightIcon from 'lucide/dist/esm/icons/arrow-up-right.mjs';
import CoinsIcon from 'lucide/dist/esm/icons/coins.mjs';
import UserRoundIcon from 'lucide/dist/esm/icons/user-round.mjs';
import XIcon from 'lucide/dist/esm/icons/x.mjs';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { Avatar } from '@/ui/shapes/Avatar';
import { Bubble } from '@/ui/shapes/Bubble';
import { fwc, IS_SHORT } from '@/ui/theme/sizing';
import { type ColorTokens, useTheme } from '@/ui/theme/theme';
import type { Tone } from '@/ui/theme/tones';
import { Typography } from '@/ui/theme/typography';

interface Props {
  /** What the large bubble holds. */
  children?: ReactNode;
  /** The counterparty's name, for the initials. */
  name?: string;
  /** Shown instead of the initials. */
  icon?: ReactNode;
  /** The avatar's colour. */
  color?: string;
  /** The user hasn't paid the recipient before. */
  newReceiver?: boolean;
  /** Hides the counterparty and the direction. */
  plainBubble?: boolean;
  /**
   * Outgoing unless set to false.
   */
  paymentOut?: boolean;
  /**
   * Puts a cross in place of the arrow, whatever the direction.
   */
  failure?: boolean;
  /** For a request to pay. */
  askForPayment?: boolean;
  /**
   * The small empty bubble at the lower right, shown unless set to false.
   */
  showSecondBubble?: boolean;
  /** Of the large bubble: see `Bubble`. A short phone has a smaller one, so that there is room for what a payment costs. */
  sizeConstant?: number;
}

const NewReceiverBubble = () => (
  <Bubble sizeConstant={fwc(73)} opacity={1} color={useTheme().colorThemeTokens.backgroundPrimaryBlue}>
    <Icon icon={UserRoundIcon} size={32} tone="white" />
  </Bubble>
);

/**
 * Picks one avatar by precedence. A new receiver comes first, and then `color`, `icon` and `name`
 * are ignored. Next, a request to pay shows coins even if an `icon` was given, then comes the
 * caller's icon, and last the initials of `name`.
 */
const Counterpart = ({ name, icon, color, newReceiver, askForPayment }: Props) => {
  const { backgroundPrimaryBlue, textWhiteToWhite } = useTheme().colorThemeTokens;
  if (newReceiver) return <NewReceiverBubble />;

  // With an icon, `Avatar` gets no name below, so it has no initials to draw.
  const shownIcon = askForPayment ? <Icon icon={CoinsIcon} size={26} tone="white" /> : icon;
  return (
    <Avatar
      size={fwc(70)}
      color={color ?? backgroundPrimaryBlue}
      name={shownIcon ? undefined : name}
      style={[Typography.paragraphText.P20, { color: textWhiteToWhite }]}
    >
      {shownIcon}
    </Avatar>
  );
};

/**
 * `background` is the name of a theme token, not a colour, so the badge can look it up in
 * whichever theme is current. `satisfies` checks the entries against the token and tone names but
 * keeps the keys literal, and those keys are the values that `DirectionBadge` accepts.
 */
const directions = {
  failed: { icon: XIcon, background: 'errorContent', tone: 'inverse' },
  out: { icon: ArrowUpRightIcon, background: 'backgroundApricot', tone: 'black' },
  in: { icon: ArrowDownLeftIcon, background: 'successStatusText', tone: 'inverse' },
} as const satisfies Record<string, { icon: IconSource; background: keyof ColorTokens; tone: Tone }>;

const DirectionBadge = ({ direction }: { direction: keyof typeof directions }) => {
  const { colorThemeTokens } = useTheme();
  const { icon, background, tone } = directions[direction];
  return (
    <View style={[styles.badge, { backgroundColor: colorThemeTokens[background] }]}>
      <Icon icon={icon} size={16} tone={tone} />
    </View>
  );
};

/**
 * The order of the children is the order of drawing: the small bubble first, the large one over it
 * and the counterparty on top. The small bubble and the counterparty are positioned absolutely, so
 * the large bubble alone gives the container its size. `Counterpart` receives the props as the
 * caller gave them, without the defaults set here.
 */
export const PaymentBubble = (props: Props) => {
  const { colorThemeTokens } = useTheme();
  const {
    children,
    plainBubble = false,
    paymentOut = true,
    failure = false,
    askForPayment = false,
    showSecondBubble = true,
    sizeConstant = IS_SHORT ? 0.6 : 0.67,
  } = props;
  // A request to pay counts as incoming whatever `paymentOut` says. This matters because
  // `paymentOut` defaults to true: with `askForPayment` alone the result is 'in'. A failure
  // outranks both when the badge is rendered.
  const direction = paymentOut && !askForPayment ? 'out' : 'in';
  return (
    <View style={styles.bubbles}>
      {showSecondBubble && (
        <View style={styles.secondBubble}>
          <Bubble sizeConstant={0.13} opacity={1} color={colorThemeTokens.backgroundWhiteDefault} />
        </View>
      )}
      <Bubble
        sizeConstant={sizeConstant}
        opacity={1}
        color={colorThemeTokens.backgroundWhiteDefault}
        contentHasFullHeight
      >
        {children}
      </Bubble>
      <View style={styles.counterpart}>
        <Counterpart {...props} />
        {!plainBubble && <DirectionBadge direction={failure ? 'failed' : direction} />}
      </View>
    </View>
  );
};

/**
 * The badge's radius is half its side, 12 of 24, which makes it a circle. Its offsets are relative
 * to `counterpart`, so it sticks out by 4 at the avatar's top right corner; change its size and
 * radius together.
 */
const styles = StyleSheet.create({
  bubbles: { alignSelf: 'center' },
  secondBubble: { position: 'absolute', right: 10, bottom: 10 },
  counterpart: { position: 'absolute', top: 0, left: 0 },
  badge: {
    position: 'absolute',
    top: -4,
    right: -4,
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
