import type { Person } from '../people/types.ts';
import type { Resolvers } from '../schema.generated.ts';
import type { Routes } from './http.ts';
import type { HandoverPage } from './pages/internetBank.ts';
import type { World } from './world.ts';

/** An external event for a person: a button on /demo. */
export type DemoEvent = {
  label: string;
  /** Whether the button is offered for this person; by default it is. */
  isFor?: (person: Person, world: World) => boolean;
  /** Returns a sentence that says what happened. `cents` is the request's amount, 24.90 by default. */
  run: (event: { world: World; person: Person; cents: number }) => string;
};

/** What a feature adds to the bank. Its schema is every .graphql file in its folder. */
export type Feature = {
  /** Runs once at start, in the order of features.ts: adds data and people. */
  seed?: (world: World) => void;
  /** Runs before every request, and once on each day without one: processes what has fallen due by the bank's clock. */
  catchUp?: (world: World) => void;
  resolvers?: Resolvers | Resolvers[];
  routes?: (world: World) => Routes;
  /** Served from `world.outsideOrigin`: partners' pages and the public website. */
  outsideRoutes?: (world: World) => Routes;
  /** Internet-bank pages that open signed in, by the page name in the handover's target address. */
  pages?: Record<string, HandoverPage>;
  /** By name: `POST /demo/events/<name>`. */
  events?: Record<string, DemoEvent>;
  /** Hints shown on /demo, such as the rule by which an application is decided. */
  notes?: string[];
};

/** Merges the features' tables. A name given twice is an error. */
export const mergeUnique = <Value>(kind: string, tables: (Record<string, Value> | undefined)[]) => {
  const merged = new Map<string, Value>();
  for (const [name, value] of tables.flatMap((table) => Object.entries(table ?? {}))) {
    if (merged.has(name)) throw new Error(`The ${kind} "${name}" is defined twice`);
    merged.set(name, value);
  }
  return merged;
};
