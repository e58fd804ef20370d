/** The settings shared by all builds. */
export const bundling = {
  CI: '1',
  EXPO_OFFLINE: '1',
  EXPO_NO_TELEMETRY: '1',
};

/** Leaves unused code out of what browsers load, which takes half of a build's time. Gradle's bundle keeps it. */
export const shaking = {
  // Reads each import only once, which is safe: no modules import each other in a circle or export a `let`.
  EXPO_UNSTABLE_LIVE_BINDINGS: '0',
  EXPO_UNSTABLE_METRO_OPTIMIZE_GRAPH: '1',
  EXPO_UNSTABLE_TREE_SHAKING: '1',
};
