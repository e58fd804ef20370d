// The logos of the sign-in methods. Each fills its container, and is the same in both themes.
import { Circle, Path, Svg } from '@/platform/svg';

interface Props {
  /**
   * Used for fills and strokes alike, so that a logo has one color throughout.
   */
  color?: string;
}

const WHITE = '#FFFFFF';

/**
 * The last part of the path lies inside the one before it. `evenodd` leaves it open as a hole, so
 * the background shows through.
 */
export const MobileIdLogo = ({ color = WHITE }: Props) => (
  <Svg width="100%" height="100%" viewBox="0 0 54 37" aria-hidden>
    <Path
      d="M1.5 0h8A1.5 1.5 0 0 1 11 1.5v4.7L0 10.2V1.5A1.5 1.5 0 0 1 1.5 0zM11 9.8v25.7A1.5 1.5 0 0 1 9.5 37h-8A1.5 1.5 0 0 1 0 35.5V13.8zM20.5 0H36c10.6 0 18 7.6 18 18.5S46.6 37 36 37H20.5a2.5 2.5 0 0 1-2.5-2.5v-32A2.5 2.5 0 0 1 20.5 0zM29 9.5v18h6.3c4.8 0 7.7-3.5 7.7-9s-2.9-9-7.7-9z"
      fill={color}
      fillRule="evenodd"
    />
  </Svg>
);

/**
 * The arcs are open lines, so `fill` has to be off, or each would be filled in as a solid shape.
 * The dot is filled instead, which is why `color` is set twice.
 */
export const SmartIdLogo = ({ color = WHITE }: Props) => (
  <Svg width="100%" height="100%" viewBox="0 0 65 65" aria-hidden>
    <Path
      d="M26 5.3v32.5M26 5.3A28 28 0 0 1 55 49M39 59.7V37.5M39 59.7A28 28 0 0 1 10 16"
      fill="none"
      stroke={color}
      strokeWidth={5}
      strokeLinecap="round"
    />
    <Circle cx={39} cy={27.5} r={4} fill={color} />
  </Svg>
);

/**
 * The stroke width is in units of the `viewBox` and scales with the logo: 2.6 of 44 becomes 1.3 in
 * a container 22 wide.
 */
export const FaceIdLogo = ({ color = WHITE }: Props) => (
  <Svg width="100%" height="100%" viewBox="0 0 44 44" aria-hidden>
    <Path
      d="M3 12V9a6 6 0 0 1 6-6h3M32 3h3a6 6 0 0 1 6 6v3M41 32v3a6 6 0 0 1-6 6h-3M12 41H9a6 6 0 0 1-6-6v-3M14 16v4M30 16v4M22.5 16v7.5a1.5 1.5 0 0 1-1.5 1.5h-1.2M14 30.5c4.4 4 11.6 4 16 0"
      fill="none"
      stroke={color}
      strokeWidth={2.6}
      strokeLinecap="round"
      strokeLinejoin="round"
    />
  </Svg>
);

/**
 * Taller than wide. By SVG's default scaling, a 24 by 24 container shows it about 21.5 wide,
 * centered and undistorted.
 */
export const TouchIdLogo = ({ color = WHITE }: Props) => (
  <Svg width="100%" height="100%" viewBox="0 0 34 38" aria-hidden>
    <Path
      d="M1.8 22.5c.8-2.2 1.2-4.5 1.2-7a14 14 0 0 1 28 0c0 2.6-.1 4.8-.4 7M5.2 29.5c1.7-4.2 2.4-8.7 2.4-14a9.4 9.4 0 0 1 18.8 0c0 5.3-.4 9.7-1.4 13.8M10.3 33.5c1.6-5.2 2-10.7 2-18a4.7 4.7 0 0 1 9.4 0c0 7-.6 12.7-2.2 18.5M17 15.5c0 7-.5 12.7-2 18.5"
      fill="none"
      stroke={color}
      strokeWidth={1.9}
      strokeLinecap="round"
    />
  </Svg>
);
