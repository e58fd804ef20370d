/*
 * Asks the bank for addresses that match a text and lists them to choose from. The answer is
 * turned into the app's own address type in the query's `select`, so the list and the caller never
 * handle the bank's shape. `QueryView` stands between the query and the list, and the list itself
 * decides between the rows and a notice that nothing matched.
 */
import { StyleSheet } from 'react-native';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import type { ProfileAddress } from '@/core/store/profileRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { Pressable } from '@/ui/buttons/Pressable';
import { Notification, NotificationType } from '@/ui/feedback/Notification';
import { QueryView } from '@/ui/feedback/QueryView';
import { Paper } from '@/ui/layout/Paper';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { FindAddressWithPostalCodeDocument } from './address.generated';
import { toAddress } from './addressRules';

interface Props {
  /**
   * The text as typed. It is trimmed here, so the caller needn't do it.
   */
  query: string;
  onSelected: (address: ProfileAddress) => void;
  /** Without it, an empty result doesn't offer manual entry. */
  enterAddressManually?: () => void;
}

/**
 * Has no state of its own: a new `query` from the parent changes the request's variables, and the
 * query hook does the rest.
 */
export const AddressSearchResult = ({ query, onSelected, enterAddressManually }: Props) => {
  const { t } = useTranslation();
  // Thanks to the trimming, "Rüütli 7" and "Rüütli 7 " ask for the same keyword, and a space at
  // the end doesn't alter the search.
  const search = useBankQuery(FindAddressWithPostalCodeDocument, {
    variables: { keyword: query.trim() },
    // If the answer has no list, this gives undefined, which is not the same as an empty list:
    // only the latter leads to the notice about no matches.
    select: (data) => data.findAddressWithPostalCode?.map(toAddress),
  });

  return (
    <QueryView query={search}>
      {(addresses) =>
        addresses.length === 0 ? (
          <Notification
            type={NotificationType.WARN}
            title={t('cardsView.ordering.address.noMatches')}
            buttonText={enterAddressManually && t('cardsView.ordering.address.enterAddressManually')}
            buttonAction={enterAddressManually}
          />
        ) : (
          <Paper style={styles.list}>
            {addresses.map((address) => (
              <Pressable
                key={address.id}
                role="button"
                onPress={() => onSelected(address)}
                style={({ pressed }) => [styles.row, pressed && styles.pressed]}
              >
                <Text variant="P16Bold">{address.place}</Text>
                <Text variant="L12" tone="secondary">
                  {address.location}
                </Text>
              </Pressable>
            ))}
          </Paper>
        )
      }
    </QueryView>
  );
};

const styles = StyleSheet.create({
  list: { paddingVertical: Sizing.spacer.small },
  row: { paddingHorizontal: Sizing.spacer.base, paddingVertical: Sizing.spacer.small },
  pressed: { opacity: 0.5 },
});
