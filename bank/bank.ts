// The demonstration bank: a strict peer of the application, with all its data in memory.

import { deposits } from './features/deposits/feature.ts';
import { features } from './features/features.ts';
import { settle } from './features/settlement.ts';
import type { Method } from './identity/tokens.ts';
import { conditionRoutes } from './server/conditions.ts';
import { createDays } from './server/dayByDay.ts';
import { demoRoutes } from './server/demo.ts';
import { mergeUnique } from './server/feature.ts';
import { fontRoutes } from './server/fonts.ts';
import { graphqlRoutes } from './server/graphql.ts';
import { createRouter } from './server/http.ts';
import { documentRoutes } from './server/pages/documents.ts';
import { internetBankRoutes } from './server/pages/internetBank.ts';
import { createSchema } from './server/schema.ts';
import { readSchemaParts } from './server/schemaFiles.ts';
import { transact } from './server/transaction.ts';
import { HOUR } from './server/values.ts';
import { createWorld, customersOf, findPerson, type World, type WorldOptions } from './server/world.ts';

// Resolvers hold no state, so all banks of a process share one schema.
export const schema = createSchema(
  readSchemaParts(),
  features.flatMap(({ resolvers = [] }) => resolvers),
);

for (const field of Object.values(schema.getMutationType()?.getFields() ?? {})) {
  const { resolve } = field;
  field.resolve = (source, args, context, info) =>
    transact(context.world, () => resolve?.(source, args, context, info));
}

/** Features seed independently, so two of them may pick the same number or name. Tests find people by first name. */
const assertUniqueKeys = (world: World) => {
  const keys = [
    ...world.people.flatMap(({ firstName, personalCode, username }) => [
      `first name ${firstName}`,
      `personal code ${personalCode}`,
      `username ${username}`,
    ]),
    ...customersOf(world).map(({ number }) => `customer number ${number}`),
    ...world.ledger.accounts().map(({ id }) => `account ${id}`),
  ];
  const repeated = keys.find((key, index) => keys.indexOf(key) !== index);
  if (repeated) throw new Error(`The ${repeated} is seeded twice`);
};

/** What ends on a day is paid out as it begins, before the day's payments are made. */
const inDailyOrder = [deposits, ...features.filter((feature) => feature !== deposits)];

export const createBank = ({ now: clock = Date.now, ...options }: WorldOptions = {}) => {
  const { now, catchUp: processDays } = createDays(clock);
  const world = createWorld({ ...options, now });
  for (const { seed } of features) seed?.(world);
  assertUniqueKeys(world);
  // History has no consequences.
  world.ledger.movements.length = 0;

  const pages = mergeUnique(
    'page',
    features.map(({ pages }) => pages),
  );
  const inside = createRouter([
    graphqlRoutes(world, schema),
    internetBankRoutes(world, pages),
    documentRoutes,
    fontRoutes,
    conditionRoutes(world.conditions),
    world.push.routes,
    demoRoutes(world, features),
    ...features.map(({ routes }) => routes?.(world)),
  ]);
  // For addresses built into the application, which can't know the outside origin's port.
  inside.get('/outside/*', ({ req, redirect }) => {
    const { pathname, search } = new URL(req.url);
    return redirect(world.outsideOrigin + pathname.replace('/outside', '') + search);
  });
  const outside = createRouter([fontRoutes, ...features.map(({ outsideRoutes }) => outsideRoutes?.(world))]);

  return {
    world,
    people: world.people,

    /** Handles a request to the bank or to the outside origin. */
    fetch: async (request: Request): Promise<Response> => {
      processDays((isNewDay) => {
        for (const { catchUp } of inDailyOrder) catchUp?.(world);
        settle(world, isNewDay);
      });
      const { origin } = new URL(request.url);
      const response = await (origin === world.outsideOrigin ? outside : inside).fetch(request);
      settle(world);
      // A cache keeps the configuration files for most of a day.
      const age = request.url.includes('/expo/cfg/') ? 20 * HOUR : 0;
      response.headers.set('Date', new Date(world.now() - age).toUTCString());
      return response;
    },

    /** Issues tokens without the sign-in flow, for tests. */
    signIn: (personalCode: string, method: Method = 'SMART_ID', deviceId = '') => {
      const person = findPerson(world, personalCode);
      if (!person) throw new Error(`Nobody has the personal code ${personalCode}`);
      world.codes.issue({ person, method, codeChallenge: '', purpose: 'tokens', deviceId });
      return world.tokens.signIn(person, method, deviceId);
    },
  };
};

export type Bank = ReturnType<typeof createBank>;
