// Stand-ins until the credit and loyalty card screens provide these two.
import { useEffect } from 'react';
import type { CreditCard, Orvandi } from '@/core/store/cardRecords';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';

export const ActiveOVCardActions = (_: { card: Orvandi }) => null;

export const CreditToCurrentTransferModalContent = ({
  onClosed,
}: {
  card: CreditCard;
  onClosed: () => void;
}) => {
  const { showTechnicalError } = useErrorMessages();
  // The error and the closing run in an effect because rendering must stay free of side effects. A
  // new `onClosed` function on a later render would run both again.
  useEffect(() => {
    showTechnicalError();
    onClosed();
  }, [showTechnicalError, onClosed]);
  return null;
};
