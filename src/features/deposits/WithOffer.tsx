import { type ReactNode, useState } from 'react';
import { useDepositOffer } from '@/banking/deposits/depositQueries';
import type { DepositOpeningOption, DepositTypeCode } from '@/banking/deposits/depositRecords';
import { Redirect } from '@/banking/navigation/Redirect';
import { useProfileSelector } from '@/core/store/selectors';
import { QueryView } from '@/ui/feedback/QueryView';
import { Screen } from '@/ui/layout/Screen';

interface Props {
  kind: DepositTypeCode;
  /** The screen's title while the offers load. */
  title: string;
  /** For a customer whom the bank offers none. */
  instead?: ReactNode;
  /** Shows another option once it is given one. */
  children: (option: DepositOpeningOption, setOption: (option: DepositOpeningOption) => void) => ReactNode;
}

/** Opens the form of a new deposit only to a customer whom the bank offers one. A link leads anybody there. */
export const WithOffer = ({ kind, title, instead, children }: Props) => {
  // Held from the first response on: once the deposit is open, the bank offers it no more.
  const [option, setOption] = useState<DepositOpeningOption>();
  const { customerName } = useProfileSelector();
  const query = useDepositOffer(kind, option !== undefined);
  if (option) return children(option, setOption);

  const offered = query.data?.offer;
  if (offered) setOption(offered);
  return (
    <Screen title={title} details={customerName}>
      <QueryView query={query}>{() => (offered ? null : (instead ?? <Redirect to="moreTab" />))}</QueryView>
    </Screen>
  );
};
