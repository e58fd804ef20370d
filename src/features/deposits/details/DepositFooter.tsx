/*
 * Offers the two ways on from an agreement that is unsigned or has its termination ordered: go
 * ahead, or end it now. One flag, `actions.conclude`, picks the texts and the handlers for both
 * buttons, and both run through the shared flows. Going ahead signs nothing here; it checks the
 * account and opens the screen where the agreement is concluded.
 */
import { useNavigation } from '@react-navigation/native';
import { allowsPayments } from '@/banking/accounts/accountSelection';
import type { DepositProfile } from '@/banking/deposits/depositRecords';
import { getPayoutOptions } from '@/banking/deposits/payoutRules';
import { failure } from '@/core/graphql/request';
import { useAccountsEurSelector, useProfileSelector } from '@/core/store/selectors';
import { track } from '@/features/deposits/track';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { useDialogs } from '@/ui/modal/useDialogs';
import type { getDepositActions } from './detailsRules';
import type { DepositFlows } from './useDepositFlows';
import { useTermination } from './useTermination';

interface Props {
  id: string;
  deposit: DepositProfile;
  /**
   * The screen shows this footer only if `conclude` or `resume` holds, so a false `conclude` means
   * that the termination is being undone.
   */
  actions: Pick<ReturnType<typeof getDepositActions>, 'conclude'>;
  flows: DepositFlows;
}

/** Goes on with a deposit that isn't signed or is being ended, or ends it at once. */
export const DepositFooter = ({ id, deposit, actions, flows }: Props) => {
  const navigation = useNavigation();
  const { confirm } = useDialogs();
  const { t } = useTranslation();
  const euroAccounts = useAccountsEurSelector();
  const { customerType } = useProfileSelector();
  const { cancelUnsigned, takeMoneyNow } = useTermination();

  const { depositAgreement: agreement } = deposit;
  // Asks the payout rules about the whole balance, as the deposit is ended and not drawn on in
  // part.
  const payout = { agreement, amount: agreement.depositBalanceAmount };
  // An unsigned agreement can always be cancelled here, but an ordered termination can be sped up
  // only where the rules offer a fast payout.
  const mayEnd = actions.conclude || getPayoutOptions(payout, customerType).offersFast;

  // Checks the account before navigating, so that the customer learns here, and not at the end of
  // signing, that it is missing or doesn't allow payments. A refusal is returned as a result, not
  // thrown.
  const conclude = async () => {
    track('Waiting for signature (Term deposit) Conclude agreement button clicked');
    const { principalAccountNumber } = agreement;
    const account = euroAccounts.find(({ accountNumber }) => accountNumber === principalAccountNumber);
    if (!account) return failure('refused', 'deposits.euroAccountNeeded');
    if (!allowsPayments(account.rights)) return failure('refused', 'deposits.noRightToPay');
    navigation.navigate('CreateDepositInfo', { agreementId: id });
  };

  // Asks first, then takes the same path as `conclude`, with the same account checks. Declining
  // ends the flow without a result.
  const resume = async () => {
    const isConfirmed = await confirm({
      status: 'warning',
      title: t('deposits.createDeposit.continueWitoutCancellingTitle'),
      details: t('deposits.createDeposit.continueWitoutCancellingDetails'),
    });
    if (isConfirmed) return conclude();
  };

  // Chosen as a pair, so the main and the second button can't come from different cases.
  const [proceed, end] = actions.conclude ? [conclude, cancelUnsigned] : [resume, takeMoneyNow];
  return (
    <>
      <PrimaryButton
        title={t(`deposits.createDeposit.${actions.conclude ? 'submit' : 'continueWitoutCancelling'}`)}
        disabled={flows.isBusy}
        handleClick={() => flows.run(proceed)}
      />
      {mayEnd ? (
        <TransparentButton
          title={t(`deposits.createDeposit.${actions.conclude ? 'cancel' : 'cancelImmediately'}`)}
          disabled={flows.isBusy}
          loading={flows.isEnding}
          handleClick={() => flows.run((bank) => end(bank, deposit), 'termination')}
        />
      ) : null}
    </>
  );
};
