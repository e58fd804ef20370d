import { cardChanges, cardOrders } from './cards';
import { tryChanges } from './runner';

tryChanges([...cardChanges, ...cardOrders]);
