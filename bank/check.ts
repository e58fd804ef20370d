// Part of `npm run check`: the bank refuses to start with a name defined twice or a root field without a resolver.
import { createBank } from './bank.ts';

createBank();
