// Stands in for the names that React Native Web gives older browsers: it costs every style rule several passes.
// See metro.config.cjs.

/** Safari knows only its own name for it. */
const addPrefixes = ({ userSelect, ...style }: { userSelect?: string }) =>
  userSelect === undefined ? style : { ...style, WebkitUserSelect: userSelect, userSelect };

export default addPrefixes;
