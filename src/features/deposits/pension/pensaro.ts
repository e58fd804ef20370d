// The protocol of the pension partner's pages: the address that opens them, and the message that they post.
import { type CalendarDay, toCalendarDay } from '@/core/dates';
import { systemCurrency } from '@/core/money/basics';
import type { WebViewMessage } from '@/ui/web/pageMessages';

export const PensaroPillar = { SECOND: 'II', THIRD: 'III' } as const;
export type PensaroPillar = (typeof PensaroPillar)[keyof typeof PensaroPillar];

export const PensaroEventType = {
  newPayment: 'newPayment',
  newRecurringPayment: 'newRecurringPayment',
} as const;

export const PENSION_REGISTRAR = 'AS Pensionikeskus';

const procedures = { II: 'partner-2nd-pillar-flow', III: 'partner-3rd-pillar-flow' };

/** The handover's address has a query part already. Undefined for a response that is no web address. */
export const toPartnerAddress = (handover: string, pillar: PensaroPillar, standingOrderCount: number) => {
  if (!/^https?:$/.test(URL.parse(handover)?.protocol ?? '')) return undefined;
  const count = standingOrderCount > 0 ? `&recurringPaymentCount=${standingOrderCount}` : '';
  return `${handover.replace('nzwvuukntgbd2', 'BMGL_QYWD')}${count}&procedure=${procedures[pillar]}`;
};

export type PensaroPayment = {
  recipientName: string;
  accountNumber: string;
  currency: string;
  description: string;
  reference: string;
  firstPaymentDate?: CalendarDay;
};

/** Direction marks would turn the texts around it. */
const ANY_TEXT = /^[^\p{Cc}\p{Cf}]{0,210}$/u;

/** Only these fields reach a form. One of the wrong type or shape counts as missing. */
export const readPayment = ({ data }: WebViewMessage): PensaroPayment => {
  const fields = new Map<string, unknown>(typeof data === 'object' && data ? Object.entries(data) : []);
  const read = (name: keyof PensaroPayment) => {
    const value = fields.get(name);
    return typeof value === 'string' && ANY_TEXT.test(value) ? value : '';
  };
  /** People write numbers in groups. */
  const readCode = (name: keyof PensaroPayment, shape: RegExp) =>
    shape.exec(read(name).replace(/\s/g, ''))?.[0] ?? '';
  return {
    recipientName: read('recipientName'),
    accountNumber: readCode('accountNumber', /^[A-Z\d]{1,34}$/),
    currency: readCode('currency', /^[A-Z]{3}$/) || systemCurrency,
    description: read('description'),
    reference: readCode('reference', /^[A-Z\d]{1,35}$/),
    firstPaymentDate: toCalendarDay(read('firstPaymentDate')),
  };
};
