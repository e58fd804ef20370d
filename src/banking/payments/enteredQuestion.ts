import type { OwnQuestion } from '@/ui/flow/backSteps';

/** For whoever leaves a form whose payment the bank has already: it isn't lost, and goes with the next ones. */
export const enteredQuestion: OwnQuestion = {
  title: 'leaveQuestion.title',
  details: 'paymentForm.staysWaiting',
};
