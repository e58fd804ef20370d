// @vitest-environment node
import { getDocument } from 'pdfjs-dist/legacy/build/pdf.mjs';
import { expect, test } from 'vitest';
import { createPdf } from './pdf.ts';

// Creates a PDF too long for one page and reads its second page back with another library, to
// check the text and the page number.
test('a long document spans numbered pages and keeps Cyrillic and Estonian letters', async () => {
  const blocks = Array.from({ length: 50 }, (_, index) => ({
    label: `Получатель ${index}`,
    value: 'Õie Šmidt',
  }));
  const file = await createPdf({ title: 'Договор', blocks });

  const pdf = await getDocument({ data: new Uint8Array(file) }).promise;
  const { items } = await (await pdf.getPage(2)).getTextContent();
  // Items without `str` mark structure, not text, so they become empty strings.
  const lines = items.map((item) => ('str' in item ? item.str : ''));
  expect(lines).toEqual(expect.arrayContaining(['Получатель 49', 'Õie Šmidt', '2 / 2']));
});
