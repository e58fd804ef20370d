/*
 * Renders three rows of icon, title and details for the kind of card in view. Class and layout
 * select a group, and the group together with the virtual flag selects both the icons and the
 * translation keys, so the icons and the translations must keep the same groups and row order. A
 * press on a row only registers an analytics event.
 */
import BanknoteIcon from 'lucide/dist/esm/icons/banknote.mjs';
import BriefcaseIcon from 'lucide/dist/esm/icons/briefcase.mjs';
import CalendarCheckIcon from 'lucide/dist/esm/icons/calendar-check.mjs';
import CoinsIcon from 'lucide/dist/esm/icons/coins.mjs';
import CreditCardIcon from 'lucide/dist/esm/icons/credit-card.mjs';
import GlobeIcon from 'lucide/dist/esm/icons/globe.mjs';
import LeafIcon from 'lucide/dist/esm/icons/leaf.mjs';
import PercentIcon from 'lucide/dist/esm/icons/percent.mjs';
import RepeatIcon from 'lucide/dist/esm/icons/repeat.mjs';
import ShieldCheckIcon from 'lucide/dist/esm/icons/shield-check.mjs';
import ShoppingBasketIcon from 'lucide/dist/esm/icons/shopping-basket.mjs';
import SlidersIcon from 'lucide/dist/esm/icons/sliders-horizontal.mjs';
import SmartphoneNfcIcon from 'lucide/dist/esm/icons/smartphone-nfc.mjs';
import UsersIcon from 'lucide/dist/esm/icons/users.mjs';
import ZapIcon from 'lucide/dist/esm/icons/zap.mjs';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useTranslation } from '@/i18n/useTranslation';
import { SloganRow } from '@/ui/lists/SloganRow';

/**
 * Each list runs parallel to the slogans 0, 1 and 2 in the translations, so reordering icons here
 * pairs them with the wrong text. OV has plastic icons alone.
 */
const icons = {
  DEBIT: {
    plastic: [ShoppingBasketIcon, ShieldCheckIcon, BanknoteIcon],
    virtual: [ZapIcon, SmartphoneNfcIcon, LeafIcon],
  },
  'DEBIT.business': {
    plastic: [BriefcaseIcon, SlidersIcon, BanknoteIcon],
    virtual: [ZapIcon, SmartphoneNfcIcon, GlobeIcon],
  },
  CREDIT: {
    plastic: [CalendarCheckIcon, ShieldCheckIcon, RepeatIcon],
    virtual: [CalendarCheckIcon, SmartphoneNfcIcon, RepeatIcon],
  },
  'CREDIT.business': {
    plastic: [BriefcaseIcon, UsersIcon, RepeatIcon],
    virtual: [BriefcaseIcon, SmartphoneNfcIcon, RepeatIcon],
  },
  OV: { plastic: [CreditCardIcon, CoinsIcon, PercentIcon] },
} as const;

const BUSINESS_LAYOUTS = ['31', '33'];

interface Props {
  cardClass: 'DEBIT' | 'CREDIT' | 'OV';
  layout: string;
  isVirtual: boolean;
}

/** The three benefits of a kind of card. */
export const CardDetails = ({ cardClass, layout, isVirtual }: Props) => {
  const { t } = useTranslation();
  // A 'CREDIT' card with layout '31' becomes 'CREDIT.business'; with another layout, such as '10',
  // it stays 'CREDIT'. OV has no business group, whatever its layout.
  const group =
    cardClass !== 'OV' && BUSINESS_LAYOUTS.includes(layout) ? (`${cardClass}.business` as const) : cardClass;

  // OV takes the plastic branch even when isVirtual is set, as it has no virtual icons to look up.
  const benefit = (row: 0 | 1 | 2) =>
    isVirtual && group !== 'OV'
      ? {
          icon: icons[group].virtual[row],
          title: t(`cardsView.ordering.types.${group}.slogans.${row}.virtualTitle`),
          details: t(`cardsView.ordering.types.${group}.slogans.${row}.virtualDetails`),
        }
      : {
          icon: icons[group].plastic[row],
          title: t(`cardsView.ordering.types.${group}.slogans.${row}.title`),
          details: t(`cardsView.ordering.types.${group}.slogans.${row}.details`),
        };

  // The title serves as the key, so the three titles of a group must differ.
  return ([0, 1, 2] as const)
    .map(benefit)
    .map((row) => (
      <SloganRow
        key={row.title}
        {...row}
        onClick={() => registerMatomoEvent('Order new card', 'Show details button click')}
      />
    ));
};
