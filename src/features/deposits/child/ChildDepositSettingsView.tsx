// A children's deposit's account, name, agreement and documents.
import { StyleSheet } from 'react-native';
import { AccountWithCopy } from '@/banking/deposits/AccountWithCopy';
import { DepositTypeCode } from '@/banking/deposits/depositRecords';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { useBankAction } from '@/banking/requests/useBankAction';
import { DepositAgreementDetails } from '@/features/deposits/agreement/DepositAgreementDetails';
import { DepositTerms } from '@/features/deposits/agreement/DepositExternalLinks';
import { DepositNameRow, renameDeposit } from '@/features/deposits/DepositNameRow';
import { useDeposit } from '@/features/deposits/useDeposit';
import { useTranslation } from '@/i18n/useTranslation';
import { QueryView } from '@/ui/feedback/QueryView';
import { Screen } from '@/ui/layout/Screen';
import { Sizing } from '@/ui/theme/sizing';

const CLOSE_ACTION = 'Children´s\u00a0 deposit Change name Close button clicked';

export const ChildDepositSettingsView = ({ route }: ScreenProps<'ChildDepositSettingsView'>) => {
  const id = route.params?.id ?? '';
  const { query, change } = useDeposit(id);
  const { run: rename, isRunning } = useBankAction(renameDeposit);
  const { t } = useTranslation();

  if (!id) return <Redirect to="moreTab" />;
  const name = query.data?.depositAgreement.depositName ?? '';

  return (
    <Screen title={t('childDepositDetails.settings')} contentStyle={styles.content}>
      <QueryView query={query}>
        {(deposit) => (
          <>
            <AccountWithCopy title={t('childDepositDetails.beneficiaryAccount')} deposit={deposit} />
            <DepositNameRow
              name={name}
              subject="Children´s deposit"
              closeAction={CLOSE_ACTION}
              disabled={isRunning}
              onRename={(newName) => rename(change, name, newName)}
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
