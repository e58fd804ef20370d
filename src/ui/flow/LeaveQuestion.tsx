import TriangleAlertIcon from 'lucide/dist/esm/icons/triangle-exclamation-point.mjs';
import { useState } from 'react';
import { useIsAnyLeft, useMayLeave } from '@/core/changes/waits';
import { useTranslation } from '@/i18n/useTranslation';
import { QuestionDialog } from '@/ui/modal/QuestionDialog';
import { Text } from '@/ui/text/Text';
import type { Answer, OwnQuestion } from './backSteps';

interface Props {
  visible: boolean;
  own?: OwnQuestion;
  onLeave: () => void;
  onStay: () => void;
}

const UNANSWERED = 'leaveQuestion.unanswered';

const generalQuestion = (isUnanswered: boolean): OwnQuestion => ({
  title: 'leaveQuestion.title',
  details: isUnanswered ? UNANSWERED : 'leaveQuestion.details',
});

/** Asked by a sheet or a screen before the user loses what they have entered. */
export const LeaveQuestion = ({ visible, own, onLeave, onStay }: Props) => {
  const { t } = useTranslation();
  const isUnanswered = useMayLeave();
  // The user has gone back to the form of what they sent, or fills in another.
  const isLeftUnanswered = useIsAnyLeft();
  const [asked, setAsked] = useState<OwnQuestion>();
  const [wasVisible, setWasVisible] = useState(false);
  const [stayAnswer, setStayAnswer] = useState<Answer>();
  // Chosen as it opens: the bank may answer while it is open, and "Yes" must go on meaning the same.
  if (visible !== wasVisible) {
    setWasVisible(visible);
    if (visible) setAsked((!isUnanswered && own) || generalQuestion(isUnanswered));
  }
  if (!asked) return null;

  const { title, details, isToConfirm = false, onAnswer } = asked;
  const answer = (given: Answer) => () => {
    const leaves = given === (isToConfirm ? 'no' : 'yes');
    setStayAnswer(leaves ? undefined : given);
    if (!leaves) return onStay();
    onLeave();
    onAnswer?.(given);
  };
  // What follows may need the focus, which has returned to the screen only then.
  const onHidden = () => {
    if (stayAnswer) onAnswer?.(stayAnswer);
  };

  return (
    <QuestionDialog
      visible={visible}
      onHidden={onHidden}
      title={t(title)}
      icon={TriangleAlertIcon}
      showCloseButton={isToConfirm}
      onConfirm={answer('yes')}
      onDecline={answer('no')}
      onDismiss={answer('closed')}
    >
      {details ? <Text variant="L14">{t(details)}</Text> : null}
      {isLeftUnanswered && details !== UNANSWERED && <Text variant="L14">{t(UNANSWERED)}</Text>}
    </QuestionDialog>
  );
};
