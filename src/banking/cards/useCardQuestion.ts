/*
 * Puts the card's title on the first line of the dialog's details, above the caller's own text.
 */
import type { Card } from '@/core/store/cardRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { useDialogs } from '@/ui/modal/useDialogs';
import type { Status } from '@/ui/shapes/StatusMark';
import { cardTitle } from './cardTexts';

interface Question {
  title: string;
  details?: string;
  status: Status;
}

/** Asks a question about a card, which it names. */
export const useCardQuestion = () => {
  const { t } = useTranslation();
  const { confirm } = useDialogs();
  // Without details, the text would end in a line break, which `trim` removes.
  return (card: Card, { details = '', ...question }: Question) =>
    confirm({ ...question, details: `${cardTitle(card, t)}\n${details}`.trim() });
};
