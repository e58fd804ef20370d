/*
 * Holds the rules that the message panes share: who wrote a message, whether it is unread, which
 * language to show, and how a draft is compared and shortened. The functions are pure, so the
 * panes and the sheet reach the same answer for the same message.
 */
import type { LanguageCode } from '@/i18n/i18n';
import type { GetMessagesQuery } from './messages.generated';

export type BankMessage = NonNullable<GetMessagesQuery['getMessages']>[number];

export const MessageType = { BANK: 'BANK', CUSTOMER: 'CUSTOMER' } as const;
export type MessageType = (typeof MessageType)[keyof typeof MessageType];

export const isReceived = ({ messageType }: BankMessage) => messageType === MessageType.BANK;

/**
 * The type is checked as well, since a sent message can be in the unread state when the bank
 * hasn't opened it yet.
 */
export const isUnread = (message: BankMessage) => isReceived(message) && message.messageState === 'UNREAD';

/**
 * `||` rather than `??`, so that an empty text falls through to the next language just as null
 * does.
 */
const inLanguage = (texts: Record<LanguageCode, string | null>, language: LanguageCode) =>
  texts[language] || texts.et || texts.en || texts.ru || '';

export const getTitleByLanguage = (message: BankMessage, language: LanguageCode) =>
  inLanguage(
    { et: message.messageSubject, en: message.messageSubjectEn, ru: message.messageSubjectRu },
    language,
  );

export const getMessageBodyByLanguage = (message: BankMessage, language: LanguageCode) =>
  inLanguage({ et: message.messageText, en: message.messageTextEn, ru: message.messageTextRu }, language);

export type Draft = { subject: string; body: string };

export const emptyDraft: Draft = { subject: '', body: '' };

export const LONGEST_SUBJECT = 70;
const ELLIPSIS = '...';

/**
 * Length is counted in UTF-16 units.
 */
export const subjectToSend = (subject: string) => {
  const room = LONGEST_SUBJECT - ELLIPSIS.length;
  if (subject.length <= room) return subject;
  // Half of a surrogate pair is not valid text.
  return subject.slice(0, room).replace(/[\ud800-\udbff]$/, '') + ELLIPSIS;
};

/** `repliedSubject` is empty for a new message. */
export const isMessageChanged = ({ subject, body }: Draft, replyPrefix: string, repliedSubject: string) =>
  body !== '' || subject.replace(replyPrefix, '').trim() !== repliedSubject.trim();
