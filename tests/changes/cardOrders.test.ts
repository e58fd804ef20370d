/*
 * Hands the card order rows to the runner that tries changes.
 */
import { cardOrders } from './cardOrders';
import { tryChanges } from './runner';

tryChanges(cardOrders);
