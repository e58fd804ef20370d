import { useNavigation } from '@react-navigation/native';
import ReceiptTextIcon from 'lucide-react-native/icons/receipt-text';
import { useRef } from 'react';
import { Events, emit, useEventListener } from '@/core/events';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { usePermissionsSelector } from '@/core/store/selectors';
import { AgreementsPane } from '@/features/standing/AgreementsPane';
import { useTranslation } from '@/i18n/useTranslation';
import { EBillAgreementRow } from './EBillAgreementRow';
import { selectAgreements } from './eBillAgreements';
import { GetEBillAgreementsDocument } from './eBills.generated';

export const EBillsAndRecurringPaymentsPane = () => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { directOrder } = usePermissionsSelector();
  const showsChange = useRef(false);
  const query = useBankQuery(GetEBillAgreementsDocument, {
    select: selectAgreements,
    onData: () => {
      if (showsChange.current) emit(Events.SCROLL_TO_E_BILL_AGREEMENTS);
      showsChange.current = false;
    },
  });

  useEventListener(Events.RELOAD_E_BILL_AGREEMENTS, () => {
    showsChange.current = true;
    query.refetch();
  });

  const orderNew = () => {
    registerMatomoEvent('E-bills and recurring payments', 'New e-bill button clicked');
    navigation.navigate('EBillProviderSearch');
  };

  return (
    <AgreementsPane
      query={query}
      right={directOrder}
      title={t('eBillsAndRecurringPayments.eBills')}
      noRightsTitle={t('eBillsAndRecurringPayments.noRightsEBills')}
      empty={{ icon: ReceiptTextIcon, title: t('noActivity.noEBills') }}
      add={{ title: t('ebillContract.orderNew'), onPress: orderNew }}
      renderRow={(agreement) => <EBillAgreementRow key={agreement.immutableHash} agreement={agreement} />}
    />
  );
};
