// A list whose first rows slide up into their places when it appears.
import { Children, type ReactNode, useDeferredValue } from 'react';
import { View } from 'react-native';
import {
  AnimatedAppearanceComponentAnimation,
  ITEMS_TO_MOVE_IN,
  useListAppearance,
} from '@/ui/lists/rowAnimation';

/** As many as a phone shows without scrolling. The others follow after the first paint. */
const FIRST_ROWS = 3;
const ROW_HEIGHT = 64;

export const AnimatedAppearanceView = ({ children }: { children: ReactNode }) => {
  const isAppearing = useListAppearance();
  const rows = Children.toArray(children);
  const count = useDeferredValue(rows.length, FIRST_ROWS);
  return (
    <View style={{ minHeight: rows.length * ROW_HEIGHT }}>
      {Children.map(rows.slice(0, count), (row, index) =>
        index < ITEMS_TO_MOVE_IN ? (
          <AnimatedAppearanceComponentAnimation index={index} isAppearing={isAppearing}>
            {row}
          </AnimatedAppearanceComponentAnimation>
        ) : (
          row
        ),
      )}
    </View>
  );
};
