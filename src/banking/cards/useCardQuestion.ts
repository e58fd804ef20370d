import type { Card } from '@/core/store/cardRecords';
import { useTranslation } from '@/i18n/useTranslation';
import type { ModalHeaderType } from '@/ui/modal/ModalHeader';
import { useConfirmation } from '@/ui/modal/useConfirmation';
import { cardTitle } from './cardTexts';

interface Question {
  title: string;
  details?: string;
  type: ModalHeaderType;
}

/** `useConfirmation` for a question about a card, which it names. */
export const useCardQuestion = () => {
  const { t } = useTranslation();
  const ask = useConfirmation();
  return (card: Card, { details = '', ...question }: Question) =>
    ask({ ...question, details: `${cardTitle(card, t)}\n${details}`.trim() });
};
