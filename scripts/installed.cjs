// Runs before what needs the packages, on whatever Node.js the machine has. npm links the commands last: once
// Expo's is there, all packages are.
const { existsSync } = require('node:fs');

if (!existsSync(`${__dirname}/../node_modules/.bin/expo`)) {
  console.error('Run npm install first.');
  process.exit(1);
}
