// Fails when an import breaks the layout's rules.
import { globSync, readFileSync } from 'node:fs';
import { findImportFaults } from './importRules.ts';

const files = globSync('**/*.{ts,tsx}', { cwd: 'src' }).map((file) => file.replaceAll('\\', '/'));
const faults = findImportFaults(
  Object.fromEntries(files.map((file) => [file, readFileSync(`src/${file}`, 'utf8')])),
);

for (const fault of faults) console.error(fault);
process.exit(faults.length > 0 ? 1 : 0);
