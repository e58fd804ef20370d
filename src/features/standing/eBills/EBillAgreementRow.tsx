/*
 * Shows one e-bill agreement as a row of a list and opens it on a press. The agreement's own name
 * is the main text, with the seller's name small above it; without such a name the seller's name
 * takes its place and is not repeated. Below stands how the bills are paid, or that the agreement
 * has ended.
 */
import { useNavigation } from '@react-navigation/native';
import TriangleAlertIcon from 'lucide/dist/esm/icons/triangle-exclamation-point.mjs';
import { StyleSheet, View } from 'react-native';
import { UserPermission } from '@/core/enumerations';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { usePermissionsSelector } from '@/core/store/selectors';
import { testID } from '@/core/testID';
import { AvatarRow } from '@/features/standing/AvatarRow';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { Icon } from '@/ui/icons/Icon';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { type EBillAgreement, hasEnded, isManual, referenceTo } from './eBillAgreements';

export const EBillAgreementRow = ({ agreement }: { agreement: EBillAgreement }) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { directOrder } = usePermissionsSelector();
  const { agreementName, sellerName } = agreement;
  // Used only while the agreement runs: below, hasEnded takes precedence over it.
  const mode = isManual(agreement) ? 'paymentsView.manual' : 'paymentsView.automatic';

  // Only full permission leads to the editor, any other value to the read-only details. The route
  // gets a reference, not the agreement, and the opened screen loads the record by it.
  const open = () => {
    registerMatomoEvent('E-bills and recurring payments', 'E-bill row click');
    const screen = directOrder === UserPermission.FULL ? 'EBillContract' : 'EBillAgreementDetails';
    navigation.navigate(screen, referenceTo(agreement));
  };

  return (
    <AvatarRow name={sellerName} onPress={open}>
      {agreementName ? (
        <Text variant="P12" tone="secondary">
          {sellerName}
        </Text>
      ) : null}
      <Text variant="P14" {...testID(AutomationIds.einvoices.invoiceTitle)}>
        {agreementName || sellerName}
      </Text>
      {agreement.lacksTerms ? null : (
        <View style={styles.mode}>
          {isManual(agreement) ? <Icon icon={TriangleAlertIcon} size={12} tone="warning" /> : null}
          <Text variant="P12" tone="secondary" style={styles.modeText}>
            {t(hasEnded(agreement) ? 'ebillContract.ebillDeleted' : mode)}
          </Text>
        </View>
      )}
    </AvatarRow>
  );
};

/**
 * React Native does not shrink items by default. With flexShrink a long text wraps beside the icon
 * instead of running out of the row.
 */
const styles = StyleSheet.create({
  mode: { flexDirection: 'row', alignItems: 'center', gap: Sizing.spacer.macro },
  modeText: { flexShrink: 1 },
});
