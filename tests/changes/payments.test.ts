/*
 * Runs every payment change of the table through the common runner.
 */
import { payments } from './payments';
import { tryChanges } from './runner';

tryChanges(payments);
