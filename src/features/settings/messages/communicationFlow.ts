// The steps of the messages sheet, their titles, and where each one's back arrow leads.
import { type BankMessage, isReceived } from './messageRules';

/**
 * The numbers double as positions in the sheet's flow, so they run from 0 without gaps and follow
 * the order of its panes.
 */
export const CommunicationSteps = {
  MAIN: 0,
  RECEIVED: 1,
  SENT: 2,
  CONTACTS: 3,
  DETAILS: 4,
  NEW: 5,
  FEEDBACK: 6,
} as const;
export type CommunicationSteps = (typeof CommunicationSteps)[keyof typeof CommunicationSteps];

/** `message` is the one being read or replied to. */
export type Place = { step: CommunicationSteps; message?: BankMessage };

const { MAIN, RECEIVED, SENT, CONTACTS, DETAILS, NEW, FEEDBACK } = CommunicationSteps;

/**
 * Two titles depend on the message: the details say whether it was received or sent, and a new
 * message counts as a reply when it has one.
 */
export const titleOf = ({ step, message }: Place) => {
  const kind = message && isReceived(message) ? 'receivedMessage' : 'sentMessage';
  const titles = {
    [MAIN]: 'communicationWithBank.title',
    [RECEIVED]: 'communicationWithBank.receivedMessages',
    [SENT]: 'communicationWithBank.sentMessages',
    [CONTACTS]: 'communicationWithBank.contacts.title',
    [DETAILS]: `communicationWithBank.messageDetails.${kind}`,
    [NEW]: message ? 'communicationWithBank.reply' : 'communicationWithBank.sendNew',
    [FEEDBACK]: 'communicationWithBank.feedback.title',
  } as const;
  return titles[step];
};

/**
 * From a reply to a received message, the arrow leads to DETAILS, then RECEIVED, then MAIN. The
 * list step drops the message, which is what makes the next step back end at MAIN.
 */
export const placeBefore = ({ step, message }: Place): Place => {
  if (!message) return { step: MAIN };
  if (step === NEW) return { step: DETAILS, message };
  return { step: isReceived(message) ? RECEIVED : SENT };
};
