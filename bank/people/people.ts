import { createKadri } from './kadri.ts';
import { createLiis } from './liis.ts';
import { createMarko } from './marko.ts';
import { createOskar } from './oskar.ts';
import { createRein } from './rein.ts';
import type { Person } from './types.ts';

/** Who can sign in. They are made anew at every start, their past dated back from that moment. */
export const createPeople = (now: number): Person[] => [
  createKadri(now),
  createRein(now),
  createOskar(now),
  createLiis(now),
  createMarko(),
];
