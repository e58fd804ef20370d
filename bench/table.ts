// The bench's result as a Markdown table, on the screen and in docs/speed.md.
import { readFile, writeFile } from 'node:fs/promises';

export type Row = {
  what: string;
  ours: number;
  /** The bare page's figure from the same run. */
  bare?: number;
  unit: 'kB' | 'MB' | 'ms' | '%' | '';
  limit?: { text: string; max: number };
};

export const atMost = (max: number, row: Row): Row => ({
  ...row,
  limit: { text: `${max} ${row.unit}`.trim(), max },
});

export const timesBare = (factor: number, row: Row & { bare: number }): Row => ({
  ...row,
  limit: { text: `${factor} × bare`, max: factor * row.bare },
});

/** A figure that isn't a number breaks its limit too. */
export const isOverLimit = ({ ours, limit }: Row) => limit !== undefined && !(ours <= limit.max);

const format = (value: number | undefined, unit: Row['unit']) =>
  value === undefined ? '' : `${value.toFixed(unit && value < 10 ? 1 : 0)} ${unit}`.trim();

const toCells = (row: Row) => {
  const { what, ours, bare, unit, limit } = row;
  const verdict = isOverLimit(row) ? ' **(broken)**' : '';
  const ratio = bare ? (ours / bare).toFixed(2) : '';
  return [what, format(ours, unit), format(bare, unit), ratio, (limit?.text ?? '') + verdict];
};

/** With aligned columns, as the formatter wants them in a document. */
export const toTable = (rows: Row[]) => {
  const titles = ['What', 'Application', 'Bare page', 'Ratio', 'Limit'];
  const body = rows.map(toCells);
  const widths = titles.map((title, column) =>
    Math.max(title.length, ...body.map((cells) => cells[column]?.length ?? 0)),
  );
  const toLine = (cells: string[]) =>
    `| ${cells.map((cell, column) => cell.padEnd(widths[column] ?? 0)).join(' | ')} |`;
  return [titles, widths.map((width) => '-'.repeat(width)), ...body].map(toLine).join('\n');
};

const PAGE = 'docs/speed.md';
const START = '<!-- bench:start -->';
const END = '<!-- bench:end -->';

export const saveResult = async (text: string) => {
  const page = await readFile(PAGE, 'utf8');
  const [start, end] = [page.indexOf(START), page.indexOf(END)];
  if (start < 0 || end < start) throw new Error(`${PAGE} needs ${START} and then ${END}`);
  await writeFile(PAGE, `${page.slice(0, start)}${START}\n\n${text}\n\n${page.slice(end)}`);
};
