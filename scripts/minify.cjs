// Vite's minifier: it takes a hundredth of Terser's time, and leaves less.
const { minifySync } = require('rolldown/utils');

module.exports = ({ code, map }) => {
  // Always the same name: under that of a JSON file, the code would be removed as unused.
  const { errors, ...minified } = minifySync('module.js', code, {
    codegen: { legalComments: 'inline' },
    sourcemap: true,
    inputMap: map,
  });
  if (errors[0]) throw errors[0];
  return minified;
};
