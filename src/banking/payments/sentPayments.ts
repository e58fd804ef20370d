// Payments of which this phone hasn't heard what has come of them. Whoever waits in vain for the bank may close the
// application, which then remembers nothing else of them. The marks outlast that, so they are digests.
import { phoneTime } from '@/core/clock';
import type { Bank } from '@/core/graphql/bank';
import { getParsedItem, removeItemData, setItemData } from '@/core/storage';
import type { PaymentOrder } from '@/core/store/paymentOrder';
import { randomUUID } from '@/platform/cryptography';
import { markOf } from './paidRequests';
import { nameOfPayment } from './paymentRecords';

/** In milliseconds: by then it stands in the statement. */
const LONGEST_DOUBT = 86_400_000;

/** While the application runs, the request layer asks about what it has sent. */
const thisRun = randomUUID();

const markOfPayment = (payment: PaymentOrder) => markOf('sent-payment', nameOfPayment(payment).terms);

const read = (mark: string) => getParsedItem<{ run: string; sentAt: number }>(mark).catch(() => null);

/**
 * Call before these are confirmed. Returns the function to call once the bank has said what has come of them: where it has
 * refused, an earlier try may have made them all the same.
 */
export const rememberSent = async (payments: PaymentOrder[]) => {
  const marks = await Promise.all(payments.map(markOfPayment));
  const earlier = await Promise.all(marks.map(read));
  await Promise.all(marks.map((mark) => setItemData(mark, { run: thisRun, sentAt: phoneTime() })));
  return ({ isRefused }: { isRefused: boolean }) =>
    Promise.all(
      marks.map((mark, index) =>
        isRefused && earlier[index] ? setItemData(mark, earlier[index]) : removeItemData(mark),
      ),
    );
};

/** Whether the user wants a payment like one that may have been made before the application was closed. */
export const isWantedAgain = async ({ wait }: Bank, payment: PaymentOrder) => {
  const mark = await markOfPayment(payment);
  const sent = await read(mark);
  if (!sent || sent.run === thisRun || phoneTime() - sent.sentAt > LONGEST_DOUBT) return true;
  if ((await wait?.askAgain?.({ name: nameOfPayment(payment), sentAt: sent.sentAt })) === false) return false;
  await removeItemData(mark);
  return true;
};
