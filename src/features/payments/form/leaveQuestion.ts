import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { OwnQuestion } from '@/ui/flow/backSteps';

/** For a payment, or a request for one, that has been begun. */
export const leaveQuestion = {
  title: 'paymentForm.leaveQuestion',
  details: 'leaveQuestion.details',
  onAnswer: (answer) =>
    registerMatomoEvent(
      'New payment',
      answer === 'yes' ? 'Leave from payment form confirmation click' : 'Stay on payment form confirmation',
    ),
} satisfies OwnQuestion;
