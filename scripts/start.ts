// Builds the application and serves it beside the demonstration bank.
import { isFree, LOOPBACK, refuseTakenPort } from '../bank/server/port.ts';
import { must } from './run.ts';

const { PORT = '8080', BANK_HOST } = process.env;

// Checked before the build, which may take minutes.
if (!(await isFree(Number(PORT), BANK_HOST || LOOPBACK))) refuseTakenPort(PORT);
await must('node', ['scripts/build.ts', 'web']);
await import('../bank/main.ts');
