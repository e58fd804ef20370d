// The card faces as vector layers over a gradient. Private cards show a coast by day and by night, business cards
// the line work of a banknote, and virtual cards the same motifs in daylight colors.

export const FACE = { width: 320, height: 202 };

/**
 * One SVG path with its paint. The surrounding SVG sets no fill, so a layer with only a stroke is
 * drawn as an outline.
 */
export type Layer = { d: string; fill?: string; stroke?: string; strokeWidth?: number; opacity?: number };

export interface Artwork {
  /** From the top left to the bottom right. */
  gradient: readonly [string, string];
  /** The colour of the logo and the texts. */
  ink: string;
  /**
   * Painted in order, later ones on top. Each path's `d` also serves as its React key, so two
   * layers of a face, the chip's included, must not share the same one.
   */
  layers: readonly Layer[];
  /** Printed on the card, so never translated. */
  label: string;
  /**
   * Also moves the contactless mark, which stands to the right of the chip if there is one.
   */
  hasChip: boolean;
}

const times = <Item>(count: number, create: (index: number) => Item) =>
  Array.from({ length: count }, (_, index) => create(index));

/**
 * A circle as a path, so that several can be joined into one layer. It starts at the leftmost
 * point and draws two half circles: for `disc(246, 104, 78)` it starts at 168, goes 156 to the
 * right and comes back.
 */
