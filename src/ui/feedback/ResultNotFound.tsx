// The empty state of a search.
import SearchXIcon from 'lucide-react-native/icons/search-x';
import { useTranslation } from '@/i18n/useTranslation';
import { Announcement } from '@/ui/accessibility/Announcement';
import { NoDataBlock } from './NoDataBlock';

interface Props {
  /** The search term. */
  result: string;
  /** May contain {{searchTerm}}. */
  text?: 'settings.notFoundDetails' | 'paymentsSearch.searchDetails';
}

export const ResultNotFound = ({ result, text = 'settings.notFoundDetails' }: Props) => {
  const { t } = useTranslation();
  return (
    <Announcement>
      <NoDataBlock icon={SearchXIcon} title={t(text, { searchTerm: result })} />
    </Announcement>
  );
};
