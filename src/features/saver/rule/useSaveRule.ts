import { reloadDeposits } from '@/banking/deposits/depositApi';
import { type DepositProfile, DepositStateCode } from '@/banking/deposits/depositRecords';
import { useBankAction } from '@/banking/requests/useBankAction';
import { failure } from '@/core/graphql/request';
import { useAccountsSelector } from '@/core/store/selectors';
import { useDepositSigning } from '@/features/deposits/useDepositSigning';
import { track } from '@/features/saver/track';
import { useSaveChange } from '@/features/saver/useSaveChange';
import { useTranslation } from '@/i18n/useTranslation';
import { mayAgreeTo } from './savingRule';

/** Has a changed rule signed, unless the saver itself still awaits its signature, and saves it. */
export const useSaveRule = ({ depositAgreement: { depositState } }: DepositProfile) => {
  const { signAgreement } = useDepositSigning();
  const saveChange = useSaveChange();
  const accounts = useAccountsSelector();
  const { t } = useTranslation();
  return useBankAction(
    async (edited: DepositProfile) => {
      track('savings method confirm button clicked');
      if (!mayAgreeTo(edited, accounts)) return failure('refused', 'deposits.noRightToPay');
      const signed =
        depositState === DepositStateCode.WAITING_FOR_SIGNATURE
          ? undefined
          : await signAgreement(edited, 'recurringPaymentAgreementDetails.agreementModifyFailed');
      if (signed && !signed.ok) return signed;
      const signature = { signatureContainerId: signed?.data ?? '' };
      return saveChange(edited, signature, 'digitalSaver.settings.collectionSettingsChangedTitle');
    },
    { name: t('digitalSaver.collectionSettings.title'), reload: reloadDeposits },
  );
};
