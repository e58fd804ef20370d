// Fails when an import breaks the layout's rules.
import { existsSync, globSync, readFileSync } from 'node:fs';
import { findImportFaults } from './importRules.ts';

const files = globSync('**/*.{ts,tsx}', { cwd: 'src' }).map((file) => file.replaceAll('\\', '/'));
const sources = Object.fromEntries(files.map((file) => [file, readFileSync(`src/${file}`, 'utf8')]));
const faults = findImportFaults(sources);

// The compiler accepts any icon's name, also one that doesn't exist.
for (const [file, source] of Object.entries(sources))
  for (const [icon] of source.matchAll(/lucide\/[\w/-]+\.mjs/g))
    if (!existsSync(`node_modules/${icon}`)) faults.push(`${file} imports ${icon}, which doesn't exist`);

for (const fault of faults) console.error(fault);
process.exit(faults.length > 0 ? 1 : 0);
