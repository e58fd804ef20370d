/*
 * Tries the rows of all three tables in one run.
 */
import { messages, preferences, templates } from './details';
import { tryChanges } from './runner';

tryChanges([...preferences, ...messages, ...templates]);
