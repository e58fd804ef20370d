// The step in which the user accepts a card's delivery address, or replaces it.
import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { ProfileAddress } from '@/core/store/profileRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { StepLayout } from '@/ui/flow/StepLayout';
import { FieldError } from '@/ui/form/FieldError';
import { useMissing } from '@/ui/form/useMissing';
import { useDoubleTapGuard } from '@/ui/navigation/useDoubleTapGuard';
import { Text } from '@/ui/text/Text';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';
import { AddressPicker } from './AddressPicker';
import { AddressRow } from './AddressRow';
import { hasAddress } from './addressRules';
import { useAddressChangeConsent } from './useAddressChangeConsent';

interface Props {
  /**
   * Held by the parent. It may be empty, in which case no address row is shown and the step can't
   * be confirmed.
   */
  currentAddress: ProfileAddress;
  /**
   * Tells the parent to keep the address. It doesn't finish the step.
   */
  onSelected: (address: ProfileAddress) => void;
  /**
   * Finishes the step with the address it is given.
   */
  onConfirm: (address: ProfileAddress) => void;
  loading?: boolean;
  canChangeAddress?: boolean;
  /** A loyalty card: its order ends with this step, and it is sent only to an address of the register. */
  isOv?: boolean;
  /** What else is ordered with this step. */
  children?: ReactNode;
}

/**
 * Shows one of two views: the current address with a button to confirm it, or the picker in its
 * place. The address itself isn't kept here, so a choice made in the picker shows up only once the
 * parent passes it back as `currentAddress`.
 */
export const CardDeliveryAddressSelect = ({
  currentAddress,
  onSelected,
  onConfirm,
  loading = false,
  canChangeAddress = true,
  isOv = false,
  children,
}: Props) => {
  const { t } = useTranslation();
  const askForConsent = useAddressChangeConsent();
  const [isChanging, setChanging] = useState(false);
  // The entry is the message to show when there is no address, and false when there is one.
  const missing = useMissing({
    address: !hasAddress(currentAddress) && t('cardsView.ordering.address.missing'),
  });
  useDoubleTapGuard(isChanging);

  // Consent is asked for on each press of the change button. Without it the step stays as it is.
  const startChange = async () => {
    if (await askForConsent()) setChanging(true);
  };

  // An address of the register brings the user back to this step, where it can be looked at before
  // it is confirmed.
  const acceptFound = (found: ProfileAddress) => {
    onSelected(found);
    setChanging(false);
  };

  // A typed address was already confirmed on its own form, so it is sent at once. It is passed on
  // directly because `currentAddress` still holds the old one during this call. The picker stays
  // open, which lets its button show `loading` while the address is sent.
  const acceptTyped = (typed: ProfileAddress) => {
    onSelected(typed);
    onConfirm(typed);
  };

  // Takes the place of the whole step, so there is only one layout with a footer at a time. Going
  // back from the picker leaves the address as it was. Leaving out `onTyped` is what takes manual
  // entry away for a loyalty card.
  if (isChanging)
    return (
      <AddressPicker
        title={t('cardsView.ordering.address.enterManuallyTitle')}
        onFound={acceptFound}
        onTyped={isOv ? undefined : acceptTyped}
        loading={loading}
        onBack={() => setChanging(false)}
      />
    );

  // With `isOv` there is no step number and the button speaks of confirming the order, as nothing
  // follows.
  return (
    <StepLayout
      step={isOv ? undefined : 2}
      title={t('cardsView.ordering.address.title')}
      footer={
        <PrimaryButton
          title={t(`cardsView.ordering.address.${isOv ? 'confirmOrderButton' : 'continueButton'}`)}
          leadsOn={!isOv}
          handleClick={missing.guard(() => onConfirm(currentAddress))}
          incomplete={missing.isIncomplete}
          loading={loading}
        />
      }
    >
      <View style={styles.labelRow}>
        <Text variant="P16Bold">{t('cardsView.ordering.address.contactAddress')}</Text>
        {canChangeAddress ? (
          <TransparentButton
            title={t('cardsView.ordering.address.change')}
            handleClick={startChange}
            disabled={loading}
            brandedButton
            style={styles.change}
          />
        ) : null}
      </View>
      {hasAddress(currentAddress) ? <AddressRow address={currentAddress} /> : null}
      <FieldError {...missing.at('address')} />
      {children}
    </StepLayout>
  );
};

/**
 * The minimum height keeps the label's row equally tall with and without the change button.
 */
const styles = StyleSheet.create({
  labelRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: MIN_TOUCH_SIZE,
  },
  change: { paddingHorizontal: 0 },
});
