// The offer's terms, for somebody who can't accept them.
import { useNavigation } from '@react-navigation/native';
import FileTextIcon from 'lucide/dist/esm/icons/file-text.mjs';
import type { ReactNode } from 'react';
import { formatMoney, rangeValues } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import type { CreditCardOffer } from '@/core/store/ccOffer';
import { repaymentText } from '@/features/lending/creditTerms';
import { formStyles } from '@/features/lending/fields';
import { useTranslation } from '@/i18n/useTranslation';
import { InfoBanner } from '@/ui/feedback/InfoBanner';
import { Icon } from '@/ui/icons/Icon';
import { Facts } from '@/ui/lists/Facts';
import { SettingsRow } from '@/ui/lists/SettingsRow';
import { OfferIntro } from './OfferIntro';
import { OfferScreen } from './OfferScreen';
import { initialEntries, limitRangeOf } from './offerForm';
import { cardTypeTitles } from './offerRows';

interface Props {
  offer: CreditCardOffer;
  /** Why it can't be accepted. */
  reason: string;
  notice: ReactNode;
}

/**
 * A read-only view of the offer. OfferScreen gets declinesOnly and no action, so its footer has at
 * most Cancel, and that only for somebody with full loan agreement permission; anybody else sees
 * the terms without buttons.
 */
export const OfferTerms = ({ offer, reason, notice }: Props) => {
  const navigation = useNavigation();
  const { t } = useTranslation();
  // The account is read from the offer itself and not from initialEntries, which falls back to the
  // first offered account and would show one that nobody has selected. The agreement preview row
  // depends on it too.
  const { applicationId = '', selectedAccount } = offer;
  const { limit, cardType, repaymentMethod } = initialEntries(offer);
  const range = limitRangeOf(offer);
  const { min, max } = rangeValues(range.min, range.max, systemCurrency);
  // Until something is chosen, initialEntries gives the highest limit, which would pass for the
  // customer's choice. So an offer of 500 to 5000 without a selected account shows the range, and
  // one with an account shows its limit. A fixed range has one value and needs no choice.
  const isChosen = range.isFixed || selectedAccount !== undefined;

  return (
    <OfferScreen
      title={t('creditCardOffer.title')}
      applicationId={applicationId}
      declinesOnly
      contentStyle={formStyles.fields}
    >
      {notice}
      <InfoBanner text={reason} />
      <OfferIntro offer={offer} cardType={cardType} />
      <Facts
        rows={[
          [t('mainHeader.card'), t(cardTypeTitles[cardType])],
          [
            t('creditCardOffer.creditLimit'),
            isChosen ? formatMoney({ value: limit, currency: systemCurrency }) : `${min}–${max}`,
          ],
          [
            t('cardsView.ordering.repaymentChoice'),
            repaymentText(t, repaymentMethod, offer.monthlyPaymentAmount),
          ],
          [t('creditCardOffer.linkedAccount'), selectedAccount?.iban],
        ]}
      />
      {selectedAccount ? (
        <SettingsRow
          title="creditCardOffer.agreementPreview"
          icon={<Icon icon={FileTextIcon} />}
          onPress={() => navigation.navigate('CCOfferPreview', { applicationId })}
        />
      ) : null}
    </OfferScreen>
  );
};
