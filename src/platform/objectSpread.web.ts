// For metro.config.cjs: replaces the helper with which prebuilt packages copy objects.
export default Object.assign;
