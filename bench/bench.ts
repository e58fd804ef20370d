// Measures the built application in Chromium, beside a bare page of the same framework, and fails on a broken limit.
// `npm run bench -- lists tabs` runs only those parts; `npm run bench -- --save` also writes the table into docs/speed.md.
import { cpus, loadavg } from 'node:os';
import { parseArgs } from 'node:util';
import { serve } from '../bank/serve.ts';
import { launchBrowser } from './browser.ts';
import { measurePayment } from './payments.ts';
import { measureRequests } from './requests.ts';
import { measureLists, measureTabs } from './screens.ts';
import { measureShift } from './shift.ts';
import { measureSlowPhone } from './slow.ts';
import { measureStart } from './start.ts';
import { isOverLimit, type Row, saveResult, toTable } from './table.ts';

const parts = {
  start: measureStart,
  requests: measureRequests,
  tabs: measureTabs,
  lists: measureLists,
  payment: measurePayment,
  slow: measureSlowPhone,
  shift: measureShift,
};

const { values, positionals } = parseArgs({
  options: { save: { type: 'boolean' } },
  allowPositionals: true,
});
const unknown = positionals.find((name) => !Object.hasOwn(parts, name));
if (unknown) throw new Error(`Unknown part "${unknown}": one of ${Object.keys(parts).join(', ')}`);
if (values.save && positionals.length > 0) throw new Error('Only a whole run can be saved');

const browser = await launchBrowser();
const [bank, bareSite] = await Promise.all([
  serve({ folder: 'dist', phoneDelay: 0 }),
  serve({ folder: 'dist-bare' }),
]);

const results = new Map<string, Row[]>();
const run = async (name: keyof typeof parts) => {
  if (positionals.length > 0 && !positionals.includes(name)) return;
  console.error(`Measuring: ${name} …`);
  const sites = { browser, address: bank.address, bareAddress: bareSite.address };
  results.set(name, await parts[name](sites));
};
// What isn't timed takes place at once, and the rest in turn.
await Promise.all([run('requests'), run('shift')]);
for (const name of ['start', 'tabs', 'lists', 'payment', 'slow'] as const) await run(name);
const rows = Object.keys(parts).flatMap((name) => results.get(name) ?? []);

const [, load = 0] = loadavg();
const machine = `${cpus().length} cores at a load of ${load.toFixed(1)}`;
const conditions = `Chromium ${browser.version().split('.')[0]} and the bank on one machine: ${machine}.`;
const result = `${toTable(rows)}\n\nTimes are medians. ${conditions}`;
console.log(result);
if (values.save) await saveResult(result);

await browser.close();
bank.close();
bareSite.close();
process.exit(rows.some(isOverLimit) ? 1 : 0);
