// @vitest-environment node
import { globSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';
import { createBank } from '../../bank.ts';

const bank = createBank();

const titleOf = async (name: string) => {
  const page = await bank.fetch(new Request(`http://bank/documents/en/${name}`));
  return (await page.text()).match(/(?<=<h1>).*(?=<.h1>)/)?.[0];
};

test('every document that the application’s texts name has a title, and no other', async () => {
  const texts = globSync('src/i18n/**/*.ts').map((file) => readFileSync(file, 'utf8'));
  const names = new Set(texts.join().match(/(?<=documentAddress\(\s*'\w+',\s*')[\w-]+/g));
  // Without this, a wrong folder or a pattern that no longer matches would give no names, and the
  // check below would pass on an empty list.
  expect(names.size).toBeGreaterThan(20);
  const titles = await Promise.all([...names].map(titleOf));
  expect([...names].filter((_, index) => titles[index] === 'Document')).toEqual([]);
  // Shows that 'Document' is still the title of an unknown name, which the check above relies on.
  expect(await titleOf('your-account-is-closed')).toBe('Document');
});
