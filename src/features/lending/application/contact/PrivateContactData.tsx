// A private customer's second step: their data, their contacts and, for a plastic card, their address.
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AddressPicker } from '@/banking/address/AddressPicker';
import { AddressRow } from '@/banking/address/AddressRow';
import { hasAddress, toPostalAddress } from '@/banking/address/addressRules';
import { useAddressChangeConsent } from '@/banking/address/useAddressChangeConsent';
import { useChange } from '@/banking/requests/useChange';
import { UserPermission } from '@/core/enumerations';
import { emptyAddress, type ProfileAddress } from '@/core/store/profileRecords';
import { useProfileSelector } from '@/core/store/selectors';
import { trackOrder } from '@/features/lending/analytics';
import { updateAddress } from '@/features/lending/application/application.changes';
import type { StepProps } from '@/features/lending/application/applicationState';
import { SectionHeader } from '@/features/lending/SectionHeader';
import { useProfileAdditionalData } from '@/features/profiles/profileQueries';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { BulletListLoader } from '@/ui/feedback/BulletListLoader';
import { StepLayout, StepTitle } from '@/ui/flow/StepLayout';
import { FieldError } from '@/ui/form/FieldError';
import { useMissing } from '@/ui/form/useMissing';
import { useSheetLock } from '@/ui/modal/useSheetLock';
import { useDoubleTapGuard } from '@/ui/navigation/useDoubleTapGuard';
import { Sizing } from '@/ui/theme/sizing';
import { type Contact, PersonalInfoForm } from './forms';
import { ContactInfo } from './rows';

/**
 * Takes no props: the name and the personal code come straight from the profile in the store, and
 * there is no action to change them.
 */
const PersonalData = () => {
  const { customerFirstName, customerLastName, personalCode } = useProfileSelector();
  const { t } = useTranslation();
  return (
    <>
      <SectionHeader title={t('cardsView.ordering.personalData')} />
      <ContactInfo
        rows={[
          [t('additionalCreditCard.firstName'), customerFirstName],
          [t('additionalCreditCard.lastName'), customerLastName],
          [t('additionalCreditCard.idCode'), personalCode],
        ]}
      />
    </>
  );
};

interface AddressSectionProps {
  /**
   * May be an empty address; the section then shows its header without an address row.
   */
  address: ProfileAddress;
  /**
   * True while an address is being saved, so that a second change can't be started in the middle
   * of the first.
   */
  disabled: boolean;
  /** The user has agreed to change the address. */
  onChange: () => void;
}

/**
 * Asks for consent before the address can be changed. The parent hears of it through `onChange`
 * after the user has agreed, and it is the parent that opens the address view.
 */
const AddressSection = ({ address, disabled, onChange }: AddressSectionProps) => {
  const { t } = useTranslation();
  const askForConsent = useAddressChangeConsent();
  // Anything less than full rights to the client data removes the action from the header
  // altogether, and the address can just be read.
  const canChange = useProfileSelector().rights.clientData === UserPermission.FULL;

  // Tracks the press first and the answer afterwards, so a refusal is recorded too, as "Change
  // contact address decline button clicked". A refusal otherwise changes nothing.
  const startChange = async () => {
    trackOrder('Change contact address button clicked');
    const isConfirmed = await askForConsent();
    trackOrder(`Change contact address ${isConfirmed ? 'accepted' : 'decline'} button clicked`);
    if (isConfirmed) onChange();
  };

  return (
    <>
      <SectionHeader
        title={t('cardsView.ordering.contactAddress')}
        action={
          canChange
            ? { title: t('cardsView.ordering.address.change'), onPress: startChange, disabled }
            : undefined
        }
      />
      {hasAddress(address) ? <AddressRow address={address} /> : null}
    </>
  );
};

/**
 * Switches between the step itself and the two forms that replace it. The entries live in the
 * application's state and the hooks run above the early returns, so opening a form and coming back
 * loses nothing and keeps React's hook order the same in each view.
 */
