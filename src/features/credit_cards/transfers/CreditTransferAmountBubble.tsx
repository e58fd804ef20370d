/*
 * Wraps the payment amount bubble with a fixed arrows icon, which the props type keeps callers
 * from setting.
 */
import ArrowRightLeftIcon from 'lucide-react-native/icons/arrow-right-left';
import type { ComponentProps } from 'react';
import { PaymentAmountBubble } from '@/banking/payments/PaymentAmountBubble';

export const CreditTransferAmountBubble = (
  props: Omit<ComponentProps<typeof PaymentAmountBubble>, 'icon'>,
) => <PaymentAmountBubble icon={ArrowRightLeftIcon} {...props} />;
