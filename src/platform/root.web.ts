import { registerRootComponent } from 'expo';
import type { ComponentType } from 'react';
import { addControls } from './browserPhone/controls';
import { onStart } from './browserPhone/lifecycle';

export const registerRoot = (root: ComponentType) => {
  addControls();
  // In a task of its own: start-up's requests for scripts and fonts leave first, and load while React is evaluated.
  onStart(() => setTimeout(() => registerRootComponent(root)));
};
