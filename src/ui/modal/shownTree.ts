// Android shows a window even when the tree that it belongs to is hidden: empty, and taking every touch.
import { createContext } from 'react';

/** Whether the tree is shown. Its windows wait until it is. */
export const ShownTree = createContext(true);
