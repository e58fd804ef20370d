// Changes of a loyalty card, which its number names, and of the person's only contract.

import { declareChange, sets } from '@/core/changes/change';
import { Events } from '@/core/events';
import { randomUUID } from '@/platform/cryptography';
import {
  ChangeCardLimitsDocument,
  ChangeCardPinDocument,
  ChangeOvCreditLimitDocument,
  ChangeOvPaymentDayDocument,
} from './loyalty.generated';

export const LOYALTY_CONTRACT = 'loyalty contract';

const touches = [Events.RELOAD_CARDS];

export const changeCardLimits = declareChange(ChangeCardLimitsDocument, {
  means: ({ cardNumber, ...limits }) => sets(`card ${cardNumber}`, limits),
  touches,
});

/** The PIN is remembered nowhere, so each try is another choice. */
export const changeCardPin = declareChange(ChangeCardPinDocument, {
  means: ({ cardNumber }) => sets(`card ${cardNumber}`, randomUUID()),
  touches: [],
});

export const changeOvCreditLimit = declareChange(ChangeOvCreditLimitDocument, {
  means: (credit) => sets(LOYALTY_CONTRACT, credit),
  touches,
});

export const changeOvPaymentDay = declareChange(ChangeOvPaymentDayDocument, {
  means: ({ paymentDay }) => sets(LOYALTY_CONTRACT, paymentDay),
  touches,
});
