// The messages sheet. It owns the messages and the draft; its panes only render them.
import { useState } from 'react';
import { View } from 'react-native';
import { useAction } from '@/banking/requests/useAction';
import { useCustomerNumberSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { AnimatedFlow } from '@/ui/flow/AnimatedFlow';
import { SheetHeader } from '@/ui/flow/SheetHeader';
import { Dialog } from '@/ui/modal/Dialog';
import { useSheetLock } from '@/ui/modal/useSheetLock';
import { globalStyles } from '@/ui/theme/palette';
import { CommunicationMainPane } from './CommunicationMainPane';
import { ContactsPane } from './ContactsPane';
import { CommunicationSteps, type Place, placeBefore, titleOf } from './communicationFlow';
import { MessageDetailsPane } from './MessageDetailsPane';
import { MessagesPane } from './MessagesPane';
import {
  type BankMessage,
  emptyDraft,
  getTitleByLanguage,
  isMessageChanged,
  isUnread,
  MessageType,
  subjectToSend,
} from './messageRules';
import { sendFeedback, sendMessage } from './messages.changes';
import { useMessages } from './useMessages';
import { FeedbackPane, NewMessagePane } from './writingPanes';

const { MAIN, DETAILS, NEW, FEEDBACK } = CommunicationSteps;

/** The bank sorts feedback by this subject, whatever the user's language. */
const FEEDBACK_SUBJECT = 'Tagasiside';

const Conversation = () => {
  // One query feeds the main pane and both lists, so the unread badge and the rows are drawn from
  // the same data.
  const { query, markRead } = useMessages();
  const [place, setPlace] = useState<Place>({ step: MAIN });
  /** The draft of a message. Feedback uses only its body. */
  const [draft, setDraft] = useState(emptyDraft);
  // Kept here rather than in the writing panes, because the sheet has already moved to the main
  // pane when the dialog appears.
  const [success, setSuccess] = useState({ isVisible: false, text: '' });
  const { t, language } = useTranslation();

  const { step, message } = place;
  const replyPrefix = t('communicationWithBank.newMessage.answer');
  // Both the prefilled reply and the check for edits use this text, so an untouched reply matches
  // itself in any language. It is empty when no message is open.
  const repliedSubject = message ? getTitleByLanguage(message, language) : '';

  // The only place that sets `place`, so each move also replaces the draft. Without a second
  // argument the draft becomes empty, which is how leaving a writing pane discards what was typed.
  const goTo = (next: Place, nextDraft = emptyDraft) => {
    setPlace(next);
    setDraft(nextDraft);
  };

  const { run: send, isRunning: isSending } = useAction(
    async (bank) => {
      // The step alone decides which change is sent. Feedback ignores `draft.subject` and uses the
      // fixed subject instead.
      const isFeedback = step === FEEDBACK;
      const outcome = isFeedback
        ? await bank.change(sendFeedback, {
            variables: { subject: FEEDBACK_SUBJECT, text: draft.body },
            select: (data) => data.sendFeedback,
          })
        : await bank.change(sendMessage, {
            variables: { messageSubject: subjectToSend(draft.subject), messageText: draft.body },
          });
      // A failed change returns before `goTo`, so the pane stays open with its draft and the
      // customer can send it again.
      if (!outcome.ok) return outcome;
      goTo({ step: MAIN });
      const text = t(
        isFeedback ? 'communicationWithBank.feedback.success' : 'communicationWithBank.messageSent',
      );
      setSuccess({ isVisible: true, text });
      return outcome;
    },
    {
      name: t(`settings.changeNames.${step === FEEDBACK ? 'feedback' : 'message'}`),
    },
  );
  useSheetLock(isSending);

  // The details open at once, without waiting for the bank to mark the message as read. Sent
  // messages come through here too, but `isUnread` is false for them, so nothing is marked.
  const openMessage = (opened: BankMessage) => {
    if (isUnread(opened)) void markRead(opened);
    goTo({ step: DETAILS, message: opened });
  };

  // Keeps the message in `place`, so the pane is titled as a reply and the back arrow returns to
  // that message. With the prefix "Answer:" and the subject "Prices", the draft starts as "Answer:
  // Prices".
  const reply = () => goTo({ step: NEW, message }, { subject: `${replyPrefix} ${repliedSubject}`, body: '' });

  const isEdited = isMessageChanged(draft, replyPrefix, repliedSubject);
  const writing = { draft, isEdited, isSending, onChange: setDraft, onSend: send };
  // The panes inside `AnimatedFlow` stand in the order of the numbers in `CommunicationSteps`,
  // from MAIN at 0 to FEEDBACK at 6. Change both together. The `null` keeps the position of
  // DETAILS when no message is open.
  return (
    <View style={globalStyles.flex}>
      <SheetHeader
        title={t(titleOf(place))}
        onBack={step === MAIN ? undefined : () => goTo(placeBefore(place))}
      />
      <AnimatedFlow currentStep={step} style={globalStyles.flex}>
        <CommunicationMainPane query={query} onButtonPress={(next) => goTo({ step: next })} />
        <MessagesPane query={query} type={MessageType.BANK} onMessagePress={openMessage} />
        <MessagesPane query={query} type={MessageType.CUSTOMER} onMessagePress={openMessage} />
        <ContactsPane />
        {message ? <MessageDetailsPane message={message} onSendResponse={reply} /> : null}
        <NewMessagePane {...writing} />
        <FeedbackPane {...writing} />
      </AnimatedFlow>
      <Dialog
        visible={success.isVisible}
        title={success.text}
        status="success"
        onClose={() => setSuccess({ ...success, isVisible: false })}
      >
        {null}
      </Dialog>
    </View>
  );
};

/** Starts afresh for another customer, so that a draft is never sent in the wrong name. */
export const CommunicationModalContent = () => <Conversation key={useCustomerNumberSelector()} />;
