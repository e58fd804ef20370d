// The empty state of a search.
import SearchXIcon from 'lucide/dist/esm/icons/search-x.mjs';
import { useEffect } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { announce } from '@/platform/announce';
import { NoDataBlock } from './NoDataBlock';

interface Props {
  /** A sentence before the one about the search term. */
  title?: string;
  /** The search term. */
  result: string;
  /** May contain {{searchTerm}}. */
  text?: 'settings.notFoundDetails' | 'paymentsSearch.searchDetails';
}

export const ResultNotFound = ({ title, result, text = 'settings.notFoundDetails' }: Props) => {
  const { t } = useTranslation();
  const reason = t(text, { searchTerm: result });
  const said = title ? `${title} ${reason}` : reason;
  useEffect(() => announce(said), [said]);
  return <NoDataBlock icon={SearchXIcon} title={title ?? reason} details={title && reason} />;
};
