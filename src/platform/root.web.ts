import { registerRootComponent } from 'expo';
import type { ComponentType } from 'react';
import { addControls } from './browserPhone/controls';
import { onStart } from './browserPhone/life';

export const registerRoot = (root: ComponentType) => {
  addControls();
  onStart(() => registerRootComponent(root));
};
