// A list whose first rows slide up into their places when it appears.
import { Children, type ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';
import { testID } from '@/core/testID';
import {
  AnimatedAppearanceComponentAnimation,
  ITEMS_TO_MOVE_IN,
  useListAppearance,
} from '@/ui/lists/rowAnimation';

type Props = ViewProps & { children: ReactNode; automationId?: string };

export const AnimatedAppearanceView = ({ children, automationId, ...view }: Props) => {
  const isAppearing = useListAppearance();
  return (
    <View {...view} {...testID(automationId)}>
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
