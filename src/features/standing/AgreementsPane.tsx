// Shared by both agreement panes: the rights check, the list's states, and the button for a new agreement.
import type { ReactNode } from 'react';
import { UserPermission } from '@/core/enumerations';
import type { BankQuery } from '@/core/graphql/useBankQuery';
import { uniqueKeys } from '@/core/values';
import { AddButton } from '@/ui/buttons/AddButton';
import { NoRights } from '@/ui/feedback/NoRights';
import { QueryView } from '@/ui/feedback/QueryView';
import type { IconSource } from '@/ui/icons/Icon';
import { ScrollPane } from '@/ui/layout/ScrollPane';
import { RowGuard } from '@/ui/lists/RowGuard';
import { AgreementsPanel } from './AgreementsPanel';

interface Props<Agreement> {
  query: BankQuery<Agreement[]>;
  /**
   * `NONE` replaces the whole list with a notice, `FULL` adds the button, and any other right
   * shows the list without it.
   */
  right: UserPermission;
  title: string;
  noRightsTitle: string;
  empty: { icon: IconSource; title: string };
  add: { title: string; onPress: () => void };
  /** Several agreements may have the same name. */
  nameOf: (agreement: Agreement) => string;
  renderRow: (agreement: Agreement) => ReactNode;
}

export const AgreementsPane = <Agreement,>({
  query,
  right,
  title,
  noRightsTitle,
  empty,
  add,
  nameOf,
  renderRow,
}: Props<Agreement>) => {
  // Names may repeat, so they can't serve as React keys by themselves. Keys are matched to rows by
  // index, so the rows below must keep the order of `query.data`.
  const keys = uniqueKeys((query.data ?? []).map(nameOf));
  const addButton = right === UserPermission.FULL ? <AddButton {...add} /> : null;
  // With rows, the button sits in the header of their panel. Without them it needs the separate
  // panel below, and this flag keeps it from showing twice.
  const hasRows = Boolean(query.data?.length);
  // True only while there is no data yet. Reloading an empty list keeps the button, and so does a
  // first load that has ended without data.
  const isFirstLoad = query.loading && !query.data;

  return (
    <ScrollPane query={query}>
      {right === UserPermission.NONE ? (
        <NoRights title={noRightsTitle} />
      ) : (
        <>
          <QueryView query={query} empty={empty}>
            {(agreements) => (
              <AgreementsPanel title={title} rightSideElement={addButton}>
                {agreements.map((agreement, index) => (
                  <RowGuard key={keys[index]}>{renderRow(agreement)}</RowGuard>
                ))}
              </AgreementsPanel>
            )}
          </QueryView>
          {addButton && !hasRows && !isFirstLoad ? (
            <AgreementsPanel title={title} rightSideElement={addButton} />
          ) : null}
        </>
      )}
    </ScrollPane>
  );
};
