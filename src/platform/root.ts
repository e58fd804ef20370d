import { registerRootComponent } from 'expo';
import type { ComponentType } from 'react';

/** Renders the component when the application is opened. */
export const registerRoot = (root: ComponentType) => registerRootComponent(root);
