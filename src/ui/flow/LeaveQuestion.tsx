import TriangleAlertIcon from 'lucide-react-native/icons/triangle-alert';
import { useState } from 'react';
import { useMayLeaveUnanswered } from '@/core/network/waits';
import { useTranslation } from '@/i18n/useTranslation';
import { QuestionDialog } from '@/ui/modal/QuestionDialog';
import { Text } from '@/ui/text/Text';

interface Props {
  visible: boolean;
  onConfirm: () => void;
  onDecline: () => void;
}

/** Asked by a sheet or a screen before the user loses what they have entered. */
export const LeaveQuestion = (props: Props) => {
  const { t } = useTranslation();
  const isUnanswered = useMayLeaveUnanswered();
  const [wasAsked, setAsked] = useState(props.visible);
  if (props.visible && !wasAsked) setAsked(true);
  if (!wasAsked) return null;
  return (
    <QuestionDialog {...props} title={t('leaveQuestion.title')} icon={TriangleAlertIcon}>
      <Text variant="L14">{t(isUnanswered ? 'leaveQuestion.unanswered' : 'leaveQuestion.details')}</Text>
    </QuestionDialog>
  );
};
