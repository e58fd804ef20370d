// Starts the process: what must listen before anything is drawn, then the application itself.
import { createElement } from 'react';
import { App } from './App';
import { startPushIntake } from './core/pushIntake';
import { registerRoot } from './platform/root';
import { fixTextSize } from './platform/textScaling';
import { prepare } from './preparation';
import { silenceConsole } from './silenceConsole';

void prepare();
fixTextSize();
startPushIntake();
if (!__DEV__) silenceConsole();

const HeadlessCheck = () => createElement(App);

registerRoot(HeadlessCheck);
