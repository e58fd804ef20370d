// The offer form: the customer sets the card's type, limit, repayment and account.
import { useIsFocused, useNavigation } from '@react-navigation/native';
import GiftIcon from 'lucide/dist/esm/icons/gift.mjs';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { layoutOf } from '@/banking/cards/face/artwork';
import { CardItemBaseLayout } from '@/banking/cards/face/CardItemBaseLayout';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { useCreditCardOffer } from '@/banking/offers/offerQueries';
import { CreditCardType, isActiveOffer } from '@/banking/offers/offerRecords';
import { formatDay } from '@/core/dates';
import type { CreditCardOffer } from '@/core/store/ccOffer';
import { useCCOfferSelector, useIsCompany } from '@/core/store/selectors';
import { trackOffer } from '@/features/lending/analytics';
import { isRepaymentComplete } from '@/features/lending/creditTerms';
import { formStyles } from '@/features/lending/fields';
import { useTranslation } from '@/i18n/useTranslation';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { InfoBanner } from '@/ui/feedback/InfoBanner';
import { LoadingFailed } from '@/ui/feedback/LoadingFailed';
import { QueryView } from '@/ui/feedback/QueryView';
import { useEdits } from '@/ui/form/useEdits';
import { useMissing } from '@/ui/form/useMissing';
import { Icon } from '@/ui/icons/Icon';
import { Screen } from '@/ui/layout/Screen';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { OfferScreen } from './OfferScreen';
import { ccOfferToInputOffer, getBannerText, initialEntries, limitOf } from './offerForm';
import { AccountRow, CardTypeRow, LimitRow, RepaymentRow } from './offerRows';
import { useReturnToFirstCard } from './useReturnToCards';

interface FormProps {
  offer: CreditCardOffer;
  /** Chosen before the form. */
  cardType?: CreditCardType;
  notice: ReactNode;
}

const OfferForm = ({ offer, cardType, notice }: FormProps) => {
  const navigation = useNavigation();
  const isCompany = useIsCompany();
  const [entries, update] = useEdits(initialEntries(offer, cardType));
  const { t, language } = useTranslation();

  const { applicationId = '', cardDesign = '' } = offer;
  const terms = ccOfferToInputOffer(offer, entries);
  const isVirtual = entries.cardType === CreditCardType.VIRTUAL_CREDIT_CARD;
  const missing = useMissing({
    limit: !limitOf(offer, entries.limit),
    repayment: !isRepaymentComplete(entries.repaymentMethod, entries.monthlyAmount),
    account: !entries.account,
  });
  const validTo = formatDay(offer.offerValidTo);
  const campaign = getBannerText(offer, language);
  const row = { offer, entries, update, missing };

  const onViewPreview = () => {
    trackOffer(
      isCompany ? 'Apply business credit card button clicked' : 'Confirm credit card offer button clicked',
    );
    if (terms) navigation.navigate('CCOfferConfirm', { applicationId, terms });
  };

  return (
    <OfferScreen
      title={t('creditCardOffer.title')}
      applicationId={applicationId}
      action={{
        title: t('prompt.confirm'),
        incomplete: missing.isIncomplete,
        handleClick: missing.guard(onViewPreview),
      }}
      contentStyle={formStyles.fields}
    >
      {notice}
      <View style={styles.card}>
        <CardItemBaseLayout
          layoutId={layoutOf({ isCredit: true, isCompany, isVirtual })}
          cardDesign={cardDesign}
          width={180}
        />
        {validTo ? (
          <Text
            variant="P14"
            tone="secondary"
            align="center"
          >{`${t('creditCardOffer.validTo')}${validTo}.`}</Text>
        ) : null}
      </View>
      {campaign ? <InfoBanner icon={<Icon icon={GiftIcon} tone="info" />} text={campaign} /> : null}
      <CardTypeRow {...row} />
      <LimitRow {...row} />
      <RepaymentRow {...row} />
      <AccountRow {...row} />
      {isCompany ? <InfoBanner text={t('creditCardOffer.businessLegalNotice')} /> : null}
    </OfferScreen>
  );
};

export const CCOfferView = ({ route }: ScreenProps<'CCOfferView'>) => {
  const isCompany = useIsCompany();
  const isFocused = useIsFocused();
  const offer = useCCOfferSelector().ccOffer;
  const hasOffer = isActiveOffer(offer);
  const isJustDecided = route.params?.loadCCOffer === true;
  const [usesStoredOffer] = useState(hasOffer && !isCompany && !isJustDecided);
  const query = useCreditCardOffer({ skip: usesStoredOffer });
  const [hasFormShown, setFormShown] = useState(false);
  const returnToFirstCard = useReturnToFirstCard();
  const { showTechnicalError } = useErrorMessages();
  const { t } = useTranslation();

  // A retry keeps the form on screen.
  const showsForm = hasOffer && (hasFormShown || !query.loading);
  if (showsForm && !hasFormShown) setFormShown(true);
  const hasNoOffer = !hasOffer && !query.loading && !query.error;
  const isPromisedOfferMissing = isJustDecided && !hasFormShown && !hasOffer && !query.loading;

  const reportMissing = useEffectEvent(() => {
    returnToFirstCard();
    showTechnicalError();
  });
  useEffect(() => {
    if (isPromisedOfferMissing) reportMissing();
  }, [isPromisedOfferMissing]);

  if (showsForm) {
    const notice = query.error && (
      <LoadingFailed compact message={query.error.message} onRetry={query.refetch} />
    );
    return (
      <OfferForm key={offer.applicationId} offer={offer} cardType={route.params?.cardType} notice={notice} />
    );
  }
  // Not while the summary or the agreement is open: they stay to show why the offer failed.
  if (hasNoOffer && isFocused) return <Redirect to="cardsTab" />;
  return (
    <Screen title={t('creditCardOffer.title')}>
      <QueryView query={query}>{() => null}</QueryView>
    </Screen>
  );
};

const styles = StyleSheet.create({
  card: { alignItems: 'center', gap: Sizing.spacer.base, marginTop: Sizing.spacer.macro },
});
