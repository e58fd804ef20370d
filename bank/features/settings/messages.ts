// Messages between a customer and the bank, and feedback on the application.

import type { Customer, Person } from '../../people/types.ts';
import type { Resolvers } from '../../schema.generated.ts';
import { requireRight } from '../../server/access.ts';
import { LocalizedError, type LocalizedText } from '../../server/language.ts';
import { notFound } from '../../server/refusals.ts';
import { defineState } from '../../server/state.ts';
import { newId } from '../../server/values.ts';

/**
 * The texts below spell this number out in three languages and have to change with it.
 */
const LONGEST_SUBJECT = 70;

const incomplete = {
  et: 'Teatel peavad olema sisu ja kuni 70 märgi pikkune teema.',
  en: 'A message needs a text and a subject of at most 70 characters.',
  ru: 'У сообщения должны быть текст и тема не длиннее 70 знаков.',
};

export type Message = {
  id: string;
  time: number;
  author: 'BANK' | 'CUSTOMER';
  /** By its recipient. */
  isUnread?: boolean;
  /**
   * A language may be absent, as in what customers write, which is stored under `et` alone.
   * `toMessage` turns the gaps into empty strings.
   */
  subject: Partial<LocalizedText>;
  text: Partial<LocalizedText>;
};

/** Oldest first. */
export const messagesOf = defineState((_: Customer): Message[] => []);
export const feedbackOf = defineState((_: Person): { subject: string; text: string }[] => []);

/**
 * Appends without sorting by time, so callers have to add older messages first; `getMessages`
 * relies on that order.
 */
export const addMessage = (customer: Customer, message: Omit<Message, 'id'>) =>
  messagesOf(customer).push({ id: newId(), ...message });

const toMessage = ({ id, time, author, isUnread, subject, text }: Message) => ({
  messageId: id,
  messageTime: new Date(time).toISOString(),
  messageState: isUnread ? 'UNREAD' : 'READ',
  messageType: author,
  messageKind: 'GENERAL',
  messageSubject: subject.et ?? '',
  messageText: text.et ?? '',
  messageSubjectEn: subject.en ?? '',
  messageTextEn: text.en ?? '',
  messageSubjectRu: subject.ru ?? '',
  messageTextRu: text.ru ?? '',
});

export const messageResolvers: Resolvers = {
  Query: {
    getMessages: (_, __, { role, customer }) => {
      requireRight(role, 'canViewAccounts');
      // `map` has already made a new array, so `reverse` puts the newest first without turning the
      // stored list around.
      return messagesOf(customer).map(toMessage).reverse();
    },
  },
  Mutation: {
    setMessageRead: (_, { messageId }, { role, customer }) => {
      requireRight(role, 'canViewAccounts');
      // Only the current customer's messages are searched, so the id of somebody else's message is
      // refused like an unknown one. Marking a message twice does no harm.
      const message = messagesOf(customer).find(({ id }) => id === messageId);
      if (!message) throw new LocalizedError(notFound);
      message.isUnread = false;
      return true;
    },
    sendMessage: (_, { messageSubject: subject, messageText: text }, { world, role, customer }) => {
      requireRight(role, 'canViewAccounts');
      // Spaces alone count as empty, but the length is taken before trimming: 70 characters pass,
      // and 70 with a space after them don't. What is stored is the text as typed.
      if (!subject?.trim() || !text?.trim() || subject.length > LONGEST_SUBJECT)
        throw new LocalizedError(incomplete);
      // The recipient here is the bank, so the message starts unread but doesn't count in
      // `hasMessages`, which looks at the bank's messages only.
      addMessage(customer, {
        time: world.now(),
        author: 'CUSTOMER',
        isUnread: true,
        subject: { et: subject },
        text: { et: text },
      });
      return true;
    },
    // Feedback is kept for the person, whichever customer they act for at the moment. An empty
    // field gives false, not an error as in `sendMessage`.
    sendFeedback: (_, { subject, text }, { person }) => {
      if (!subject || !text) return false;
      feedbackOf(person).push({ subject, text });
      return true;
    },
  },
  Profile: {
    hasMessages: ({ customer }) =>
      messagesOf(customer).some(({ author, isUnread }) => author === 'BANK' && isUnread),
  },
};
