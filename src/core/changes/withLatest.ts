import type { Bank } from '@/core/graphql/bank';
import type { Outcome } from '@/core/graphql/request';
import type { RecordId } from './change';
import { isOutdated } from './sentChanges';

interface Shown<Item> {
  record: RecordId;
  shown: Item;
  /** The version that is shown. */
  version: string | null | undefined;
  reload: () => Promise<Outcome<Item>>;
}

/**
 * Edits a record once the user's earlier changes of it have ended, starting from their result. If another
 * phone has changed it, the bank refuses the edit, which names the version that the user has seen.
 */
export const withLatest = <Item, Result>(
  bank: Bank,
  { record, shown, version, reload }: Shown<Item>,
  edit: (latest: Item) => Promise<Result>,
) =>
  bank.inTurn(record, async () => {
    const latest = (await isOutdated(version)) ? await reload() : { ok: true as const, data: shown };
    return latest.ok ? edit(latest.data) : latest;
  });
