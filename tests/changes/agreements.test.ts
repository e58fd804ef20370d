/*
 * Runs the rows for standing agreements, then those for rights.
 */
import { rights, standing } from './agreements';
import { tryChanges } from './runner';

tryChanges([...standing, ...rights]);
