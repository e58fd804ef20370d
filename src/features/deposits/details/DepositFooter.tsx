import { useNavigation } from '@react-navigation/native';
import type { DepositProfile } from '@/banking/deposits/depositRecords';
import { failure } from '@/core/graphql/request';
import { useAccountsEurSelector } from '@/core/store/selectors';
import { track } from '@/features/deposits/track';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { useDialogs } from '@/ui/modal/useDialogs';
import type { DepositFlows } from './useDepositFlows';
import { useTermination } from './useTermination';

interface Props {
  id: string;
  deposit: DepositProfile;
  /** It waits for a signature; otherwise it is being ended. */
  isUnsigned: boolean;
  flows: DepositFlows;
}

/** Goes on with a deposit that isn't signed or is being ended, or ends it at once. */
export const DepositFooter = ({ id, deposit, isUnsigned, flows }: Props) => {
  const navigation = useNavigation();
  const { confirm } = useDialogs();
  const { t } = useTranslation();
  const euroAccounts = useAccountsEurSelector();
  const { cancelUnsigned, takeMoneyNow } = useTermination();

  const conclude = async () => {
    track('Waiting for signature (Term deposit) Conclude agreement button clicked');
    const { principalAccountNumber } = deposit.depositAgreement;
    if (!euroAccounts.some(({ accountNumber }) => accountNumber === principalAccountNumber))
      return failure('refused', 'deposits.euroAccountNeeded');
    navigation.navigate('CreateDepositInfo', { agreementId: id });
  };

  const resume = async () => {
    const isConfirmed = await confirm({
      status: 'warning',
      title: t('deposits.createDeposit.continueWitoutCancellingTitle'),
      details: t('deposits.createDeposit.continueWitoutCancellingDetails'),
    });
    if (isConfirmed) return conclude();
  };

  const [proceed, end] = isUnsigned ? [conclude, cancelUnsigned] : [resume, takeMoneyNow];
  return (
    <>
      <PrimaryButton
        title={t(`deposits.createDeposit.${isUnsigned ? 'submit' : 'continueWitoutCancelling'}`)}
        disabled={flows.isBusy}
        handleClick={() => flows.run(proceed)}
      />
      <TransparentButton
        title={t(`deposits.createDeposit.${isUnsigned ? 'cancel' : 'cancelImmediately'}`)}
        disabled={flows.isBusy}
        loading={flows.isEnding}
        handleClick={() => flows.run(() => end(deposit), 'termination')}
      />
    </>
  );
};
