import { registerRootComponent } from 'expo';
import type { ComponentType } from 'react';
import { onStart } from './browserPhone/lifecycle';

/** Resolves once the page's last script has run, which holds React's renderer. */
const hasRenderer = new Promise((resolve) => {
  document.addEventListener('DOMContentLoaded', resolve);
});

export const registerRoot = (root: ComponentType) =>
  onStart(() => void hasRenderer.then(() => registerRootComponent(root)));
