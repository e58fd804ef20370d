// One card's settings. The rows only show them; every change is made, and signed, on the limits screen.

import { useNavigation } from '@react-navigation/native';
import CopyPlusIcon from 'lucide/dist/esm/icons/copy-plus.mjs';
import GaugeIcon from 'lucide/dist/esm/icons/gauge.mjs';
import GlobeIcon from 'lucide/dist/esm/icons/globe.mjs';
import NfcIcon from 'lucide/dist/esm/icons/nfc.mjs';
import ShieldCheckIcon from 'lucide/dist/esm/icons/shield-check.mjs';
import WalletIcon from 'lucide/dist/esm/icons/wallet.mjs';
import { useEffect } from 'react';
import type { ScreenProps } from '@/banking/navigation/routes';
import { CardClass } from '@/core/enumerations';
import { moneyValues } from '@/core/money/amount';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { PaymentCard } from '@/core/store/cardRecords';
import { useOrderAdditionalCreditCard } from '@/features/card_ordering/additional/useOrderAdditionalCreditCard';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { Icon } from '@/ui/icons/Icon';
import { SettingsRow } from '@/ui/lists/SettingsRow';
import { useDialogs } from '@/ui/modal/useDialogs';
import { CardAccountRow } from './CardAccountRow';
import { CardScreen } from './CardScreen';
import { DonationRow } from './DonationRow';
import { DigitalizedServicesView, LimistReadonlyView, LimitsView } from './lazyDetails';

/**
 * Kept apart from the view so that its hooks run only once there is a card to show.
 */
const Rows = ({ card, isMyOwnCard }: { card: PaymentCard; isMyOwnCard: boolean }) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { inform } = useDialogs();
  const { orderAdditionalCreditCard } = useOrderAdditionalCreditCard();
  const { cardNumber, permissions, usageLimits } = card;

  // Fetches the code of the screens that the rows lead to, once on mounting, so that a press need
  // not wait for it. Nothing here depends on the result.
  useEffect(() => {
    for (const screen of [LimitsView, LimistReadonlyView, DigitalizedServicesView]) void screen.prefetch();
  }, []);

  const { contactlessLimit } = usageLimits;
  // Gives a translation key, or nothing when the card came without its limits. A setting that is
  // not known is thus left blank instead of being shown as disabled.
  const stateOf = (isOn: boolean) =>
    card.lacksLimits ? undefined : `cardsView.settings.readOnlyLimits.${isOn ? 'enabled' : 'disabled'}`;

  // Shared by the limits, online shopping and contactless rows. The permission picks the screen,
  // and only the card's number is passed on, so the target looks up the current card itself.
  const openLimits = () =>
    permissions.canChangeSettings
      ? navigation.navigate('CardLimits', { cardNumber })
      : navigation.navigate('CardLimitsReadonly', { cardNumber });

  const orderAdditional = () => {
    registerMatomoEvent(
      'Cards',
      'Order additional credit card button click',
      t('cardsView.actions.orderAdditional'),
    );
    // The check narrows the type to a credit card, which the order needs as its starting point.
    if (card.cardClass === CardClass.CREDIT) orderAdditionalCreditCard(card);
  };

  // Only explains the protection; there is nothing to switch on or off, which is why this row does
  // not lead to the limits.
  const explainInsurance = () =>
    inform({
      title: t('cardsView.activation.limits.purchaseProtection'),
      body: t('cardsView.activation.limits.purchaseProtectionDetails'),
      icon: ShieldCheckIcon,
    });

  // The contactless row names an amount only if the feature is on and its limit is not zero. With
  // a limit of 50 it reads as enabled with that amount; with 0 or no limit it falls back to plain
  // enabled or disabled, and if the feature is off the limit is ignored. Company cards get neither
  // the purchase protection row nor the donation row, and the donation row also requires the
  // user's own card.
  return (
    <>
      <SettingsRow
        title={`cardsView.settings.availableLimits.${card.cardClass}.title`}
        icon={<Icon icon={GaugeIcon} />}
        onPress={openLimits}
        automationId="limits-btn"
      />
      {permissions.canOrderAdditionalCard ? (
        <SettingsRow
          title="cardsView.actions.orderAdditional"
          icon={<Icon icon={CopyPlusIcon} />}
          onPress={orderAdditional}
          automationId={AutomationIds.cards.requestCard}
        />
      ) : null}
      <CardAccountRow card={card} />
      <SettingsRow
        title="cardsView.activation.limits.eCommerceAllowed"
        details={stateOf(card.isECommerceAllowed)}
        icon={<Icon icon={GlobeIcon} />}
        onPress={openLimits}
      />
      <SettingsRow
        title="cardsView.activation.limits.contactlessPayments"
        details={
          card.isContactless && contactlessLimit?.value
            ? t('cardsView.settings.readOnlyLimits.contactlessEnabled', moneyValues(contactlessLimit))
            : stateOf(card.isContactless)
        }
        icon={<Icon icon={NfcIcon} />}
        onPress={openLimits}
      />
      {permissions.canViewMerchantInfo ? (
        <SettingsRow
          title="cardsView.settings.digitalizedServices.title"
          icon={<Icon icon={WalletIcon} />}
          onPress={() => navigation.navigate('DigitalizedServices', { cardNumber })}
        />
      ) : null}
      {card.isCompanyCard ? null : (
        <SettingsRow
          title="cardsView.activation.limits.purchaseProtection"
          details="cardsView.activation.limits.purchaseProtectionStatus"
          icon={<Icon icon={ShieldCheckIcon} />}
          onPress={explainInsurance}
        />
      )}
      {isMyOwnCard && !card.isCompanyCard ? <DonationRow /> : null}
    </>
  );
};

/**
 * A route that does not say whose card it is counts as somebody else's, which hides the donation
 * row.
 */
export const CardSettingsView = ({ route: { params } }: ScreenProps<'CardSettings'>) => (
  <CardScreen
    title="cardsView.settings.title"
    cardNumber={params?.cardNumber}
    automationId="card-settings-screen"
  >
    {(card) => <Rows card={card} isMyOwnCard={params.isMyOwnCard ?? false} />}
  </CardScreen>
);
