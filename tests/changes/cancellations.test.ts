/*
 * Hands the cancellation rows to the runner that tries changes.
 */
import { cancellations } from './cancellations';
import { tryChanges } from './runner';

tryChanges(cancellations);
