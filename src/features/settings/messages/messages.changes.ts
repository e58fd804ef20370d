/*
 * Declares the three changes the messages sheet can make. Sending a message and marking one as
 * read both touch the messages, so they name the reload event; feedback never appears in the lists
 * and touches nothing.
 */
import { declareChange, makes, sets } from '@/core/changes/change';
import { Events } from '@/core/events';
import { SendFeedbackDocument, SendMessageDocument, SetMessageReadDocument } from './messages.generated';

export const sendFeedback = declareChange(SendFeedbackDocument, {
  means: ({ subject, text }) => makes([subject, text]),
  touches: [],
});

export const sendMessage = declareChange(SendMessageDocument, {
  means: ({ messageSubject, messageText }) => makes([messageSubject, messageText]),
  touches: [Events.RELOAD_MESSAGES],
});

export const setMessageRead = declareChange(SetMessageReadDocument, {
  means: ({ messageId }) => sets(`message ${messageId}`, 'read'),
  touches: [Events.RELOAD_MESSAGES],
});
