// A private customer's second step: their data, their contacts and, for a plastic card, their address.
import CircleQuestionMarkIcon from 'lucide-react-native/icons/circle-question-mark';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { hasAddress } from '@/banking/address/addressRules';
import { CardDeliveryAddressSelect } from '@/banking/address/CardDeliveryAddressSelect';
import { UserPermission } from '@/core/enumerations';
import { useProfileSelector } from '@/core/store/selectors';
import { trackOrder } from '@/features/lending/analytics';
import type { StepProps } from '@/features/lending/application/applicationState';
import { SectionHeader } from '@/features/lending/SectionHeader';
import { useProfileAdditionalData } from '@/features/profiles/profileQueries';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { BulletListLoader } from '@/ui/feedback/BulletListLoader';
import { StepLayout, StepTitle } from '@/ui/flow/StepLayout';
import { FieldError } from '@/ui/form/FieldError';
import { useMissing } from '@/ui/form/useMissing';
import { useDialogs } from '@/ui/modal/useDialogs';
import { useSheetLock } from '@/ui/modal/useSheetLock';
import { useDoubleTapGuard } from '@/ui/navigation/useDoubleTapGuard';
import { Sizing } from '@/ui/theme/sizing';
import { PersonalInfoForm } from './forms';
import { AddressRow, ContactInfo } from './rows';
import { useSaveAddress } from './useSaveAddress';

export const PrivateContactData = ({ state, update, isVirtual, onContinue }: StepProps) => {
  const profile = useProfileSelector();
  const contacts = useProfileAdditionalData();
  const saveAddress = useSaveAddress();
  const { confirm } = useDialogs();
  const [view, setView] = useState<'main' | 'contact' | 'address'>('main');
  const { t } = useTranslation();
  useDoubleTapGuard(view);
  useSheetLock(saveAddress.isRunning);

  // The user's entries override the bank's data.
  const known = contacts.data?.crmCustomerContacts;
  const email = state.email || known?.contactEmail || '';
  const phone = state.phone || known?.contactPhoneNumber || '';
  const isAwaitingContacts = contacts.loading && !email;
  const canChangeAddress = profile.rights.clientData === UserPermission.FULL;

  const missing = useMissing({
    contact: !(email && phone),
    address: !(isVirtual || hasAddress(state.address)) && t('cardsView.ordering.address.missing'),
  });

  const show = (next: typeof view, action: string) => {
    trackOrder(action);
    setView(next);
  };

  const changeContact = () => show('contact', 'Change contact info button clicked');

  const changeAddress = async () => {
    trackOrder('Change contact address button clicked');
    const isConfirmed = await confirm({
      icon: CircleQuestionMarkIcon,
      title: t('cardsView.ordering.address.changeConsentTitle'),
      details: t('cardsView.ordering.address.changeConsentDetails'),
    });
    if (isConfirmed) show('address', 'Change contact address accepted button clicked');
    else trackOrder('Change contact address decline button clicked');
  };

  const change = (onPress: () => void, disabled: boolean) => ({
    title: t('cardsView.ordering.address.change'),
    onPress,
    disabled,
  });

  const handleContinue = async () => {
    update({ email, phone });
    if (!isVirtual && !(await saveAddress.run(state.address)).ok) return;
    trackOrder('Credit card application 2nd step Next button clicked');
    onContinue();
  };

  if (view === 'contact') {
    return (
      <PersonalInfoForm
        contact={{ ...state, email, phone }}
        onConfirm={(contact) => {
          update(contact);
          show('main', 'Confirm contact info button clicked');
        }}
        onBack={() => show('main', 'Cancel contact info button clicked')}
      />
    );
  }
  if (view === 'address') {
    return (
      <>
        <StepTitle>{t('cardsView.ordering.addNewAddressTitle')}</StepTitle>
        <CardDeliveryAddressSelect
          currentAddress={state.address}
          onSelected={(address) => update({ address })}
          onConfirm={() => show('main', 'Confirm new contact address button clicked')}
          onIntegratedBack={() => show('main', 'Decline new contact address button clicked')}
        />
      </>
    );
  }

  return (
    <StepLayout
      step={2}
      title={t('cardsView.ordering.contactDataTitle')}
      footer={
        <PrimaryButton
          title={t('next')}
          incomplete={missing.isIncomplete}
          loading={saveAddress.isRunning}
          handleClick={missing.guard(handleContinue)}
        />
      }
    >
      <View style={styles.sections}>
        <SectionHeader title={t('cardsView.ordering.personalData')} />
        <ContactInfo
          rows={[
            [t('additionalCreditCard.firstName'), profile.customerFirstName],
            [t('additionalCreditCard.lastName'), profile.customerLastName],
            [t('additionalCreditCard.idCode'), profile.personalCode],
          ]}
        />
        <SectionHeader
          title={t('cardsView.ordering.contactData')}
          action={change(changeContact, saveAddress.isRunning || isAwaitingContacts)}
        />
        {isAwaitingContacts ? (
          <BulletListLoader />
        ) : (
          <ContactInfo
            rows={[
              [t('cardsView.ordering.email'), email],
              [t('cardsView.ordering.phone'), phone],
            ]}
          />
        )}
        <FieldError message={missing.at('contact').error} />
        {isVirtual ? null : (
          <>
            <SectionHeader
              title={t('cardsView.ordering.contactAddress')}
              action={canChangeAddress ? change(changeAddress, saveAddress.isRunning) : undefined}
            />
            {hasAddress(state.address) ? <AddressRow address={state.address} /> : null}
            <FieldError message={missing.at('address').error} />
          </>
        )}
      </View>
    </StepLayout>
  );
};

const styles = StyleSheet.create({ sections: { gap: Sizing.spacer.small } });
