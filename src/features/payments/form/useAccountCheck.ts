import { useEffect, useEffectEvent, useRef } from 'react';
import type { PaymentDraft } from './usePaymentDraft';

/** Has the bank check the account when its field is left, and offers the internet bank for a foreign one. */
export const useAccountCheck = (draft: PaymentDraft, offerForeignPayment: () => void) => {
  const isOfferHeld = useRef(false);
  // Declining puts the focus back into the field: a second offer would make it impossible to leave.
  const offeredAccount = useRef('');

  const checkAccount = async () => {
    const verdict = await draft.verify();
    const { accountNumber } = draft.getOrder().beneficiaryAccount;
    if (!verdict?.isForeign || isOfferHeld.current || offeredAccount.current === accountNumber) return;
    offeredAccount.current = accountNumber;
    offerForeignPayment();
  };
  const onOpened = useEffectEvent(checkAccount);
  useEffect(() => void onOpened(), []);

  /** Keeps the offer from covering what opens when a press elsewhere leaves the field. */
  const holdOffer = (isHeld: boolean) => {
    isOfferHeld.current = isHeld;
  };

  return { checkAccount, holdOffer };
};
