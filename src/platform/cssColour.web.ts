// For metro.config.cjs: replaces React Native Web's conversion of colours, which no browser needs.

/** `opacity` is passed for shadows only. */
const toCssColour = (colour?: string | null, opacity = 1) =>
  colour && opacity !== 1 ? `color-mix(in srgb, ${colour} ${100 * opacity}%, transparent)` : colour;

export default toCssColour;
