// Finds the seller whose e-bills are to be ordered.
import SearchXIcon from 'lucide/dist/esm/icons/search-x.mjs';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { allowsPaymentsFromSome } from '@/banking/accounts/accountSelection';
import type { ScreenProps } from '@/banking/navigation/routes';
import { UserPermission } from '@/core/enumerations';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useAccountsEurSelector, usePermissionsSelector } from '@/core/store/selectors';
import { noop } from '@/core/values';
import { AvatarRow } from '@/features/standing/AvatarRow';
import { useTranslation } from '@/i18n/useTranslation';
import { FoundCount } from '@/ui/feedback/FoundCount';
import { NoRights } from '@/ui/feedback/NoRights';
import { QueryView } from '@/ui/feedback/QueryView';
import { SearchInput } from '@/ui/form/SearchInput';
import { Paper } from '@/ui/layout/Paper';
import { Screen } from '@/ui/layout/Screen';
import { utilizeFocusAndBlur } from '@/ui/layout/screenHelpers';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { findSellers } from './eBillAgreements';
import { useSellerContracts } from './eBillApi';

/**
 * Loads the sellers' contracts as one list and narrows it on the device as the user types, so a
 * keystroke changes only the text given to findSellers. Choosing a seller leads on to the contract
 * form.
 */
export const EBillProviderSearchView = ({ navigation }: ScreenProps<'EBillProviderSearch'>) => {
  const { t } = useTranslation();
  // A link can open this screen for any profile.
  const canChange = usePermissionsSelector().directOrder === UserPermission.FULL;
  // Takes both an account that allows payments and full permission. If either is missing, a notice
  // replaces the search field. With full permission the accounts must be the reason, so the notice
  // is about the right to pay; without it the notice is about e-bills, whatever the accounts
  // allow.
  const mayOrder = allowsPaymentsFromSome(useAccountsEurSelector()) && canChange;
  // Passed as an initializer, the function runs once, and the field keeps the same ref through
  // later renders.
  const [input] = useState(utilizeFocusAndBlur);
  const [text, setText] = useState('');
  // A hook cannot be left out conditionally, so the request is skipped by an option when the user
  // may not order.
  const query = useSellerContracts({ skip: !mayOrder });

  // Hands over only the id. EBillContractView takes parameters without serviceId as a new
  // agreement and finds the seller by this id.
  const choose = (scId: number) => {
    registerMatomoEvent('E-bill seller contract list', 'E-bill seller contract row click');
    navigation.navigate('EBillContract', { scId });
  };

  // Data that has not arrived stays undefined instead of becoming an empty list, which keeps
  // loading apart from a search without results. The count appears once something is typed.
  return (
    <Screen title={t('ebillContract.newEBill')} contentStyle={styles.content}>
      {mayOrder ? (
        <SearchInput
          value={text}
          placeholder={t('ebillContract.fromWho')}
          inputRef={input}
          handleInputChange={setText}
          handleFieldClick={noop}
        />
      ) : (
        <NoRights title={t(`eBillsAndRecurringPayments.${canChange ? 'noRightToPay' : 'noRightsEBills'}`)} />
      )}
      <QueryView
        query={{ ...query, data: query.data && findSellers(query.data, text) }}
        empty={{ icon: SearchXIcon, title: t('statementView.search.noResults') }}
      >
        {(sellers) => (
          <Paper style={styles.list}>
            {text ? <FoundCount count={sellers.length} /> : null}
            {sellers.map((seller) => (
              <AvatarRow key={seller.scId} name={seller.sellerName} onPress={() => choose(seller.scId)}>
                <Text variant="P14">{seller.sellerName}</Text>
              </AvatarRow>
            ))}
          </Paper>
        )}
      </QueryView>
    </Screen>
  );
};

const styles = StyleSheet.create({
  content: { gap: Sizing.spacer.small },
  list: { paddingHorizontal: Sizing.spacer.base, paddingVertical: Sizing.spacer.small },
});
