// Fails when a page links to a file that has moved.
import { existsSync, globSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

const broken = globSync(['*.md', 'bank/*.md', 'docs/*.md']).flatMap((page) =>
  Array.from(readFileSync(page, 'utf8').matchAll(/\]\(([^):#]+)[)#]/g), ([, path = '']) => path)
    .filter((path) => !existsSync(join(dirname(page), path)))
    .map((path) => `${page} links to ${path}, which doesn't exist`),
);

for (const fault of broken) console.error(fault);
process.exit(broken.length > 0 ? 1 : 0);
