// A one-page PDF of labelled lines, in a typeface that every reader has.
const PAGE = { width: 595, height: 842, margin: 56 };

/** The standard typefaces know the letters of Western languages; others are left out. */
const toBytes = (text: string) => {
  // WinAnsi places these characters elsewhere than Unicode does: € is 8364 in Unicode, so without
  // its entry the filter below would drop it.
  const extras: Record<string, number> = { Š: 0x8a, š: 0x9a, Ž: 0x8e, ž: 0x9e, '–': 0x96, '€': 0x80 };
  return Buffer.from(
    [...text].map((letter) => extras[letter] ?? letter.charCodeAt(0)).filter((code) => code < 256),
  );
};

/**
 * Parentheses delimit a PDF string and a backslash escapes, so "(a)" has to be written as "\(a\)".
 */
const quoted = (text: string) => text.replaceAll(/[\\()]/g, '\\$&');

const write = (face: 'F1' | 'F2', size: number, x: number, y: number, text: string) =>
  `BT /${face} ${size} Tf ${x} ${y} Td (${quoted(text)}) Tj ET\n`;

export type Line = { label: string; value: string };

export const createPdf = (title: string, lines: Line[], footer: string) => {
  const top = PAGE.height - PAGE.margin;
  const drawn = [
    write('F2', 20, PAGE.margin, top - 20, 'Ruvo Pank'),
    write('F2', 14, PAGE.margin, top - 64, title),
    ...lines.flatMap(({ label, value }, index) => {
      // PDF measures height from the bottom of the page, so lines go down by subtraction: the
      // first is at 686, the third at 642.
      const y = top - 100 - index * 22;
      return [write('F1', 10, PAGE.margin, y, label), write('F2', 10, PAGE.margin + 150, y, value)];
    }),
    write('F1', 8, PAGE.margin, PAGE.margin, footer),
  ];
  // Encoded before the objects are built, because the stream's /Length must count bytes.
  const content = toBytes(drawn.join(''));
  const font = (name: string) =>
    `<< /Type /Font /Subtype /Type1 /BaseFont /${name} /Encoding /WinAnsiEncoding >>`;
  // The order sets the object numbers: references such as "6 0 R" mean the sixth entry here, the
  // page's contents.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    '<< /Type /Pages /Kids [3 0 R] /Count 1 >>',
    `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${PAGE.width} ${PAGE.height}] /Contents 6 0 R ` +
      '/Resources << /Font << /F1 4 0 R /F2 5 0 R >> >> >>',
    font('Helvetica'),
    font('Helvetica-Bold'),
    Buffer.concat([
      Buffer.from(`<< /Length ${content.length} >>\nstream\n`),
      content,
      Buffer.from('\nendstream'),
    ]),
  ];

  const parts = [Buffer.from('%PDF-1.4\n')];
  const positions: number[] = [];
  const length = () => parts.reduce((total, part) => total + part.length, 0);
  // The position is taken before the object is added, so the first is 9, the length of the header.
  objects.forEach((object, index) => {
    positions.push(length());
    parts.push(Buffer.from(`${index + 1} 0 obj\n`), Buffer.from(object), Buffer.from('\nendobj\n'));
  });
  const start = length();
  // An entry must be exactly 20 bytes long, including the space before the line break.
  const table = positions.map((position) => `${String(position).padStart(10, '0')} 00000 n \n`).join('');
  const count = objects.length + 1;
  parts.push(
    Buffer.from(
      `xref\n0 ${count}\n0000000000 65535 f \n${table}` +
        `trailer\n<< /Size ${count} /Root 1 0 R >>\nstartxref\n${start}\n%%EOF\n`,
    ),
  );
  return Buffer.concat(parts);
};
