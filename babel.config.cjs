module.exports = (api) => {
  api.cache(true);
  // A function that React Compiler can't compile would render anew each time, without a word.
  return { presets: [['babel-preset-expo', { 'react-compiler': { panicThreshold: 'all_errors' } }]] };
};
