import type { Bank } from '@/core/graphql/bank';
import type { Outcome } from '@/core/graphql/request';
import { startFrom } from '@/core/graphql/unanswered';

interface Shown<Item> {
  /** The record's id among the user's changes. */
  record: string;
  shown: Item;
  /** The version that is shown. */
  version: string;
  reload: () => Promise<Outcome<Item>>;
}

/**
 * Runs a change of several requests once the user's earlier changes of the record have ended, with what they have made of
 * it. Another phone's change isn't taken over unseen: the bank refuses the version that is shown.
 */
export const withLatest = <Item, Result>(
  bank: Bank,
  { record, shown, version, reload }: Shown<Item>,
  change: (latest: Item) => Promise<Result>,
) =>
  bank.inTurn(record, async () => {
    const latest = await startFrom(shown, version, reload);
    return latest.ok ? change(latest.data) : latest;
  });