export const PrivateContactData = ({ state, update, isVirtual, onContinue }: StepProps) => {
  const contacts = useProfileAdditionalData();
  const { customerPostalAddress } = useProfileSelector();
  const [view, setView] = useState<'main' | 'contact' | 'address'>('main');
  const { t } = useTranslation();
  const saveAddress = useChange(updateAddress, { name: t('cardsView.ordering.contactAddress') });
  useDoubleTapGuard(view);
  useSheetLock(saveAddress.isRunning);

  // The user's entries override the bank's data.
  const known = contacts.data?.crmCustomerContacts;
  // `||` rather than `??`, so that an empty string in the state also gives way to the bank's
  // value. The last fallback makes the result a string even before the contacts have arrived.
  const email = state.email || known?.contactEmail || '';
  const phone = state.phone || known?.contactPhoneNumber || '';
  // An email that is already in the state ends the waiting: on a return to this step the rows
  // appear at once, even if the contacts are being loaded again.
  const isAwaitingContacts = contacts.loading && !email;
  // An address in the state is one that the user has entered and the bank hasn't been sent yet.
  // Without it the profile's address is used, and without that an empty one, so the code below
  // needn't deal with undefined.
  const address = state.address ?? customerPostalAddress ?? emptyAddress;

  // Each entry is false when nothing is lacking, otherwise the text to show. An email with an
  // empty phone gives the contact message, as both are needed. A virtual card isn't posted, so its
  // address entry is false whatever the address is.
  const missing = useMissing({
    contact: !(email && phone) && t('cardsView.ordering.ownContactMissing'),
    address: !(isVirtual || hasAddress(address)) && t('cardsView.ordering.address.missing'),
  });

  // Ties the change of view to its tracking. The address section's `onChange` calls `setView`
  // directly instead, because the consent answer has been tracked by then.
  const show = (next: typeof view, action: string) => {
    trackOrder(action);
    setView(next);
  };

  const acceptContact = (contact: Contact) => {
    update(contact);
    show('main', 'Confirm contact info button clicked');
  };

  // Keeps the address in the application's state alone. The bank gets it when the user presses
  // Next, so until then it can still be replaced by another.
  const acceptAddress = (entered: ProfileAddress) => {
    update({ address: entered });
    show('main', 'Confirm new contact address button clicked');
  };

  const handleContinue = async () => {
    // The values shown may come from the bank and not from the user. Writing them to the state
    // here hands the later steps the same email and phone that the user has seen.
    update({ email, phone });
    // An address taken from the profile isn't sent back: `state.address` is set just when the user
    // has entered one.
    if (!isVirtual && state.address) {
      // A failed save ends the handler. The user stays on this step and the entered address stays
      // in the state, so pressing Next tries again.
      if (!(await saveAddress.run({ postalAddress: toPostalAddress(state.address) })).ok) return;
      // Clears the entry once the bank has accepted it; otherwise coming back and pressing Next
      // would send the same address a second time.
      update({ address: undefined });
    }
    trackOrder('Credit card application 2nd step Next button clicked');
    onContinue();
  };

  if (view === 'contact')
    return (
      <PersonalInfoForm
        contact={{ ...state, email, phone }}
        knownPhone={known?.contactPhoneNumber}
        onConfirm={acceptContact}
        onBack={() => show('main', 'Cancel contact info button clicked')}
      />
    );
  // An address found by search and one typed by hand go through the same handler, so from here on
  // they are treated alike.
  if (view === 'address')
    return (
      <>
        <StepTitle>{t('cardsView.ordering.addNewAddressTitle')}</StepTitle>
        <AddressPicker
          onFound={acceptAddress}
          onTyped={acceptAddress}
          onBack={() => show('main', 'Decline new contact address button clicked')}
        />
      </>
    );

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
        <PersonalData />
        <SectionHeader
          title={t('cardsView.ordering.contactData')}
          action={{
            title: t('cardsView.ordering.address.change'),
            // The form copies the contact into its own fields when it opens and wouldn't pick up
            // data arriving later. That is why this action is disabled while the contacts are
            // awaited.
            onPress: () => show('contact', 'Change contact info button clicked'),
            disabled: saveAddress.isRunning || isAwaitingContacts,
          }}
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
        <FieldError {...missing.at('contact')} />
        {isVirtual ? null : (
          <>
            <AddressSection
              address={address}
              disabled={saveAddress.isRunning}
              onChange={() => setView('address')}
            />
            <FieldError {...missing.at('address')} />
          </>
        )}
      </View>
    </StepLayout>
  );
};

const styles = StyleSheet.create({ sections: { gap: Sizing.spacer.small } });
