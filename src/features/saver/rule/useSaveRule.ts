import { reloadDeposits } from '@/banking/deposits/depositApi';
import { type DepositProfile, DepositStateCode } from '@/banking/deposits/depositRecords';
import { useBankAction } from '@/banking/requests/useBankAction';
import { useDepositSigning } from '@/features/deposits/useDepositSigning';
import { track } from '@/features/saver/track';
import { useSaveChange } from '@/features/saver/useSaveChange';
import { useTranslation } from '@/i18n/useTranslation';

/** Has a changed rule signed, unless the saver itself still awaits its signature, and saves it. */
export const useSaveRule = ({ depositAgreement: { depositState } }: DepositProfile) => {
  const { signAgreement } = useDepositSigning();
  const saveChange = useSaveChange();
  const { t } = useTranslation();
  return useBankAction(
    async (edited: DepositProfile) => {
      track('savings method confirm button clicked');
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
