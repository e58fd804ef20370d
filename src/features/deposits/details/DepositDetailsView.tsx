// One deposit agreement, and everything that can be done with it.
import { StyleSheet } from 'react-native';
import { getDepositTitle } from '@/banking/deposits/depositDisplay';
import { useGetDepositProfile } from '@/banking/deposits/depositQueries';
import { DepositTypeCode, isDepositType } from '@/banking/deposits/depositRecords';
import { useCanChangeDeposits } from '@/banking/deposits/useCanChangeDeposits';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { useTranslation } from '@/i18n/useTranslation';
import { QueryView } from '@/ui/feedback/QueryView';
import { Screen } from '@/ui/layout/Screen';
import { Sizing } from '@/ui/theme/sizing';
import { DepositContent } from './DepositContent';
import { DepositFooter } from './DepositFooter';
import { getDepositActions } from './detailsRules';
import { useDepositFlows } from './useDepositFlows';

/**
 * Loads the deposit once and hands the same data and flows to the body and the footer. The footer
 * shows only when the deposit can be concluded or resumed. Going back is blocked while a flow
 * runs, but not during a mere reload.
 */
export const DepositDetailsView = ({ route }: ScreenProps<'DepositDetailsView'>) => {
  // Without the parameter the id is empty, and the screen redirects to the tab further down.
  const id = route.params?.agreementId ?? '';
  const query = useGetDepositProfile(id);
  const flows = useDepositFlows(query);
  const { t } = useTranslation();
  const agreement = query.data?.depositAgreement;
  const hasFullRights = useCanChangeDeposits();
  // Undefined until the agreement has loaded, so the footer can't appear before its data.
  const actions = agreement && getDepositActions(agreement, hasFullRights);
  // A child's deposit shows no agreement number under the title.
  const hasNumber = agreement && !isDepositType(agreement, DepositTypeCode.CHILD);

  // Comes after all the hooks, since React needs them to run in the same order on each render.
  if (!id) return <Redirect to="moreTab" />;
  return (
    <Screen
      title={t((agreement && getDepositTitle(agreement.depositType)) ?? 'depositDetails.title')}
      details={hasNumber ? `${t('depositDetails.agreementNumber')} ${agreement.agreementNumber}` : undefined}
      backDisabled={flows.isRunning}
      footer={
        query.data && (actions?.conclude || actions?.resume) ? (
          <DepositFooter id={id} deposit={query.data} actions={actions} flows={flows} />
        ) : null
      }
      contentStyle={styles.content}
    >
      <QueryView query={query}>
        {(deposit) => <DepositContent id={id} deposit={deposit} flows={flows} />}
      </QueryView>
    </Screen>
  );
};

const styles = StyleSheet.create({ content: { gap: Sizing.spacer.small } });
