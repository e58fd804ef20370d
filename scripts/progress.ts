// Shows how far a build is: on one line of a terminal, elsewhere on a line for each step.
import type { ExpoEvent } from './run.ts';

/** What to show at each of the bundler's events. */
const steps: Record<string, string> = {
  'metro:instantiate': 'looking for its modules',
  'metro:bundling:progress': 'reading its modules',
  'metro:bundling:done': 'writing its files',
};

export const showProgress = (title: string) => {
  // Several builds at once can't redraw the same line.
  const redraws = process.stdout.isTTY && !process.env.CI;
  let lastStep = '';
  const show = (step: string, count = '') => {
    if (redraws) process.stdout.write(`\r\x1b[K${title}: ${step}${count} …`);
    else if (step !== lastStep) console.log(`${title}: ${step} …`);
    lastStep = step;
  };
  show('starting');
  return {
    show,
    follow: ({ _e, current, total }: ExpoEvent) => {
      const step = steps[_e];
      if (step) show(step, current && total ? `, ${current} of ${total}` : '');
    },
    end: (result: string) => console.log(redraws ? `\r\x1b[K${result}` : result),
  };
};
