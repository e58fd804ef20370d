import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Redirect } from '@/banking/navigation/Redirect';
import type { OvBonusPoints } from '@/core/store/profileRecords';
import { useCardsLoadingSelector, useOvBonusPointsSelector } from '@/core/store/selectors';
import { ListSkeleton } from '@/ui/feedback/QueryView';
import { Screen } from '@/ui/layout/Screen';

interface Props {
  title: string;
  contentStyle?: StyleProp<ViewStyle>;
  children: (bonus: OvBonusPoints) => ReactNode;
}

/** Shows the store's bonus record, which loads with the cards. Without one it opens the cards tab. */
export const BonusScreen = ({ children, ...screen }: Props) => {
  const bonus = useOvBonusPointsSelector();
  const withoutRecord = useCardsLoadingSelector() ? <ListSkeleton /> : <Redirect to="cardsTab" />;
  return (
    <Screen {...screen}>{bonus.personalCode || bonus.bonusBalance ? children(bonus) : withoutRecord}</Screen>
  );
};
