// PDF documents of any length, in a font that covers Estonian and Cyrillic.
import { createRequire } from 'node:module';
import { buffer } from 'node:stream/consumers';
import { fontFiles } from './fonts.ts';

/**
 * Lays out a title and a list of blocks as a PDF and returns it as a buffer or an HTTP response.
 * `createPdf` draws the blocks in order, each continuing from the position the last one left in
 * the shared `pdf` object. Footers and page numbers come in a second pass, once the number of
 * pages is known.
 */
export type PdfBlock =
  { heading: string } | { text: string } | { label: string; value: string } | 'pageBreak';

export type PdfContent = { title: string; blocks: PdfBlock[]; footer?: string; size?: 'A4' | 'A5' };

const MARGIN = 56;
const LABEL_WIDTH = 150;
const colors = { brand: '#004bc5', ink: '#0e0f0c', soft: '#666666' };

const require = createRequire(import.meta.filename);

const drawRow = (pdf: PDFKit.PDFDocument, label: string, value: string) => {
  // Keeps a row from starting in the last 40 points above the margin. On A4, 841.89 points high,
  // one that would start below 745.89 opens a new page.
  if (pdf.y > pdf.page.height - MARGIN - 40) pdf.addPage();
  const { y: top, page } = pdf;
  pdf
    .font('regular')
    .fillColor(colors.soft)
    .text(label, MARGIN, top, { width: LABEL_WIDTH - 10 });
  const labelBottom = pdf.y;
  pdf
    .font('bold')
    .fillColor(colors.ink)
    .text(value, MARGIN + LABEL_WIDTH, top);
  // The next block must clear the taller column. If the value ran on to a new page, `labelBottom`
  // belongs to the old one and would push the position far down.
  if (pdf.page === page) pdf.y = Math.max(pdf.y, labelBottom);
};

const drawBlock = (pdf: PDFKit.PDFDocument, block: PdfBlock) => {
  // A row leaves `x` at the value column, 56 + 150 = 206, where the next text would otherwise
  // begin.
  pdf.x = MARGIN;
  pdf.font('regular').fontSize(10).fillColor(colors.ink);
  if (block === 'pageBreak') pdf.addPage();
  else if ('heading' in block) pdf.moveDown().font('bold').fontSize(12).text(block.heading);
  else if ('text' in block) pdf.text(block.text, { lineGap: 2 });
  else drawRow(pdf, block.label, block.value);
  pdf.moveDown(0.6);
};

/** Text flows over as many pages as it needs; each carries the footer and its number. */
export const createPdf = async ({ title, blocks, footer = '', size = 'A4' }: PdfContent): Promise<Buffer> => {
  // Loaded on first use: it would slow every start.
  const PDFDocument: typeof import('pdfkit') = require('pdfkit');
  // Without `bufferPages`, finished pages could not be reopened for their “1 / 3”.
  const pdf = new PDFDocument({ size, margin: MARGIN, bufferPages: true, info: { Title: title } });
  pdf.registerFont('regular', fontFiles.regular).registerFont('bold', fontFiles.bold);

  pdf.font('bold').fontSize(20).fillColor(colors.brand).text('Ruvo Pank').moveDown(0.6);
  pdf.fontSize(14).fillColor(colors.ink).text(title).moveDown();
  for (const block of blocks) drawBlock(pdf, block);

  const { count } = pdf.bufferedPageRange();
  for (let index = 0; index < count; index++) {
    pdf.switchToPage(index);
    // Without this, text below the margin starts another page.
    pdf.page.margins.bottom = 0;
    const top = pdf.page.height - MARGIN + 16;
    pdf.font('regular').fontSize(8).fillColor(colors.soft).text(footer, MARGIN, top);
    pdf.text(`${index + 1} / ${count}`, MARGIN, top, { align: 'right' });
  }
  pdf.end();
  return buffer(pdf);
};

export const pdfResponse = async (content: PdfContent) =>
  new Response(new Uint8Array(await createPdf(content)), {
    headers: { 'content-type': 'application/pdf', 'cache-control': 'no-store' },
  });
