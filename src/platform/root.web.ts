import { registerRootComponent } from 'expo';
import type { ComponentType } from 'react';
import { onStart } from './browserPhone/lifecycle';

export const registerRoot = (root: ComponentType) => {
  // In a task of its own: start-up's requests for scripts and fonts leave first, and load while React is evaluated.
  onStart(() => setTimeout(() => registerRootComponent(root)));
};
