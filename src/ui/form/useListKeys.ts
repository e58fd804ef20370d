import type { RefObject } from 'react';
import type { ViewInstance } from 'react-native';
import { noop } from '@/core/values';

/** Only in a browser do the arrow keys lead from a text field to the rows that it offers. */
export const useListKeys: (
  rows: RefObject<ViewInstance | null>,
  onFocusMoved: (isInList: boolean) => void,
) => void = noop;
