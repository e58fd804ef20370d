// What the process starts with.
import { registerRootComponent } from 'expo';
import type { ComponentType } from 'react';

/** Draws the component when the application is opened. */
export const registerRoot = (root: ComponentType) => registerRootComponent(root);
