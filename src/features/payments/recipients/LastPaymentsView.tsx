/*
 * Puts the recipient search field above the recipient list, for payments and for standing orders
 * alike. The search text lives here: undefined means that search mode is off and the header shows,
 * while an empty string is search mode with nothing typed. The list gets an empty string in both
 * cases.
 */
import { useState } from 'react';
import type { ScreenProps } from '@/banking/navigation/routes';
import { useTranslation } from '@/i18n/useTranslation';
import { Screen } from '@/ui/layout/Screen';
import { LastPaymentsPane } from './LastPaymentsPane';
import { RecipientSearchField } from './RecipientSearchField';

export const LastPaymentsView = ({ route }: ScreenProps<'LastPayments'>) => {
  const { t } = useTranslation();
  const [search, setSearch] = useState<string>();
  const newRecurringAgreement = route.params?.newRecurringAgreement;

  // The screen doesn't scroll, because the pane brings its own ScrollView and the search field
  // stays in place above it.
  return (
    <Screen
      title={t(
        newRecurringAgreement ? 'recurringPaymentAgreementDetails.newAgreement' : 'lastPayments.title',
      )}
      headerHidden={search !== undefined}
      scroll={false}
      automationId="new-payment-screen"
    >
      <RecipientSearchField value={search} onChange={setSearch} />
      <LastPaymentsPane value={search ?? ''} newRecurringAgreement={newRecurringAgreement} />
    </Screen>
  );
};
