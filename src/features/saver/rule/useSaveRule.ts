/*
 * Wraps a change of the saving rule in a named action: the edits are first tried on the saved
 * profile to check the right to pay, and only then go to saveChange together with an optional
 * signing step.
 */
import { type DepositProfile, DepositStateCode } from '@/banking/deposits/depositRecords';
import { useAction } from '@/banking/requests/useAction';
import { failure } from '@/core/graphql/request';
import { useAccountsSelector } from '@/core/store/selectors';
import { useDepositSigning } from '@/features/deposits/useDepositSigning';
import { track } from '@/features/saver/track';
import { useSaveChange } from '@/features/saver/useSaveChange';
import { useTranslation } from '@/i18n/useTranslation';
import { mayAgreeTo, type RuleEdits, withEdits } from './savingRule';

/** Has a changed rule signed, unless the saver itself still awaits its signature, and saves it. */
export const useSaveRule = (saved: DepositProfile) => {
  const { signAgreement } = useDepositSigning();
  const saveChange = useSaveChange();
  const accounts = useAccountsSelector();
  const { t } = useTranslation();
  const isUnsigned = saved.depositAgreement.depositState === DepositStateCode.WAITING_FOR_SIGNATURE;
  const failureText = 'recurringPaymentAgreementDetails.agreementModifyFailed';
  return useAction(
    async (bank, edits: RuleEdits) => {
      track('savings method confirm button clicked');
      // Judges the profile as it would be after the edits, since they may alter the rule. A
      // refusal returns before anything is signed or saved.
      if (!mayAgreeTo(withEdits(saved, edits), accounts)) return failure('refused', 'deposits.noRightToPay');
      // The edits are passed as a function, so they land on the record saveChange supplies and not
      // on the copy held here.
      return saveChange(bank, saved, {
        edit: (current) => withEdits(current, edits),
        sign: isUnsigned ? undefined : (edited) => signAgreement(bank, edited, { failureText }),
        successText: 'digitalSaver.settings.collectionSettingsChangedTitle',
      });
    },
    { name: t('digitalSaver.collectionSettings.title') },
  );
};
