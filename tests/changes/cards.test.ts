/*
 * Hands the card change rows to the runner that tries changes.
 */
import { cardChanges } from './cards';
import { tryChanges } from './runner';

tryChanges(cardChanges);
