// A yes/no dialog that a screen renders itself, without the modal service.

import CircleQuestionMarkIcon from 'lucide-react-native/icons/circle-question-mark';
import type { ReactNode } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { Text } from '@/ui/text/Text';
import { QuestionDialog } from './QuestionDialog';

interface Props {
  /** A translation key or a literal text, like `details`. */
  message: string;
  details?: string;
  detailsAsElement?: ReactNode;
  onConfirm: () => void;
  onDecline: () => void;
  /** Closed without an answer. Defaults to `onDecline`. */
  onDismiss?: () => void;
}

export const ConfirmationModal = ({ message, details, detailsAsElement, ...answers }: Props) => {
  const { translateMessage } = useTranslation();
  return (
    <QuestionDialog
      visible
      title={translateMessage(message)}
      icon={CircleQuestionMarkIcon}
      automationIds={AutomationIds.modal.buttons}
      {...answers}
    >
      {details ? <Text variant="L14">{translateMessage(details)}</Text> : detailsAsElement}
    </QuestionDialog>
  );
};
