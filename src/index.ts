// The process entry: registers the listeners that must exist before the first render, then the application.
import { createElement } from 'react';
import { App } from './app/App';
import { prepare } from './app/startup/preparation';
import { receivePushMessages } from './app/startup/pushMessages';
import { silenceConsole } from './app/startup/silenceConsole';
import { registerRoot } from './platform/root';

void prepare();
receivePushMessages();
if (!__DEV__) silenceConsole();

const HeadlessCheck = () => createElement(App);

registerRoot(HeadlessCheck);
