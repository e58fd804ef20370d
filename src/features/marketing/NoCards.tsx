import CreditCardIcon from 'lucide/dist/esm/icons/credit-card.mjs';
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import { NoDataBlock } from '@/ui/feedback/NoDataBlock';

export const startCardOrder = () => rootNavigation.navigate('cardsTab', { shouldStartCardOrdering: true });

/** What a customer without a bank card sees in place of a programme. */
export const NoCards = (texts: { title: string; details: string }) => (
  <NoDataBlock icon={CreditCardIcon} {...texts} />
);
