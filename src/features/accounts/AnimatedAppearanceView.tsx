// A list whose first rows slide up into their places when it appears.
import { Children, type ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';
import {
  AnimatedAppearanceComponentAnimation,
  ITEMS_TO_MOVE_IN,
  useListAppearance,
} from '@/ui/lists/rowAnimation';

type Props = ViewProps & { children: ReactNode };

export const AnimatedAppearanceView = ({ children, ...view }: Props) => {
  const isAppearing = useListAppearance();
  return (
    <View {...view}>
      {Children.map(children, (row, index) =>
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
