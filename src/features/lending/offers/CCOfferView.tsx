// The offer form: the customer sets the card's type, limit, repayment and account.
import { useIsFocused, useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { allowsPayments } from '@/banking/accounts/accountSelection';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps } from '@/banking/navigation/routes';
import { useCreditCardOffer } from '@/banking/offers/offerQueries';
import { type CreditCardType, isActiveOffer } from '@/banking/offers/offerRecords';
import { UserPermission } from '@/core/enumerations';
import type { CreditCardOffer } from '@/core/store/ccOffer';
import {
  useAccountsEurSelector,
  useAccountsSelector,
  useCCOfferSelector,
  useIsCompany,
  usePermissionsSelector,
} from '@/core/store/selectors';
import { deepEqual } from '@/core/values';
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
import { Screen } from '@/ui/layout/Screen';
import { OfferIntro } from './OfferIntro';
import { OfferScreen } from './OfferScreen';
import { OfferTerms } from './OfferTerms';
import { ccOfferToInputOffer, initialEntries, limitOf } from './offerForm';
import { AccountRow, CardTypeRow, LimitRow, RepaymentRow } from './offerRows';
import { useReturnToFirstCard } from './useReturnToCards';

interface FormProps {
  offer: CreditCardOffer;
  /** Chosen before the form. */
  cardType?: CreditCardType;
  notice: ReactNode;
}

/**
 * Holds the customer's edits on top of the offer. The terms are worked out anew at each render,
 * and the rows share one set of entries, one update function and one record of what is missing.
 */
const OfferForm = ({ offer, cardType, notice }: FormProps) => {
  const navigation = useNavigation();
  const isCompany = useIsCompany();
  // As at the beginning: another may become the default account while the form is open.
  const [accounts] = useState(useAccountsSelector());
  const [entries, update] = useEdits(initialEntries(offer, accounts, cardType));
  const { t } = useTranslation();

  const { applicationId = '' } = offer;
  // Can be empty while the entries don't yet make complete terms, which is why the handler below
  // checks it.
  const terms = ccOfferToInputOffer(offer, entries);
  /** What the form starts with the next time, when the card type that was chosen on the way here is forgotten. */
  const ownTerms = ccOfferToInputOffer(offer, initialEntries(offer, accounts));
  // true means missing. The same flags mark the rows and decide whether the button's handler may
  // run.
  const missing = useMissing({
    limit: !limitOf(offer, entries.limit),
    repayment: !isRepaymentComplete(entries.repaymentMethod, entries.monthlyAmount),
    account: !entries.account,
  });
  const row = { offer, entries, update, missing };

  // Runs behind missing.guard, so the click is tracked and the summary opened only for a form that
  // is filled in.
  const onViewPreview = () => {
    trackOffer(
      isCompany ? 'Apply business credit card button clicked' : 'Confirm credit card offer button clicked',
    );
    if (terms) navigation.navigate('CCOfferConfirm', { applicationId, terms });
  };

  // hasEntries compares the current terms with what the form would start from by itself. A card
  // type chosen on the way here that differs from that start therefore counts as an entry, even if
  // nothing was touched in the form.
  return (
    <OfferScreen
      title={t('creditCardOffer.title')}
      applicationId={applicationId}
      hasEntries={!deepEqual(terms, ownTerms)}
      action={{
        title: t('prompt.confirm'),
        incomplete: missing.isIncomplete,
        handleClick: missing.guard(onViewPreview),
      }}
      contentStyle={formStyles.fields}
    >
      {notice}
      <OfferIntro offer={offer} cardType={entries.cardType} />
      <CardTypeRow {...row} />
      <LimitRow {...row} />
      <RepaymentRow {...row} />
      <AccountRow {...row} />
      {isCompany ? <InfoBanner text={t('creditCardOffer.businessLegalNotice')} /> : null}
    </OfferScreen>
  );
};

/** Why the user can't accept the offer, if they can't. */
const useObstacle = ({ accounts = [] }: CreditCardOffer) => {
  const mayDecide = usePermissionsSelector().loanAgreement === UserPermission.FULL;
  const mayPay = useAccountsEurSelector().some(({ rights }) => allowsPayments(rights));
  // The missing right comes first: a user with neither the right nor an account is told about the
  // right.
  if (!mayDecide) return 'creditCardOffer.noRight';
  // An account listed in the offer itself is enough, even if the user may pay from no euro
  // account.
  return mayPay || accounts.length > 0 ? undefined : 'creditCardOffer.euroAccountNeeded';
};

/**
 * Decides between the form, the read-only terms, a redirect and the loading view. The offer is
 * read from the store throughout; the query only refreshes it and supplies the loading and error
 * states.
 */
export const CCOfferView = ({ route }: ScreenProps<'CCOfferView'>) => {
  const isCompany = useIsCompany();
  const isFocused = useIsFocused();
  const offer = useCCOfferSelector().ccOffer;
  const hasOffer = isActiveOffer(offer);
  const obstacle = useObstacle(offer);
  const isJustDecided = route.params?.loadCCOffer === true;
  // Fixed at the first render. Otherwise an offer arriving in the store would turn skip on in the
  // middle of its own query. A private person with an active offer needs no request; a company, or
  // anyone who comes with loadCCOffer, does.
  const [usesStoredOffer] = useState(hasOffer && !isCompany && !isJustDecided);
  const query = useCreditCardOffer({ skip: usesStoredOffer });
  const [hasFormShown, setFormShown] = useState(false);
  const returnToFirstCard = useReturnToFirstCard();
  const { showTechnicalError } = useErrorMessages();
  const { t } = useTranslation();

  // A retry keeps the form on screen.
  const showsForm = hasOffer && (hasFormShown || !query.loading);
  // Setting state while rendering makes React render again at once, and the second condition stops
  // it from repeating.
  if (showsForm && !hasFormShown) setFormShown(true);
  // A failed query doesn't count here: it leaves open whether there is an offer.
  const hasNoOffer = !hasOffer && !query.loading && !query.error;
  // Unlike the line above, this includes a failed query, because the customer was led here to an
  // offer that should exist. Once the form has been shown, it no longer applies.
  const isPromisedOfferMissing = isJustDecided && !hasFormShown && !hasOffer && !query.loading;

  // An effect event sees the latest functions without being a dependency, so the effect runs when
  // the flag changes and not whenever those functions do.
  const reportMissing = useEffectEvent(() => {
    returnToFirstCard();
    showTechnicalError();
  });
  useEffect(() => {
    if (isPromisedOfferMissing) reportMissing();
  }, [isPromisedOfferMissing]);

  if (showsForm) {
    // A refresh that fails while an offer is at hand becomes a compact notice with a retry instead
    // of replacing the screen.
    const notice = query.error && (
      <LoadingFailed compact message={query.error.message} onRetry={query.refetch} />
    );
    if (obstacle) return <OfferTerms offer={offer} reason={t(obstacle)} notice={notice} />;
    // The key ties the entries to the application: an offer with another id starts a fresh form.
    return (
      <OfferForm key={offer.applicationId} offer={offer} cardType={route.params?.cardType} notice={notice} />
    );
  }
  // Not while the summary or the agreement is open: they stay to show why the offer failed.
  if (hasNoOffer && isFocused) return <Redirect to="cardsTab" />;
  // Reached while loading, after a failure without an offer, or when there is none but another
  // screen is on top.
  return (
    <Screen title={t('creditCardOffer.title')}>
      <QueryView query={query}>{() => null}</QueryView>
    </Screen>
  );
};
