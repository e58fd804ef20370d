// The summary of the card, before the chosen terms are saved.
import { View } from 'react-native';
import { layoutOf } from '@/banking/cards/face/artwork';
import { CardCarouselItem } from '@/banking/cards/face/CardCarouselItem';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps, StackParams } from '@/banking/navigation/routes';
import { CreditCardType } from '@/banking/offers/offerRecords';
import { CardClass } from '@/core/enumerations';
import { formatMoney } from '@/core/money/amount';
import { useCCOfferSelector, useIsCompany, useProfileSelector } from '@/core/store/selectors';
import { repaymentText } from '@/features/lending/creditTerms';
import { formStyles } from '@/features/lending/fields';
import { SectionHeader } from '@/features/lending/SectionHeader';
import { useTranslation } from '@/i18n/useTranslation';
import { Facts } from '@/ui/lists/Facts';
import { OfferScreen } from './OfferScreen';
import { useConfirmCCOffer } from './useOfferActions';

/**
 * Everything the customer chose arrives in the route's parameters; the store supplies only the
 * card's design. The terms shown are thus the very ones handed to useConfirmCCOffer.
 */
const Summary = (params: StackParams['CCOfferConfirm']) => {
  const { customerName } = useProfileSelector();
  const isCompany = useIsCompany();
  const confirm = useConfirmCCOffer(params);
  const { t } = useTranslation();

  // The default covers a design that is undefined, not one that is null.
  const { cardDesign = '' } = useCCOfferSelector().ccOffer;
  const { applicationId, terms } = params;
  // Read from the chosen terms rather than from the offer, and used for both the layout and the
  // picture, which therefore agree.
  const isVirtual = terms.creditCardType === CreditCardType.VIRTUAL_CREDIT_CARD;
  const cardLayoutType = layoutOf({ isCredit: true, isCompany, isVirtual });

  // The button follows the confirming action and shows as loading while that runs. In the facts,
  // the card owner's value is the customer's name for a private person and false for a company.
  return (
    <OfferScreen
      title={t('cardsView.ordering.ccOfferSummary')}
      applicationId={applicationId}
      action={{
        title: t('creditCardOffer.signAgreement'),
        loading: confirm.isRunning,
        handleClick: confirm.run,
      }}
      contentStyle={formStyles.fields}
    >
      {/* Keeps the preview, which fills a carousel's height, from growing into the screen's free space. */}
      <View>
        <CardCarouselItem
          item={{ cardClass: CardClass.CREDIT, cardDesign, cardLayoutType }}
          isVirtual={isVirtual}
          ownerName={customerName}
          account={{ accountNumber: terms.selectedAccount.iban }}
        />
      </View>
      <SectionHeader title={t('cardsView.ordering.types.CREDIT.name')} />
      <Facts
        rows={[
          [t('creditCardOffer.creditLimit'), formatMoney(terms.selectedLimit)],
          [
            t('cardsView.ordering.repaymentChoice'),
            repaymentText(t, terms.repaymentMethod, terms.monthlyPaymentAmount),
          ],
          // Whom a company's card is for stands in the agreement.
          [t('cardsView.ordering.confirmation.cardOwner'), !isCompany && customerName],
          [t('cardsView.ordering.confirmation.pin'), t('cardsView.ordering.confirmation.pinDetails')],
        ]}
      />
    </OfferScreen>
  );
};

/**
 * The summary reads the limit, the account and the repayment from the terms without checking them,
 * so it is rendered only when they exist. Keeping this test outside also means that its hooks
 * don't run before a redirect.
 */
export const CCOfferConfirmView = ({ route: { params } }: ScreenProps<'CCOfferConfirm'>) =>
  params?.terms ? <Summary {...params} /> : <Redirect to="cardsTab" />;
