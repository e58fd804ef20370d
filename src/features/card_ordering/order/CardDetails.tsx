import BanknoteIcon from 'lucide-react-native/icons/banknote';
import BriefcaseIcon from 'lucide-react-native/icons/briefcase';
import CalendarCheckIcon from 'lucide-react-native/icons/calendar-check';
import CoinsIcon from 'lucide-react-native/icons/coins';
import CreditCardIcon from 'lucide-react-native/icons/credit-card';
import GlobeIcon from 'lucide-react-native/icons/globe';
import LeafIcon from 'lucide-react-native/icons/leaf';
import PercentIcon from 'lucide-react-native/icons/percent';
import RepeatIcon from 'lucide-react-native/icons/repeat';
import ShieldCheckIcon from 'lucide-react-native/icons/shield-check';
import ShoppingBasketIcon from 'lucide-react-native/icons/shopping-basket';
import SlidersIcon from 'lucide-react-native/icons/sliders-horizontal';
import SmartphoneNfcIcon from 'lucide-react-native/icons/smartphone-nfc';
import UsersIcon from 'lucide-react-native/icons/users';
import ZapIcon from 'lucide-react-native/icons/zap';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useTranslation } from '@/i18n/useTranslation';
import { SloganRow } from '@/ui/lists/SloganRow';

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
  const group =
    cardClass !== 'OV' && BUSINESS_LAYOUTS.includes(layout) ? (`${cardClass}.business` as const) : cardClass;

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
