import { createKadri } from './kadri.ts';
import { createLiis } from './liis.ts';
import { createMarko } from './marko.ts';
import { createOskar } from './oskar.ts';
import { createRein } from './rein.ts';
import { createTiit } from './tiit.ts';

/** The built-in people. They are created at every start, their history dated back from that moment. */
export const createCast = (now: number) => ({
  kadri: createKadri(now),
  rein: createRein(now),
  oskar: createOskar(now),
  liis: createLiis(),
  marko: createMarko(),
  tiit: createTiit(now),
});
