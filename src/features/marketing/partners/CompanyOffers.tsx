// The bank's offers to businesses.
import MoonStarIcon from 'lucide/dist/esm/icons/moon-star.mjs';
import StoreIcon from 'lucide/dist/esm/icons/store.mjs';
import { changeConfiguration } from '@/core/configuration/configurationRecord';
import { useConfiguration } from '@/core/configuration/useConfiguration';
import { openExternalLink } from '@/core/links/links';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useServerTime } from '@/core/store/selectors';
import { Emblem } from '@/features/marketing/Artwork';
import { siteAddress } from '@/features/marketing/addresses';
import { isCompanyBalanceOfferActive } from '@/features/marketing/campaigns/campaignRules';
import { AdvertisementType } from '@/features/profiles/reservations';
import { useTranslation } from '@/i18n/useTranslation';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { Colors, globalStyles } from '@/ui/theme/palette';
import { OfferCard } from './OfferCard';

/**
 * The "as const" keeps the strings literal, so keys built from them, such as
 * "partners.ruvoCompany.makselo.title", stay exact types instead of plain strings. The type is
 * also what the configuration stores once the offer has been shown.
 */
const makseloOffer = {
  type: AdvertisementType.COMPANY_MAKSELO,
  texts: 'partners.ruvoCompany.makselo',
  logo: { icon: StoreIcon, color: Colors.secondary.apricotOrange },
  page: 'makselo',
  action: 'Offers (payment solution) more info clicked',
} as const;

/**
 * Has the same shape as the offer above, which lets one component draw both. Whether it appears at
 * all is decided in CompanyOffers.
 */
const balanceOffer = {
  type: AdvertisementType.COMPANY_BALANCE,
  texts: 'partners.ruvoCompany.balanceOffer',
  logo: { icon: MoonStarIcon, color: Colors.secondary.primaryBlue100 },
  page: 'business-interest',
  action: 'Offers (business) more info clicked',
} as const;

/** Removes the "New!" marks. */
export const markCompanyOffersShown = () =>
  changeConfiguration(({ alreadyShownAdvertisements: shown }) => ({
    alreadyShownAdvertisements: [...new Set([...shown, balanceOffer.type, makseloOffer.type])],
  }));

/**
 * Draws either offer from its record: the texts prefix leads to the title, details and button
 * text, and the page and language make the address. The "New!" mark depends on the stored list
 * alone; if that holds just COMPANY_MAKSELO, the makselo card loses its mark and the balance card
 * keeps it.
 */
const CompanyOfferBlock = ({ offer }: { offer: typeof makseloOffer | typeof balanceOffer }) => {
  const alreadyShownAdvertisements = useConfiguration('alreadyShownAdvertisements');
  const { t, language } = useTranslation();

  // The click is registered before the link opens, as the user may leave the application with it.
  const readMore = () => {
    registerMatomoEvent('Partners', offer.action);
    openExternalLink(siteAddress(offer.page, language));
  };

  return (
    <OfferCard
      logo={<Emblem {...offer.logo} />}
      name={t(`${offer.texts}.title`)}
      details={t(`${offer.texts}.details`)}
      isNew={!alreadyShownAdvertisements.includes(offer.type)}
    >
      <SecondaryButton
        title={t(`${offer.texts}.buttonText`)}
        handleClick={readMore}
        style={globalStyles.flex}
      />
    </OfferCard>
  );
};

export const CompanyOffers = () => {
  // The campaign's period is judged by the server's time, so a wrong clock on the device doesn't
  // show or hide the offer. The makselo offer has no such condition.
  const hasBalanceOffer = isCompanyBalanceOfferActive(useServerTime());
  return (
    <>
      <CompanyOfferBlock offer={makseloOffer} />
      {hasBalanceOffer ? <CompanyOfferBlock offer={balanceOffer} /> : null}
    </>
  );
};
