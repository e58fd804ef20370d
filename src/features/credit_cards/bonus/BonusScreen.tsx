/*
 * Guards the bonus screens so that their content renders with a bonus record at hand. When the
 * store has none, AwaitedRecord asks the bank and dispatches the answer; the selector then
 * re-renders BonusScreen, which swaps AwaitedRecord for the content. An answer without a record
 * leads to the cards tab.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { Redirect } from '@/banking/navigation/Redirect';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { profileInitialState, setOvBonusPoints } from '@/core/store/profile';
import type { OvBonusPoints } from '@/core/store/profileRecords';
import { useOvBonusPointsSelector, useProfileSelector } from '@/core/store/selectors';
import { dispatch } from '@/core/store/store';
import { filterNullValues } from '@/core/values';
import {
  type BonusPointsFieldsFragment,
  GetBonusPointsDocument,
  GetBonusPointsForSelectedProfileDocument,
} from '@/features/profiles/reservations.generated';
import { QueryView } from '@/ui/feedback/QueryView';
import { Screen } from '@/ui/layout/Screen';

interface Props {
  title: string;
  contentStyle?: StyleProp<ViewStyle>;
  children: (bonus: OvBonusPoints) => ReactNode;
}

/** Empty for somebody outside the programme. */
const toRecord = (fields: BonusPointsFieldsFragment | null): Partial<OvBonusPoints> =>
  fields ? filterNullValues(fields) : {};

/**
 * A record with a personal code counts even at a balance of 0. Without a code, the balance has to
 * be non-zero.
 */
const hasRecord = ({ personalCode, bonusBalance }: Partial<OvBonusPoints>) =>
  Boolean(personalCode || bonusBalance);

/** For a screen that a link has opened before the record has loaded, or after it has failed to. */
const AwaitedRecord = () => {
  const { customerType, personalCode, isFakeVarnelProfile } = useProfileSelector();
  // Spread over the initial state, so a field missing from the answer gets its initial value and
  // not one left in the store.
  const onData = (record: Partial<OvBonusPoints>) =>
    dispatch(setOvBonusPoints({ ...profileInitialState.ovBonusPoints, ...record }));
  // Both query hooks run on each render, as React requires, but their skip conditions are
  // opposite, so one of them asks the bank.
  const ofCustomer = useBankQuery(GetBonusPointsForSelectedProfileDocument, {
    variables: { customerType, personalCode },
    select: (data) => toRecord(data.getBonusPointsForSelectedProfile),
    allowPartial: false,
    skip: isFakeVarnelProfile,
    onData,
  });
  const ofCardHolder = useBankQuery(GetBonusPointsDocument, {
    select: (data) => toRecord(data.getBonusPoints),
    allowPartial: false,
    skip: !isFakeVarnelProfile,
    onData,
  });

  // Renders nothing for a found record, because the content takes over once the store has it.
  return (
    <QueryView query={isFakeVarnelProfile ? ofCardHolder : ofCustomer}>
      {(record) => (hasRecord(record) ? null : <Redirect to="cardsTab" />)}
    </QueryView>
  );
};

/** Shows the store's bonus record, which loads with the cards. Opens the cards tab when the bank has none. */
export const BonusScreen = ({ children, ...screen }: Props) => {
  const bonus = useOvBonusPointsSelector();
  return <Screen {...screen}>{hasRecord(bonus) ? children(bonus) : <AwaitedRecord />}</Screen>;
};
