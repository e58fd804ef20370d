// The end of a statement, with the button that loads earlier bookings.
import { useTranslation } from '@/i18n/useTranslation';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { EmptyView } from '@/ui/layout/EmptyView';

interface Props {
  showMoreButtonVisible: boolean;
  handleClick: () => void;
}

/**
 * Keeps some room below the last booking while there is no button.
 */
const space = { minHeight: 46 };

/**
 * Whether earlier bookings exist is the caller's decision. This component merely swaps the button
 * for an empty view, so a press cannot occur while loading more is ruled out.
 */
export const AccountStatementFooter = ({ showMoreButtonVisible, handleClick }: Props) => {
  const { t } = useTranslation();
  if (!showMoreButtonVisible) return <EmptyView style={space} />;
  return (
    <TransparentButton
      title={t('statementView.showEarlier')}
      leadsOn
      handleClick={handleClick}
      brandedButton
      automationId="show-btn"
    />
  );
};
