import { cancellations } from './payments';
import { tryChanges } from './runner';

tryChanges(cancellations);
