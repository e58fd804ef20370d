// Whoever looks at another application just before the last press finds all that they have entered, and can go on.
import { wait } from '@tests/app';
import { lookAway } from '@tests/lookAway';
import { loadPdfLibrary } from '@tests/pdf';
import { beforeAll, test } from 'vitest';
import { rights, standing } from './agreements';
import { cancellations } from './cancellations';
import { cardOrders } from './cardOrders';
import { cardChanges } from './cards';
import { credit } from './credit';
import { messages, preferences, templates } from './details';
import { payments } from './payments';
import { savings } from './savings';
import { waitFor, walk } from './steps';
import { openTrial } from './trial';

beforeAll(loadPdfLibrary);

/** A card payment counts its seconds, and the phone's own question for a fingerprint ends when its user leaves. */
const isBrief = /Mastercard|^confirmBio|^\/bio/;

const changes = [
  ...[...standing, ...rights, ...payments, ...cancellations, ...savings, ...cardOrders],
  ...[...cardChanges, ...credit, ...preferences, ...messages, ...templates],
]
  .filter(({ operation }) => !isBrief.test(operation))
  .map((change) => ({ name: [change.operation, change.of].filter(Boolean).join(' of '), change }));

test.each(changes)(
  '$name is as it was after a look at another application, and can be done',
  async ({ name, change }) => {
    const { app, isDone } = await openTrial(change);
    await walk(app, change.commit.slice(0, -1));
    await wait(5000);
    await lookAway(app.bank, name);
    await walk(app, change.commit.slice(-1));
    await waitFor('the success', isDone);
  },
);
