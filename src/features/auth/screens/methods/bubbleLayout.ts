// The positions of the sign-in screen's bubbles, at rest and with a form open.
import {
  type AuthFormType,
  BIO,
  IS_LOW_DISPLAY,
  MAGIC,
  MOBILE_ID,
  SMART_ID,
} from '@/features/signing/authForm';
import { fh, fw, IS_TINY, SCREEN_HEIGHT, SCREEN_WIDTH, Sizing } from '@/ui/theme/sizing';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';

interface Spot {
  diameter: number;
  /** The position of its centre. */
  x: number;
  y: number;
}

interface Look {
  logo: { width: number; height: number; top: number };
  labelTop: number;
  /** The place of the centre while the form is open. */
  openY: number;
  openScale: number;
  /** How much closer the label comes to the form. */
  openLabelShift: number;
}

/** In points of the design. */
const spots: Record<AuthFormType, { alone: Spot; besideBiometrics: Spot }> = {
  [MOBILE_ID]: {
    alone: { diameter: 251, x: 101.5, y: 276 },
    besideBiometrics: { diameter: 252, x: 146, y: 276 },
  },
  [SMART_ID]: {
    alone: { diameter: 251, x: 264.5, y: 536 },
    besideBiometrics: { diameter: 224, x: 292, y: 579.5 },
  },
  [BIO]: {
    alone: { diameter: 183, x: 65.5, y: 517.5 },
    besideBiometrics: { diameter: 183, x: 65.5, y: 517.5 },
  },
  [MAGIC]: {
    alone: { diameter: 100, x: 329, y: 201.5 },
    besideBiometrics: { diameter: 100, x: 329, y: 201.5 },
  },
};

const looks: Record<AuthFormType, Look> = {
  [MOBILE_ID]: {
    logo: { width: 54, height: 36, top: 81 },
    labelTop: 146,
    openY: 82,
    openScale: 2.5,
    openLabelShift: -15,
  },
  [SMART_ID]: {
    logo: { width: 146, height: 73, top: 70 },
    labelTop: 158,
    openY: 106,
    openScale: 2.5,
    openLabelShift: 8,
  },
  [BIO]: {
    logo: { width: 43, height: 43, top: 50 },
    labelTop: 113,
    openY: 517.5,
    openScale: 1,
    openLabelShift: 0,
  },
  [MAGIC]: {
    logo: { width: 50, height: 50, top: 25 },
    labelTop: 86,
    openY: 67.5,
    openScale: 6,
    openLabelShift: 8,
  },
};

/** Where the lowest bubble ends, in points of the design. */
const LOWEST = 692;

/** The links below the bubbles, whose texts don't shrink with the screen. On a tiny one, each takes two lines. */
const FOOT = Sizing.spacer.large + (IS_TINY ? 96 : 64);

/** Scales a design height to what the links leave of this screen. */
const rowScale = Math.min(fh(1), (SCREEN_HEIGHT - FOOT) / LOWEST);

/** The scale at which a bubble stays round and never meets its neighbours, whatever the screen's proportions. */
const unit = Math.min(fw(1), rowScale);

/** In points of this screen. */
export const placeBubble = (type: AuthFormType, isBesideBiometrics: boolean) => {
  const { diameter, x, y } = spots[type][isBesideBiometrics ? 'besideBiometrics' : 'alone'];
  const { logo, labelTop, openY, openScale, openLabelShift } = looks[type];
  const side = diameter * unit;
  const left = fw(x) - side / 2;
  return {
    side,
    left,
    top: y * rowScale - side / 2,
    /** Insets to the visible part: a control that extends past the edge would be scrolled into view. */
    touchArea: { left: Math.max(0, -left), right: Math.max(0, left + side - SCREEN_WIDTH) },
    logo: { width: logo.width * unit, height: logo.height * unit, top: logo.top * unit },
    labelTop: labelTop * unit,
    open: {
      dx: SCREEN_WIDTH / 2 - fw(x),
      dy: fh(openY) - y * rowScale,
      scale: openScale,
      labelShift: openLabelShift * unit,
    },
  };
};

/** The top of the header. */
export const HEADER_TOP = fh(SCREEN_HEIGHT / 10);

/** The top of the form's sheet once it has slid up. */
export const sheetTop = (type?: AuthFormType) => {
  if (IS_LOW_DISPLAY) return fh(24);
  if (type === MOBILE_ID) return fh(130);
  return fh(type === MAGIC ? 140 : 203);
};

/** The form's offset from the sheet's top: always clear of the header. */
export const formTop = (top: number) => Math.max(fh(58), HEADER_TOP + MIN_TOUCH_SIZE - top);
