// From a typed amount to an order at the bank, under one busy state.
import { useNavigation } from '@react-navigation/native';
import { calculateDepositPayoutAmount } from '@/banking/deposits/depositQueries';
import { Direction, PAYMENT_TYPE, PAYOUT_TYPE } from '@/banking/deposits/depositRecords';
import { usePayoutPrompt } from '@/banking/deposits/usePayoutPrompt';
import { useDocumentNumber } from '@/banking/payments/paymentApi';
import { useEnteredOrder } from '@/banking/payments/useEnteredOrder';
import { useAction } from '@/banking/requests/useAction';
import type { Bank } from '@/core/graphql/bank';
import { failure } from '@/core/graphql/request';
import { compareAmounts } from '@/core/money/decimal';
import { setPaymentOrder } from '@/core/store/paymentOrder';
import type { AccountReference } from '@/core/store/profileRecords';
import { useProfileSelector } from '@/core/store/selectors';
import { dispatch } from '@/core/store/store';
import { useTranslation } from '@/i18n/useTranslation';
import {
  getDescription,
  getTransferName,
  isChildDeposit,
  type PayoutCalculation,
  type Transfer,
  toTransferOrder,
} from './transferRules';

/**
 * The returned run takes the amount through create, which asks the bank for the payout figures,
 * and then initiate, which builds and enters the order and opens the confirmation. A failure at
 * any step is returned to useAction instead of thrown.
 */
export const useCreateTransfer = (transfer: Transfer, source: AccountReference | null) => {
  const navigation = useNavigation();
  const { customerName } = useProfileSelector();
  const documentNumber = useDocumentNumber().data ?? '';
  const askMethod = usePayoutPrompt();
  const { t } = useTranslation();
  const { leaveQuestion, enter } = useEnteredOrder();

  const { type } = transfer;
  const agreement = transfer.deposit.depositAgreement;
  const isChild = isChildDeposit(agreement);

  // Takes the method together with the figures calculated for it, since the order's fee and due
  // date must belong to the same choice.
  const initiate = async (
    bank: Bank,
    amount: string,
    { payout, method }: { payout: PayoutCalculation; method: PAYMENT_TYPE },
  ) => {
    const description = t(getDescription(type, agreement));
    const request = { type, agreement, amount, source, customerName, description, documentNumber };
    const order = toTransferOrder(request, payout, method);
    // Happens only for a children's payout whose calculated amount isn't a decimal.
    if (!order) return failure('refused');
    const created = await enter(bank, order);
    if (!created.ok) return created;
    // The user may have left while the bank was working. The order is then neither stored nor
    // opened over the screen they are on now.
    if (!navigation.isFocused()) return;
    // Must precede the navigation: the confirmation looks the order up by id and redirects if it
    // isn't there.
    dispatch(setPaymentOrder(created.data));
    // If 100 was typed and the bank pays out 97, the notice is shown; with equal amounts it isn't.
    const showFeesInfo = isChild && compareAmounts(order.amount.value, amount) < 0;
    const { depositId: id } = agreement;
    navigation.navigate('DigitalSaverPaymentConfirmation', {
      type,
      id,
      orderId: created.data.id,
      method,
      showFeesInfo,
    });
  };

  const toAmount = (value: string) => ({ value, currency: agreement.depositCurrency });

  const create = async (bank: Bank, value: string) => {
    const amount = toAmount(value);
    // Immediate payment is calculated first in every case, as its fee is also what the prompt
    // shows.
    const immediate = await calculateDepositPayoutAmount(
      bank,
      agreement.depositId,
      amount,
      PAYMENT_TYPE.FAST,
    );
    if (!immediate.ok) return immediate;
    // Only a saver's payout offers a choice of method, so the others go ahead with the immediate
    // one.
    if (isChild || type === Direction.IN)
      return initiate(bank, value, { payout: immediate.data, method: PAYMENT_TYPE.FAST });

    const fee = immediate.data.serviceFee;
    const method = await askMethod({ agreement, amount, fee, payoutType: PAYOUT_TYPE.WITHDRAW });
    // No method chosen ends the run without an order or a failure.
    if (!method) return;
    // Calculated again for the chosen method, because this fee limits the payout: with a balance
    // of 100 and a fee of 2, a typed 100 becomes 98.
    const chosen = await calculateDepositPayoutAmount(bank, agreement.depositId, amount, method);
    return chosen.ok ? initiate(bank, value, { payout: chosen.data, method }) : chosen;
  };

  // The name uses the typed amount, as the final one isn't known when the run starts.
  const creation = useAction(create, {
    name: (value) => getTransferName(transfer, toAmount(value), t),
  });
  return { ...creation, leaveQuestion };
};
