/** Nobody hears it or gets to it. `inert` is the browser's, for the Tab key. */
export const outOfReach = { 'aria-hidden': true, inert: true };
