/*
 * Shows the user's e-bill agreements with a button for ordering another. The query and the
 * direct-order permission go to AgreementsPane, which gets from here what is particular to
 * e-bills: texts, icon, row and name.
 */
import { useNavigation } from '@react-navigation/native';
import ReceiptTextIcon from 'lucide/dist/esm/icons/receipt-text.mjs';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { usePermissionsSelector } from '@/core/store/selectors';
import { AgreementsPane } from '@/features/standing/AgreementsPane';
import { useTranslation } from '@/i18n/useTranslation';
import { EBillAgreementRow } from './EBillAgreementRow';
import { referenceTo } from './eBillAgreements';
import { useEBillAgreements } from './eBillApi';

export const EBillsAndRecurringPaymentsPane = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { directOrder } = usePermissionsSelector();
  const query = useEBillAgreements();

  const orderNew = () => {
    registerMatomoEvent('E-bills and recurring payments', 'New e-bill button clicked');
    navigation.navigate('EBillProviderSearch');
  };

  // The name joins all four reference fields because the agreement id and number may both be
  // empty. Two e-bills that are merely ordered still differ in seller or service id.
  return (
    <AgreementsPane
      query={query}
      right={directOrder}
      title={t('eBillsAndRecurringPayments.eBills')}
      noRightsTitle={t('eBillsAndRecurringPayments.noRightsEBills')}
      empty={{ icon: ReceiptTextIcon, title: t('noActivity.noEBills') }}
      add={{ title: t('ebillContract.orderNew'), onPress: orderNew }}
      nameOf={(agreement) => JSON.stringify(referenceTo(agreement))}
      renderRow={(agreement) => <EBillAgreementRow agreement={agreement} />}
    />
  );
};
