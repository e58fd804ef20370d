/*
 * Maps icon names to SVG path data drawn around the centre (12, 12). Plain shapes are literals,
 * while repeated ones are put together from the pieces in `pen`. Those of `circle` and `box` start
 * with their own absolute `M`, so they can follow any other piece without depending on where it
 * ended.
 */
import { box, circle, dot } from './pen';

/**
 * In `grid`, boxes 6.5 wide at 4 and 13.5 span 4 to 10.5 and 13.5 to 20, which leaves a gap of 3.
 */
export const navigation = {
  home: 'M4 10.2 12 3.5l8 6.7V19a1.5 1.5 0 0 1-1.5 1.5h-3.75v-6h-5.5v6H5.5A1.5 1.5 0 0 1 4 19z',
  menu: 'M4 7h16M4 12h16M4 17h16',
  more: `${circle(5.5, 12, 0.75)}${circle(12, 12, 0.75)}${circle(18.5, 12, 0.75)}`,
  moreVertical: `${circle(12, 5.5, 0.75)}${circle(12, 12, 0.75)}${circle(12, 18.5, 0.75)}`,
  grid: `${box(4, 4, 6.5, 6.5, 1.5)}${box(13.5, 4, 6.5, 6.5, 1.5)}${box(4, 13.5, 6.5, 6.5, 1.5)}${box(13.5, 13.5, 6.5, 6.5, 1.5)}`,
  list: `M9 6.5h11M9 12h11M9 17.5h11${dot(4.5, 6.5)}${dot(4.5, 12)}${dot(4.5, 17.5)}`,
  arrowLeft: 'M20 12H4m6.5-6.5L4 12l6.5 6.5',
  arrowRight: 'M4 12h16m-6.5-6.5L20 12l-6.5 6.5',
  arrowUp: 'M12 20V4M5.5 10.5 12 4l6.5 6.5',
  arrowDown: 'M12 4v16m-6.5-6.5L12 20l6.5-6.5',
  arrowUpRight: 'M6.5 17.5l11-11M8.5 6.5h9v9',
  arrowDownLeft: 'M17.5 6.5l-11 11M15.5 17.5h-9v-9',
  chevronLeft: 'M14.5 5.5 8 12l6.5 6.5',
  chevronRight: 'M9.5 5.5 16 12l-6.5 6.5',
  chevronUp: 'M5.5 14.5 12 8l6.5 6.5',
  chevronDown: 'M5.5 9.5 12 16l6.5-6.5',
  externalLink:
    'M13.5 4H20v6.5M20 4l-9.5 9.5M17.5 14v4.5A1.5 1.5 0 0 1 16 20H5.5A1.5 1.5 0 0 1 4 18.5V8a1.5 1.5 0 0 1 1.5-1.5H10',
  location: `M12 21c4.5-4.6 6.75-8.1 6.75-11a6.75 6.75 0 0 0-13.5 0c0 2.9 2.25 6.4 6.75 11z${circle(12, 10, 2.25)}`,
} as const;
