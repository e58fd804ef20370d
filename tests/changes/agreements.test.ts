import { rights, standing } from './agreements';
import { messages, preferences, templates } from './details';
import { tryChanges } from './runner';

tryChanges([...standing, ...rights, ...preferences, ...messages, ...templates]);
