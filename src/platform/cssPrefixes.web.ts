// For metro.config.cjs: replaces React Native Web's prefixes for older browsers, which take several passes
// over every style rule.

/** Safari knows `userSelect` only with its prefix. */
const addPrefixes = ({ userSelect, ...style }: { userSelect?: string }) =>
  userSelect === undefined ? style : { ...style, WebkitUserSelect: userSelect, userSelect };

export default addPrefixes;
