import { makeIban } from '@bank/people/iban';
import { navigate, type } from './app';

/** Opens the payment form, and fills it in for somebody new, up to "Pay". */
export const fillPayment = async (amount: string) => {
  await navigate('NewPaymentForm', { mode: 'payNewRecipient' });
  await type('Beneficiary', 'Uus Saaja');
  await type('Beneficiary’s account', makeIban('91', 20417733));
  await type('Description', 'Piletid');
  await type('Amount', amount);
};
