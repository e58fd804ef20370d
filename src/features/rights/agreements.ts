/*
 * Lists the kinds of agreements as plain data, tying each right to its text, icon, automation id
 * and event. `as const` makes the list read-only and keeps the names as literal types, so code
 * that uses `right` or `text` as a key can have its spelling checked. Each icon comes from a
 * module of its own, which avoids loading the whole set.
 */
import CreditCardIcon from 'lucide/dist/esm/icons/credit-card.mjs';
import HandCoinsIcon from 'lucide/dist/esm/icons/hand-coins.mjs';
import IdCardIcon from 'lucide/dist/esm/icons/id-card.mjs';
import PiggyBankIcon from 'lucide/dist/esm/icons/piggy-bank.mjs';
import ReceiptTextIcon from 'lucide/dist/esm/icons/receipt-text.mjs';
import RepeatIcon from 'lucide/dist/esm/icons/repeat.mjs';
import { AutomationIds } from '@/ui/accessibility/automationIds';

/**
 * These names don't follow those of the rights: `directOrderRight` goes with `eInvoice`, and
 * `regularPaymentRight` with `standingOrder`.
 */
const ids = AutomationIds.limitsAndRights;

/** The kinds of agreements, each with a right of its own. */
export const agreements = [
  {
    right: 'depositAgreementRight',
    text: 'depositAgreements',
    icon: PiggyBankIcon,
    id: ids.deposit,
    event: 'Modify deposit agreements',
  },
  {
    right: 'directOrderRight',
    text: 'ebillAgreements',
    icon: ReceiptTextIcon,
    id: ids.eInvoice,
    event: 'Modify e-invoice standing order agreements',
  },
  {
    right: 'regularPaymentRight',
    text: 'recurringAgreements',
    icon: RepeatIcon,
    id: ids.standingOrder,
    event: 'Modify standing order agreements',
  },
  {
    right: 'loanAgreementRight',
    text: 'creditAgreements',
    icon: HandCoinsIcon,
    id: ids.creditCard,
    event: 'Modify credit agreements',
  },
  {
    right: 'debitCardRight',
    text: 'debitCards',
    icon: CreditCardIcon,
    id: ids.debitCard,
    event: 'Modify debit card agreements',
  },
  {
    right: 'clientDataRight',
    text: 'clientData',
    icon: IdCardIcon,
    id: ids.clientData,
    event: 'Modify client data',
  },
] as const;
