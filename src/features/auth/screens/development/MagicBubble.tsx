/*
 * Draws the entry to the development sign-in as a bubble like those of the other methods. It fixes
 * the type, the logo and the labels and passes the caller's props on.
 */
import { AuthBubble } from '@/features/auth/screens/methods/AuthBubble';
import type { MethodBubbleProps } from '@/features/auth/screens/methods/MethodBubbles';
import { MAGIC } from '@/features/signing/authForm';
import { Path, Svg } from '@/platform/svg';

/**
 * The last subpath is a small circle inside the outline; the even-odd fill rule turns it into a
 * hole, the eye.
 */
const unicorn =
  'M52 2 37.5 17.5c4 1.8 7 5 8.7 9.4l6.3 11.6c1.4 2.6.2 5.5-2.6 6.3l-3.6 1c-1.9.5-3.9 0-5.3-1.4l-4.2-4.2c-4.3.5-6.3 3-6.3 7.3V59H9c-3-8-3.6-15.8-1.5-23C9.8 28 15.5 21.5 23.5 18l.5-9.5 7.5 7zM36.5 25a2.2 2.2 0 1 0 0 4.4 2.2 2.2 0 0 0 0-4.4z';

const MagicLogo = ({ color }: { color: string }) => (
  <Svg width="100%" height="100%" viewBox="0 0 62 62" aria-hidden>
    <Path d={unicorn} fill={color} fillRule="evenodd" />
  </Svg>
);

/**
 * The caller's props are spread last, so one with the same name as a prop above it wins.
 */
export const MagicBubble = (props: MethodBubbleProps) => (
  <AuthBubble
    type={MAGIC}
    Logo={MagicLogo}
    shortLabel=""
    longLabel="Sisenen Magic JSON-ga"
    automationId="magic-btn"
    {...props}
  />
);
