// The step in which the user accepts a card's delivery address, or replaces it by search or by hand.
import CircleQuestionMarkIcon from 'lucide-react-native/icons/circle-question-mark';
import MapPinIcon from 'lucide-react-native/icons/map-pin';
import { useEffect, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { ProfileAddress } from '@/core/store/profileRecords';
import { compareObjects } from '@/core/values';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { useBack, useBackStep } from '@/ui/flow/backSteps';
import { StepLayout } from '@/ui/flow/StepLayout';
import { FieldError } from '@/ui/form/FieldError';
import { SearchInput, type SearchInputHandle } from '@/ui/form/SearchInput';
import { useMissing } from '@/ui/form/useMissing';
import { Icon } from '@/ui/icons/Icon';
import { StateWithIcon } from '@/ui/lists/StateWithIcon';
import { useDialogs } from '@/ui/modal/useDialogs';
import { useDoubleTapGuard } from '@/ui/navigation/useDoubleTapGuard';
import { Text } from '@/ui/text/Text';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';
import { AddressManualEntry } from './AddressManualEntry';
import { AddressSearchResult } from './AddressSearchResult';
import { completeAddress, emptyTypedAddress, hasAddress } from './addressRules';

interface Props {
  currentAddress: ProfileAddress;
  onSelected: (address: ProfileAddress) => void;
  onConfirm: (address: ProfileAddress) => void;
  /** The main button reads "Confirm order" instead of "Next". */
  confirmOrderButtonText?: boolean;
  loading?: boolean;
  canChangeAddress?: boolean;
  /** The loyalty card is sent only to an address of the register, so there is no manual entry. */
  isOv?: boolean;
  /** Makes the step a bare picker: it opens on the search, a choice confirms at once, and Cancel calls this. */
  onIntegratedBack?: () => void;
}

const MIN_QUERY_LENGTH = 3;

const AddressSearch = (props: Omit<Parameters<typeof AddressSearchResult>[0], 'query'>) => {
  const { t } = useTranslation();
  const [query, setQuery] = useState('');
  const field = useRef<SearchInputHandle>(null);

  useEffect(() => {
    registerMatomoEvent('Order new card', 'Search address field click');
    field.current?.focus();
  }, []);

  return (
    <>
      <SearchInput
        ref={field}
        value={query}
        placeholder={t('cardsView.ordering.address.contactAddress')}
        onChange={setQuery}
      />
      {query.length >= MIN_QUERY_LENGTH ? <AddressSearchResult {...props} query={query} /> : null}
    </>
  );
};

export const CardDeliveryAddressSelect = ({
  currentAddress,
  onSelected,
  onConfirm,
  confirmOrderButtonText = false,
  loading = false,
  canChangeAddress = true,
  isOv = false,
  onIntegratedBack,
}: Props) => {
  const { t, language } = useTranslation();
  const { confirm } = useDialogs();
  const [mode, setMode] = useState<'resting' | 'search' | 'manual'>(onIntegratedBack ? 'search' : 'resting');
  const [typed, setTyped] = useState(emptyTypedAddress);
  useDoubleTapGuard(mode);

  const missing = useMissing({
    address: !hasAddress(currentAddress) && t('cardsView.ordering.address.missing'),
  });
  const missingTyped = useMissing({
    place: !typed.place.trim(),
    location: !typed.location.trim(),
    postalCode: !typed.postalCode.trim(),
  });

  const isEditing = mode === 'search' || mode === 'manual';
  const manualAddress = completeAddress(typed, language);
  const rest = () => setMode('resting');
  const { goBack } = useBack();
  useBackStep({
    onBack: isEditing ? (onIntegratedBack ?? rest) : undefined,
    hasEntries: mode === 'manual' && !compareObjects(typed, emptyTypedAddress),
  });

  const askToChange = async () => {
    const isConfirmed = await confirm({
      icon: CircleQuestionMarkIcon,
      title: t('cardsView.ordering.address.changeConsentTitle'),
      details: t('cardsView.ordering.address.changeConsentDetails'),
    });
    if (isConfirmed) setMode('search');
  };

  const pickFound = (address: ProfileAddress) => {
    Keyboard.dismiss();
    onSelected(address);
    if (onIntegratedBack) onConfirm(address);
    else rest();
  };

  const enterManually = () => {
    registerMatomoEvent('Order new card', 'Enter contact address manually clicked');
    setTyped(emptyTypedAddress);
    setMode('manual');
  };

  const confirmTyped = missingTyped.guard(() => {
    if (!manualAddress) return;
    onSelected(manualAddress);
    onConfirm(manualAddress);
  });

  if (isEditing) {
    return (
      <StepLayout
        title={onIntegratedBack ? undefined : t('cardsView.ordering.address.enterManuallyTitle')}
        footer={
          <>
            {mode === 'manual' ? (
              <PrimaryButton
                title={t('cardsView.ordering.address.confirmButton')}
                handleClick={confirmTyped}
                incomplete={missingTyped.isIncomplete}
                loading={loading}
              />
            ) : null}
            <TransparentButton title={t('cardsView.ordering.address.backButton')} handleClick={goBack} />
          </>
        }
      >
        {mode === 'manual' ? (
          <AddressManualEntry
            address={typed}
            onChange={setTyped}
            onSubmit={confirmTyped}
            at={missingTyped.at}
          />
        ) : (
          <AddressSearch onSelected={pickFound} enterAddressManually={isOv ? undefined : enterManually} />
        )}
      </StepLayout>
    );
  }

  return (
    <StepLayout
      step={isOv ? undefined : 2}
      title={t('cardsView.ordering.address.title')}
      footer={
        <PrimaryButton
          title={t(
            `cardsView.ordering.address.${confirmOrderButtonText ? 'confirmOrderButton' : 'continueButton'}`,
          )}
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
            handleClick={askToChange}
            disabled={loading}
            brandedButton
            style={styles.change}
          />
        ) : null}
      </View>
      {hasAddress(currentAddress) ? (
        <StateWithIcon
          icon={<Icon icon={MapPinIcon} size={20} />}
          bubbleDiameter={40}
          title={currentAddress.place}
          translateTitle={false}
          titleTextAutomationId={AutomationIds.cards.inputText}
          details={[currentAddress.location, currentAddress.postalCode].filter(Boolean).join(', ')}
          translateDetails={false}
          hideRightIcon
        />
      ) : null}
      <FieldError {...missing.at('address')} message={missing.at('address').error} />
    </StepLayout>
  );
};

const styles = StyleSheet.create({
  labelRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: MIN_TOUCH_SIZE,
  },
  change: { paddingHorizontal: 0 },
});
