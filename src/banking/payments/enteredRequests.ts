// Requests to pay for which a payment was entered on this phone. Whoever opens one again is asked before the next.
import { addDays, type CalendarDay, nowInModelFormat } from '@/core/dates';
import { digestOf } from '@/core/digestOf';
import { getParsedItem, setItemData } from '@/core/storage';

const STORAGE_KEY = 'enteredRequests';
/** Counted from the payment's day. */
const DAYS_KEPT = 30;

/** By the digest of each request. */
type Notes = Record<string, { enteredOn: CalendarDay; keptUntil: CalendarDay }>;

const readNotes = async (): Promise<Notes> => {
  const notes = (await getParsedItem<Notes>(STORAGE_KEY).catch(() => null)) ?? {};
  const today = nowInModelFormat();
  return Object.fromEntries(Object.entries(notes).filter(([, { keptUntil }]) => keptUntil >= today));
};

/** Call before the request's payment is sent. After a refusal, the returned function undoes the note. */
export const noteRequest = async (request: string, paymentDay: CalendarDay) => {
  const digest = await digestOf(request);
  const { [digest]: earlier, ...others } = await readNotes();
  const note = { enteredOn: nowInModelFormat(), keptUntil: addDays(paymentDay, DAYS_KEPT) };
  await setItemData(STORAGE_KEY, { ...others, [digest]: note });
  return async () => setItemData(STORAGE_KEY, { ...(await readNotes()), [digest]: earlier });
};

/** The day on which the last payment for this request was entered, if any. */
export const findEntryDay = async (request: string) =>
  (await readNotes())[await digestOf(request)]?.enteredOn;
