// Stands in for React Native Web's reader of colours: a browser reads all that it would write anew.
// See metro.config.cjs.

/** `opacity` is a shadow's. */
const toCssColour = (colour?: string | null, opacity = 1) =>
  colour && opacity !== 1 ? `color-mix(in srgb, ${colour} ${100 * opacity}%, transparent)` : colour;

export default toCssColour;
