// The donation programme and the state of the customer's agreement.

import { useNavigation } from '@react-navigation/native';
import HeartIcon from 'lucide/dist/esm/icons/heart-handshake.mjs';
import { requestCardsRefresh } from '@/banking/cards/cardEvents';
import type { ScreenProps } from '@/banking/navigation/routes';
import { formatDay } from '@/core/dates';
import { failure } from '@/core/graphql/request';
import type { CharityAgreement } from '@/core/store/donation';
import {
  useCardsLoadingSelector,
  useCardsRequestFailedSelector,
  useIsLoggedInUser,
  useProfileSelector,
} from '@/core/store/selectors';
import { Emblem } from '@/features/marketing/Artwork';
import { NoCards, startCardOrder } from '@/features/marketing/NoCards';
import { ProgrammeScreen } from '@/features/marketing/ProgrammeScreen';
import { useGetAdditionalProfileData } from '@/features/profiles/reservations';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SmallSideButton } from '@/ui/buttons/SmallSideButton';
import { NoDataBlock } from '@/ui/feedback/NoDataBlock';
import { QueryView } from '@/ui/feedback/QueryView';
import { SectionTitle } from '@/ui/lists/SectionTitle';
import { ValueRow } from '@/ui/lists/ValueRow';
import { useDialogs } from '@/ui/modal/useDialogs';
import { useShowInfoModal } from './joiningModals';
import { ProgrammePicture, programmeLook, track, useDonatingCards } from './programme';
import { useCharityAgreements } from './useCharityAgreements';

/**
 * Joining needs a card, so the programme's row has no press handler here and offers only an
 * explanation. The main button leads to ordering a card instead.
 */
const WithoutCards = () => {
  const { inform } = useDialogs();
  const { t } = useTranslation();

  const orderCard = () => {
    track('Start order card for donation');
    startCardOrder();
  };

  const readMore = () => {
    track('More info about Kilvaru');
    inform({
      title: t('charity.charityView.APM01.readMoreModal.title'),
      body: t('charity.charityView.APM01.readMoreModal.description'),
      icon: <Emblem {...programmeLook} />,
    });
  };

  return (
    <>
      <NoCards title={t('charity.noCards')} details={t('charity.noCardsInfo')} />
      <PrimaryButton title={t('charity.noCardsButton')} handleClick={orderCard} />
      <SectionTitle>{t('charity.charityView.inactive')}</SectionTitle>
      <ValueRow
        icon={programmeLook.icon}
        value={t('charity.charityView.APM01.title')}
        right={<SmallSideButton title={t('charity.charityView.APM01.readMore')} onPress={readMore} />}
      />
    </>
  );
};

/**
 * One row serves both members and others: with an agreement a press opens the details, and without
 * one it starts joining.
 */
const Programme = ({ agreement }: { agreement?: CharityAgreement }) => {
  const navigation = useNavigation();
  const { showInfoModal, isJoining } = useShowInfoModal();
  const { t } = useTranslation();

  // The end date is checked first, since a withdrawn agreement still exists until its last day.
  // With 2026-03-20 the row says 'Active until 20.03.2026'; without a date it is active, and
  // without an agreement inactive.
  const lastDay = agreement?.endDate;
  const status = lastDay
    ? t('charity.charityView.APM01.activeUntil', { date: formatDay(lastDay) })
    : t(`charity.charityView.APM01.${agreement ? 'active' : 'inactive'}`);

  // Opens only the first of the joining steps. Nothing is signed until the user has gone through
  // them and confirmed.
  const join = () => {
    track('Kilvaru start joining from settings');
    showInfoModal();
  };

  const goToDetails = () => {
    track('Donation for Kilvaru button clicked (goToDetails)');
    navigation.navigate('CharityDetails');
  };

  return (
    <>
      <ProgrammePicture />
      {agreement ? <SectionTitle>{t('charity.charityView.activated')}</SectionTitle> : null}
      <ValueRow
        icon={programmeLook.icon}
        value={t('charity.charityView.APM01.title')}
        hint={status}
        loading={isJoining}
        onPress={agreement ? goToDetails : join}
        automationId={AutomationIds.zormelin.kilvaru}
        hintAutomationId={AutomationIds.zormelin.status}
      />
    </>
  );
};

/**
 * Decides in order who may see the programme: first age and profile, then cards, then the
 * agreement. All hooks run before these decisions, as React needs them in the same order on each
 * render.
 */
export const CharityView = ({ route: { params } }: ScreenProps<'Charity'>) => {
  // Opening this screen also reads the agreements into what other screens show, such as the card
  // settings and the agreement's details.
  const agreements = useCharityAgreements(useGetAdditionalProfileData());
  const hasCards = useDonatingCards().length > 0;
  const isOwnProfile = useIsLoggedInUser();
  const { isUnderage } = useProfileSelector();
  // These two flags matter only while the list is empty. With cards at hand the programme shows
  // even if a reload fails; with none, loading gives the skeleton, a failure gives the error, and
  // neither of them gives the offer to order a card.
  const areCardsLoading = useCardsLoadingSelector();
  const haveCardsFailed = useCardsRequestFailedSelector();
  const { t } = useTranslation();

  // An empty list says "no cards" only once it has loaded.
  const cards = {
    data: hasCards || !(areCardsLoading || haveCardsFailed) ? { hasCards } : undefined,
    error: !hasCards && haveCardsFailed ? failure('refused').error : undefined,
    loading: areCardsLoading,
    // The cards come from the store and not from a query here, so a retry only asks for a refresh.
    // Its outcome returns through the selectors above.
    refetch: () => requestCardsRefresh(),
  };

  // In another's profile the text is 'ownNameOnly' whatever the age, and 'adultsOnly' is for a
  // minor in their own. An empty list of agreements leaves the agreement undefined, which
  // Programme shows as not activated.
  return (
    <ProgrammeScreen title={t('charity.title')} fromSettingsPane={params?.fromSettingsPane}>
      {isUnderage || !isOwnProfile ? (
        <NoDataBlock icon={HeartIcon} title={t(`charity.${isOwnProfile ? 'adultsOnly' : 'ownNameOnly'}`)} />
      ) : (
        <QueryView query={cards}>
          {() =>
            hasCards ? (
              <QueryView query={agreements}>{([agreement]) => <Programme agreement={agreement} />}</QueryView>
            ) : (
              <WithoutCards />
            )
          }
        </QueryView>
      )}
    </ProgrammeScreen>
  );
};