const disc = (x: number, y: number, r: number) =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0`;

/**
 * A wavy area that reaches the bottom edge. Four curves of 120 each climb 6, so the line goes from
 * `y + 24` up to `y`. It is 480 wide from `-120 + shift`, so a shift between -40 and 120 still
 * covers the face's 320; beyond that, a side would show a gap.
 */
const swell = (y: number, height: number, shift: number) =>
  `M${-120 + shift} ${y + 24}q60 ${-height} 120 -6t120 -6t120 -6t120 -6V202H${-120 + shift}z`;

/**
 * Three discs make the sun and its glow. Each wave starts 19 lower, is 2 flatter and lies 34
 * further right than the one before, so the later ones in front leave a strip of the earlier ones
 * visible.
 */
const coast = (sun: string, waves: readonly string[]): Layer[] => [
  { d: disc(246, 104, 78), fill: sun, opacity: 0.1 },
  { d: disc(246, 104, 58), fill: sun, opacity: 0.18 },
  { d: disc(246, 104, 39), fill: sun },
  ...waves.map((fill, index) => ({ d: swell(114 + index * 19, 20 - index * 2, index * 34), fill })),
];

const STARS = [
  [132, 30],
  [168, 58],
  [196, 22],
  [150, 92],
  [300, 78],
  [212, 76],
  [104, 66],
] as const;

/**
 * Six rings around the moon grow from radius 42 to 142, and the stars alternate between two sizes.
 * Every second hill has a negative height, which turns its curves upside down so that neighbouring
 * ridges don't run in parallel.
 */
const night = (moon: string, hills: readonly string[]): Layer[] => [
  { d: times(6, (index) => disc(250, 92, 42 + index * 20)).join(''), stroke: moon, opacity: 0.14 },
  { d: STARS.map(([x, y], index) => disc(x, y, index % 2 ? 0.9 : 1.4)).join(''), fill: moon, opacity: 0.8 },
  { d: 'M254 64a28 28 0 1 0 22 38a23 23 0 0 1-22-38z', fill: moon },
  ...hills.map((fill, index) => ({
    d: swell(128 + index * 20, index % 2 ? -18 : 24, 70 - index * 30),
    fill,
  })),
];

/**
 * The 26 lines form a single path. They start at y 210 and end at x 330, both outside the face, so
 * no line end is seen.
 */
const ribbon = (stroke: string): Layer[] => [
  {
    d: times(
      26,
      (i) => `M${112 + i * 6} 210C${190 + i} ${190 - i * 6} ${130 + i * 9} ${40 + i * 2} 330 ${-24 + i * 7}`,
    ).join(''),
    stroke,
    strokeWidth: 0.7,
    opacity: 0.6,
  },
];

const rosette = (stroke: string): Layer[] => [
  {
    d: times(36, (index) => {
      // Steps of 10 degrees: 36 circles of radius 66, whose centres lie on a circle of radius 46
      // around (264, 112). The centres are computed tenfold and divided after rounding, which
      // keeps one decimal in the path.
      const angle = (index * Math.PI) / 18;
      return disc(
        Math.round(2640 + 460 * Math.cos(angle)) / 10,
        Math.round(1120 + 460 * Math.sin(angle)) / 10,
        66,
      );
    }).join(''),
    stroke,
    strokeWidth: 0.5,
    opacity: 0.55,
  },
];

const petals: Layer[] = [
  { d: 'M320 202c-82 0-128-46-128-128c82 0 128 46 128 128z', fill: '#FF87BC', opacity: 0.85 },
  { d: 'M320 202c-58-58-58-123 0-181c58 58 58 123 0 181z', fill: '#FFB59A', opacity: 0.85 },
  { d: 'M320 202c-58-58-123-58-181 0c58 58 123 58 181 0z', fill: '#FFD9E9', opacity: 0.6 },
  { d: `${disc(176, 58, 5)}${disc(252, 46, 3.5)}${disc(164, 132, 3.5)}`, fill: '#FFD9E9', opacity: 0.8 },
];

/**
 * The second shape lies wholly inside the first, so their opacities add up to a stronger inner
 * stripe.
 */
const band = (fill: string): Layer[] => [
  { d: 'M214 0h106v202H134z', fill, opacity: 0.16 },
  { d: 'M274 0h46v202H194z', fill, opacity: 0.2 },
];

const WHITE = '#FFFFFF';
const NAVY = '#0B1F66';

const plastic = (label: string, gradient: Artwork['gradient'], layers: Layer[]): Artwork => ({
  label,
  gradient,
  layers,
  ink: WHITE,
  hasChip: true,
});

/**
 * Differs from `plastic` in its dark ink, for the light gradients, and in having no chip.
 */
const virtual = (label: string, gradient: Artwork['gradient'], layers: Layer[]): Artwork => ({
  label,
  gradient,
  layers,
  ink: NAVY,
  hasChip: false,
});

/**
 * Held in a constant because two layout ids share it.
 */
const credit = {
  design: 'PC1',
  current: plastic('credit', ['#15123F', '#4B2A86'], night('#FFD9A8', ['#3A2578', '#281B5E', '#181243'])),
  old: plastic('credit', ['#3B2F63', '#57478C'], band(WHITE)),
};

/** By layout id. A card with the layout's design code has the current artwork, any other the old one. */
const plastics: Record<string, typeof credit> = {
  25: credit,
  30: credit,
  31: {
    design: 'BD1',
    current: plastic('business debit', ['#12161F', '#26354D'], ribbon('#66D3FF')),
    old: plastic('business debit', ['#3A4350', '#566273'], band(WHITE)),
  },
  32: {
    design: 'PD1',
    current: plastic(
      'debit',
      ['#0040B8', '#2FA4FF'],
      coast('#FFC3A6', ['#1C7BEA', '#0B5AD0', '#0A3FA8', '#0F2783']),
    ),
    old: plastic('debit', ['#0B5FA5', '#1479C4'], band(WHITE)),
  },
  33: {
    design: 'BC1',
    current: plastic('business credit', ['#07211F', '#124540'], rosette('#E8C987')),
    old: plastic('business credit', ['#1F2423', '#3A4240'], band('#E8C987')),
  },
};

/**
 * These have a single artwork each, so the design code makes no difference to them.
 */
const others: Record<string, Artwork> = {
  40: virtual('credit', ['#F3E6FB', '#C9B2F5'], night('#7A45C0', ['#CDB4F4', '#DCC8F8', '#EBDFFC'])),
  41: virtual('business debit', ['#F4F7FB', '#C6D6EA'], ribbon('#004BC5')),
  42: virtual(
    'debit',
    ['#E3F4FF', '#FFE1D3'],
    coast('#FF9670', ['#8CCBFF', '#A9D9FF', '#C4E5FF', '#DDF0FF']),
  ),
  43: virtual('business credit', ['#F3F8F4', '#BFE0D6'], rosette('#0F7173')),
  80: plastic('Orvandi Pluss', ['#8E1247', '#DB3573'], petals),
};

/**
 * For a layout id found in neither table. Its label is empty, since nothing is known of the card's
 * kind.
 */
const generic = plastic('', ['#6F6660', '#A2958D'], band(WHITE));

/**
 * Layout 32 with 'PD1' gets the current face; with another code, null or none it gets the old one.
 */
export const artworkOf = (layoutId: string, cardDesign?: string | null): Artwork => {
  const face = plastics[layoutId];
  if (!face) return others[layoutId] ?? generic;
  return face.design === cardDesign ? face.current : face.old;
};

/** The layout of a card that is still being ordered or offered. */
export const layoutOf = (card: { isCredit: boolean; isCompany: boolean; isVirtual: boolean }) => {
  // The case with both flags has to come first: after the plain credit check, a company's credit
  // card would get the private layout 30 or 40.
  if (card.isCredit && card.isCompany) return card.isVirtual ? '43' : '33';
  if (card.isCredit) return card.isVirtual ? '40' : '30';
  if (card.isCompany) return card.isVirtual ? '41' : '31';
  return card.isVirtual ? '42' : '32';
};

/**
 * In canvas coordinates, from (24, 76) to (64, 107).
 */
export const chip: Layer[] = [
  { d: 'M31 76h26a7 7 0 0 1 7 7v17a7 7 0 0 1-7 7H31a7 7 0 0 1-7-7V83a7 7 0 0 1 7-7z', fill: '#EFD9A7' },
  {
    d: 'M24 86h13M24 97h13M51 86h13M51 97h13M44 76v6M44 101v6M40 82h8a3 3 0 0 1 3 3v13a3 3 0 0 1-3 3h-8a3 3 0 0 1-3-3V85a3 3 0 0 1 3-3z',
    stroke: '#A98A4B',
    strokeWidth: 0.9,
  },
];

/**
 * Three arcs centred on y 0, so the mark has to be moved into place. The face puts it at y 91.5,
 * the middle of the chip's height.
 */
export const CONTACTLESS_MARK = 'M0 -4a8 8 0 0 1 0 8M4.5 -7a14 14 0 0 1 0 14M9 -10a20 20 0 0 1 0 20';
