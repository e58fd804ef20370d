/*
 * Draws a pressable row with a card's picture and the formatted limit of the initial offer in the
 * store, and leaves what a press does to the caller.
 */
import { CardBaseImage } from '@/banking/cards/face/CardBaseImage';
import { UserPermission } from '@/core/enumerations';
import { formatDecimal } from '@/core/money/amount';
import { useCCOfferSelector, usePermissionsSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { Pressable } from '@/ui/buttons/Pressable';
import { StateWithIcon } from '@/ui/lists/StateWithIcon';

/** The pre-approved credit limit; nothing without one, or without the right to accept it. */
export const InitialOfferBanner = ({ onPress }: { onPress: () => void }) => {
  const { t } = useTranslation();
  const { externalId, offeredLimit } = useCCOfferSelector().initialCcOffer;
  const { loanAgreement } = usePermissionsSelector();
  // Stricter than carouselEntriesOf, which accepts any right but NONE: a customer who may only
  // read can see an offer in the carousel and still get no banner here.
  if (!externalId || loanAgreement !== UserPermission.FULL) return null;
  return (
    <Pressable role="button" onPress={onPress}>
      <StateWithIcon
        title="creditCardOffer.initialOfferBannerTitle"
        details={t('creditCardOffer.initialOfferBannerDetails', { limit: formatDecimal(offeredLimit) })}
        translateDetails={false}
        icon={<CardBaseImage id="33" cardDesign="BC1" width={55} />}
        showBubble
      />
    </Pressable>
  );
};
