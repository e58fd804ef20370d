import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { openWhenFree } from '@/ui/navigation/unasked';
import type { PaymentEntries } from './usePaymentEntries';

/** Has the bank check the account when its field is left, and offers the internet bank for a foreign one. */
export const useAccountCheck = (entries: PaymentEntries, offerForeignPayment?: () => void) => {
  const navigation = useNavigation();
  // Declining returns to the field. If it made the same offer again when left, nobody could leave it.
  const offeredAccount = useRef('');

  const checkAccount = async () => {
    const verdict = await entries.verify();
    const { accountNumber } = entries.getOrder().beneficiaryAccount;
    if (!verdict?.isForeign || offeredAccount.current === accountNumber) return;
    offeredAccount.current = accountNumber;
    // The press that left the field may have opened a sheet or a screen, which comes first.
    openWhenFree(() => navigation.isFocused() && offerForeignPayment?.());
  };
  const onOpened = useEffectEvent(checkAccount);
  useEffect(() => void onOpened(), []);

  return checkAccount;
};
