// Changes happen whole or not at all: a refusal brings back every record, balance and signature.
import { LocalizedError, type LocalizedText } from './language.ts';
import { statesOf } from './state.ts';
import type { World } from './world.ts';

/** What an object holds, and how to bring it back. */
const remember = (value: object): { members: unknown[]; restore: () => unknown } => {
  if (Array.isArray(value)) {
    const members = [...value];
    return { members, restore: () => value.splice(0, value.length, ...members) };
  }
  if (value instanceof Map || value instanceof Set) {
    const entries = [...value.entries()];
    const restore = () => {
      value.clear();
      for (const [key, item] of entries)
        if (value instanceof Map) value.set(key, item);
        else value.add(item);
    };
    return { members: entries.flat(), restore };
  }
  const fields = { ...value };
  const restore = () => {
    for (const name of Object.keys(value)) if (!(name in fields)) Reflect.deleteProperty(value, name);
    Object.assign(value, fields);
  };
  return { members: Object.values(fields), restore };
};

/** What a function has closed over isn't found, and files don't change. */
const isRecord = (value: unknown): value is object =>
  typeof value === 'object' && value !== null && !ArrayBuffer.isView(value);

const takeSnapshot = (world: World) => {
  const found = new Map<object, ReturnType<typeof remember>>([[world, remember(world)]]);
  // A statement only ever grows, and is long.
  for (const { bookings } of world.ledger.accounts()) {
    const { length } = bookings;
    found.set(bookings, { members: [], restore: () => bookings.splice(length) });
  }
  // The iteration goes on to what it adds.
  for (const [value, { members }] of found)
    for (const member of [...members, statesOf.get(value)])
      if (isRecord(member) && !found.has(member)) found.set(member, remember(member));
  return () => {
    for (const [value, { restore }] of found) {
      restore();
      const states = statesOf.get(value);
      if (states && !found.has(states)) statesOf.delete(value);
    }
  };
};

/** Runs the change. If it throws, nothing has happened. */
export const transact = <Result>(world: World, change: () => Result) => {
  const restore = takeSnapshot(world);
  try {
    return change();
  } catch (error) {
    restore();
    throw error;
  }
};

/** What a step returns, or why the bank refuses it. */
export const attempt = <Result>(step: () => Result): { result?: Result; refusal?: LocalizedText } => {
  try {
    return { result: step() };
  } catch (error) {
    if (error instanceof LocalizedError) return { refusal: error.texts };
    throw error;
  }
};
