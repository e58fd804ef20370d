// What the bank offers beside banking: campaigns, partners' programmes, and offers to businesses.

import TagIcon from 'lucide/dist/esm/icons/tag.mjs';
import { useEffect } from 'react';
import { ScreenContentCards } from '@/banking/marketing/ContentCardsBlock';
import { ContentCardPlacings } from '@/banking/marketing/contentCardRules';
import type { ScreenProps } from '@/banking/navigation/routes';
import { Events } from '@/core/events';
import { type BankQuery, useBankQuery } from '@/core/graphql/useBankQuery';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useIsCompany, useIsLoggedInUser, useProfileSelector } from '@/core/store/selectors';
import { DepositCampaignBlock } from '@/features/marketing/campaigns/DepositCampaign';
import { NoCards, startCardOrder } from '@/features/marketing/NoCards';
import { ProgrammeScreen } from '@/features/marketing/ProgrammeScreen';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { NoDataBlock } from '@/ui/feedback/NoDataBlock';
import { QueryView } from '@/ui/feedback/QueryView';
import { SectionTitle } from '@/ui/lists/SectionTitle';
import { CompanyOffers, markCompanyOffersShown } from './CompanyOffers';
import { PartnerBlock, PartnerLine } from './PartnerBlock';
import { type OptIn, type Partner, splitPartners } from './partnerRules';
import { GetCardCountDocument, GetClientOptInsDocument } from './partners.generated';

/**
 * Both the empty-card notice's button and its tracking go through here, so an order started from
 * this view is told apart from others.
 */
const orderCard = () => {
  registerMatomoEvent('Partners', 'Start card Order');
  startCardOrder();
};

/**
 * Has two forms. Without a card the partners are plain lines to read, below an invitation to order
 * one; with a card they are blocks that can be joined, and the joined ones follow under a divider.
 */
const PartnerList = (props: { optIns: OptIn[]; hasCards: boolean }) => {
  const { t, language } = useTranslation();
  const { notConsented, consented } = splitPartners(props.optIns, language);

  // Here the split serves only the order: partners not yet joined come first, and no divider is
  // drawn between the groups.
  if (!props.hasCards) {
    return (
      <>
        <NoCards title={t('partners.noCards')} details={t('partners.noCardsInfo')} />
        <PrimaryButton title={t('partners.noCardsButton')} handleClick={orderCard} />
        <SectionTitle>{t('partners.ourPartners')}</SectionTitle>
        {[...notConsented, ...consented].map((partner) => (
          <PartnerLine key={partner.id} partner={partner} />
        ))}
      </>
    );
  }
  // Used for both groups, so a partner looks the same on either side of the divider apart from
  // what its consent changes.
  const toBlock = (partner: Partner) => <PartnerBlock key={partner.id} partner={partner} />;
  return (
    <>
      {notConsented.map(toBlock)}
      {consented.length > 0 ? <SectionTitle>{t('partners.consentedPartnersDivider')}</SectionTitle> : null}
      {consented.map(toBlock)}
    </>
  );
};

/**
 * Joins the card count and the opt-ins into one query, so the list is drawn only when both are
 * known. The opt-ins are loaded again on RELOAD_PARTNERS, which setConsent touches; that is how a
 * partner just joined moves to the other group.
 */
const Partners = ({ cardCount }: { cardCount: BankQuery<number> }) => {
  const optIns = useBankQuery(GetClientOptInsDocument, {
    select: (data) => data.getClientOptIns,
    reloadOn: [Events.RELOAD_PARTNERS],
  });
  // The data stays undefined until the count is known, even if the opt-ins are there already.
  // Otherwise Boolean(undefined) would give hasCards false, and a card holder would be told that
  // they have no card. A count of 0 is known data and does let the list through.
  const query = {
    data: cardCount.data === undefined ? undefined : optIns.data,
    error: cardCount.error ?? optIns.error,
    loading: cardCount.loading || optIns.loading,
    isPartial: optIns.isPartial,
    // Either query may be the one that failed, so trying again repeats both.
    refetch: () => Promise.all([cardCount.refetch(), optIns.refetch()]),
  };
  return (
    <QueryView query={query}>
      {(data) => <PartnerList optIns={data} hasCards={Boolean(cardCount.data)} />}
    </QueryView>
  );
};

/**
 * Chooses the content by profile: partners for one's own, offers for a company, and a notice for
 * anyone else represented.
 */
export const PartnersView = ({ route: { params } }: ScreenProps<'Partners'>) => {
  const { isFakeVarnelProfile } = useProfileSelector();
  const isCompany = useIsCompany();
  const isOwnProfile = useIsLoggedInUser();
  const { t } = useTranslation();
  // A missing count in the bank's answer becomes 0, which means no cards, while undefined is kept
  // for a count not yet loaded.
  const cardCount = useBankQuery(GetCardCountDocument, {
    select: (data) => data.getCardCount ?? 0,
    skip: isFakeVarnelProfile,
  });

  // On leaving: any earlier, the "New!" marks would vanish before they are seen.
  useEffect(() => markCompanyOffersShown, []);

  const renderOffers = () => {
    // The count was skipped for this profile and would stay undefined, which would hold the list
    // back for good. Setting 0 lets it show the form for customers without a card, so this check
    // must come first.
    if (isFakeVarnelProfile) return <Partners cardCount={{ ...cardCount, data: 0 }} />;
    if (isOwnProfile) return <Partners cardCount={cardCount} />;
    if (isCompany) return <CompanyOffers />;
    return <NoDataBlock icon={TagIcon} title={t('partners.noData')} />;
  };

  return (
    <ProgrammeScreen title={t('partners.title')} fromSettingsPane={params?.fromSettingsPane}>
      {cardCount.data ? <ScreenContentCards type={ContentCardPlacings.OFFERS} /> : null}
      <DepositCampaignBlock />
      {renderOffers()}
    </ProgrammeScreen>
  );
};
