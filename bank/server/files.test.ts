/*
 * Checks, in a real temporary folder, that one handler reads index.html anew for each request: the
 * file is overwritten between two requests, and the second must get the new text.
 */
import { mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { expect, test } from 'vitest';
import { createFiles } from './files.ts';

test('a new version of the application is served without a restart of the bank', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'files-'));
  const serve = createFiles(folder);
  for (const version of ['first', 'second']) {
    writeFileSync(join(folder, 'index.html'), version);
    const answer = await serve(new Request('http://bank/'));
    expect(await answer?.text()).toBe(version);
  }
});
