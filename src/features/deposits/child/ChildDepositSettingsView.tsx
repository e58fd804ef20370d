// A children's deposit's account, name, agreement and documents.
import { StyleSheet } from 'react-native';
import { AccountWithCopy } from '@/banking/deposits/AccountWithCopy';
import { useGetDepositProfile } from '@/banking/deposits/depositQueries';
import { DepositTypeCode } from '@/banking/deposits/depositRecords';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { useAction } from '@/banking/requests/useAction';
import { DepositAgreementDetails } from '@/features/deposits/agreement/DepositAgreementDetails';
import { DepositTerms } from '@/features/deposits/agreement/DepositExternalLinks';
import { getChangeName } from '@/features/deposits/changeName';
import { DepositNameRow, useRenameDeposit } from '@/features/deposits/DepositNameRow';
import { useTranslation } from '@/i18n/useTranslation';
import { QueryView } from '@/ui/feedback/QueryView';
import { Screen } from '@/ui/layout/Screen';
import { Sizing } from '@/ui/theme/sizing';

/**
 * The text holds a non-breaking space followed by an ordinary one. Both are part of the event's
 * name, so tidying them up would report a different event.
 */
const CLOSE_ACTION = 'Children´s\u00a0 deposit Change name Close button clicked';

export const ChildDepositSettingsView = ({ route }: ScreenProps<'ChildDepositSettingsView'>) => {
  // The fallback keeps the id a string for the query hook, and the check after the hooks still
  // catches it as missing.
  const id = route.params?.id ?? '';
  const query = useGetDepositProfile(id);
  const { t } = useTranslation();
  // The name is worked out from the first argument of the run, so rename must be called with the
  // deposit first. It refers to the deposit by the name it had before the change, or by its
  // agreement number when it had none.
  const { run: rename, isRunning } = useAction(useRenameDeposit(), {
    name: ({ depositAgreement }) => getChangeName('renaming', depositAgreement, t),
  });

  if (!id) return <Redirect to="moreTab" />;

  // The name row is disabled during the renaming and also while the profile loads. Without the
  // second condition a further change could start from the old record, before the new name has
  // arrived.
  return (
    <Screen title={t('childDepositDetails.settings')} contentStyle={styles.content}>
      <QueryView query={query}>
        {(deposit) => (
          <>
            <AccountWithCopy title={t('childDepositDetails.beneficiaryAccount')} deposit={deposit} />
            <DepositNameRow
              name={deposit.depositAgreement.depositName}
              subject="Children´s deposit"
              closeAction={CLOSE_ACTION}
              disabled={isRunning || query.loading}
              onRename={(name) => rename(deposit, name)}
            />
            <DepositAgreementDetails agreement={deposit.depositAgreement} />
            <DepositTerms depositType={DepositTypeCode.CHILD} />
          </>
        )}
      </QueryView>
    </Screen>
  );
};

const styles = StyleSheet.create({ content: { gap: Sizing.spacer.small } });
