import { registerRootComponent } from 'expo';
import type { ComponentType } from 'react';
import { onStart } from './browserPhone/lifecycle';

/** The page's last script holds React's renderer. Start-up's requests for scripts and fonts leave before. */
const hasRenderer = new Promise((resolve) => {
  document.addEventListener('DOMContentLoaded', resolve);
});

export const registerRoot = (root: ComponentType) =>
  onStart(() => void hasRenderer.then(() => registerRootComponent(root)));
