import { cardOrders } from './cards';
import { tryChanges } from './runner';

tryChanges(cardOrders);
