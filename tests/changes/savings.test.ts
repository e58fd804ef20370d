import { tryChanges } from './runner';
import { savings } from './savings';

tryChanges(savings);
