import { appendBooking } from '../../people/bookings.ts';
import { account, MONTH } from '../../people/customers.ts';
import { errands, treats } from '../../people/town.ts';
import { DAY } from '../../server/values.ts';

/** A card's credit line: an account whose overdraft is the limit, with some months of purchases on it. */
export const creditLine = (id: string, cardNumber: string, limit: number, now: number) => {
  const line = account(id, { openedAt: now - 13 * MONTH, overdraft: limit });
  for (let week = 20; week > 0; week--) {
    const [terminal, low] = week % 3 ? (treats[week % treats.length] ?? treats[0]) : errands[0];
    const card = { number: cardNumber, subType: 'CARDPAYMENT_SUBTYPE_PMNT', terminal };
    const purchase = { operationClass: 'CARDPAYMENTCLASSID', description: terminal, card };
    appendBooking(line, { ...purchase, time: now - (week * 7 - 2) * DAY, cents: -(low + week * 35) });
    if (week % 4 === 0) {
      const used = -line.bookings.reduce((total, { cents }) => total + cents, 0);
      appendBooking(line, {
        time: now - (week * 7 - 3) * DAY,
        cents: used,
        operationClass: 'INHOUSEPAYMENTCLASSID',
        description: 'Krediidi tagasimakse',
      });
    }
  }
  return line;
};
