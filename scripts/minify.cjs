// Vite's minifier: it takes a hundredth of Terser's time, and leaves less.
const { minifySync } = require('rolldown/utils');

module.exports = ({ code, map }) => {
  // By the name of a JSON file, its code would count as unused.
  const { errors, ...minified } = minifySync('module.js', code, {
    codegen: { legalComments: 'inline' },
    sourcemap: true,
    inputMap: map,
  });
  if (errors[0]) throw errors[0];
  return minified;
};
