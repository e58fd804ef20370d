// A company's second step: the card users, the contact person and the delivery.
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CardHolder } from '@/banking/cards/cardHolder';
import { useProfileSelector } from '@/core/store/selectors';
import { trackOrder } from '@/features/lending/analytics';
import type { StepProps } from '@/features/lending/application/applicationState';
import { SectionHeader } from '@/features/lending/SectionHeader';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { YellowNotification } from '@/ui/feedback/Notification';
import { StepLayout } from '@/ui/flow/StepLayout';
import { FieldError } from '@/ui/form/FieldError';
import { useMissing } from '@/ui/form/useMissing';
import { useDoubleTapGuard } from '@/ui/navigation/useDoubleTapGuard';
import { Sizing } from '@/ui/theme/sizing';
import { CompanyDelivery } from './CompanyDelivery';
import { MAX_CARD_USERS } from './contactRules';
import { AddCardUserForm, PersonalInfoForm } from './forms';
import { AddedCardUserRow, ContactInfo } from './rows';

/**
 * The list and its two forms share one step: view decides which is shown, and a form replaces the
 * whole layout. Entries live in the state passed in, so they outlast a change of view, and the
 * contact form writes to it only on confirmation.
 */
export const CompanyContactData = ({ state, update, isVirtual, onContinue }: StepProps) => {
  const { customerName, regNumber } = useProfileSelector();
  const [view, setView] = useState<'main' | 'contact' | 'cardUser'>('main');
  // Undefined while a new user is being added. Otherwise it is the very object from the list,
  // since saving and deleting find it by reference.
  const [editedUser, setEditedUser] = useState<CardHolder>();
  const { t } = useTranslation();
  useDoubleTapGuard(view);

  const { addedCardUsers: users, email, phone, contactPersonName } = state;
  // A virtual card needs no delivery and a posted one no office, so only pick-up without a chosen
  // office is incomplete. Without the isVirtual part, Next would be blocked by a field that isn't
  // displayed.
  const hasDelivery = isVirtual || state.isDeliveredByPost || state.office !== undefined;
  const missing = useMissing({
    users: users.length === 0 && t('cardsView.ordering.addCardUserEmpty'),
    contact: (!email || !phone) && t('cardsView.ordering.contactMissing'),
    office: !hasDelivery,
  });
  const { ref: usersField, error: usersError } = missing.at('users');

  const show = (next: typeof view, action?: string) => {
    if (action) trackOrder(action);
    setView(next);
  };

  // The edited user is set even when there is none. Otherwise a new user would replace the one
  // opened last.
  const openUser = (user?: CardHolder) => {
    setEditedUser(user);
    show('cardUser', user ? undefined : 'Add new business credit card user button clicked');
  };

  // An edited user keeps their place in the list and a new one goes to the end: with A and B,
  // saving A again gives the new A and B, while saving C gives A, B and C.
  const saveUser = (saved: CardHolder) => {
    update({
      addedCardUsers: editedUser
        ? users.map((user) => (user === editedUser ? saved : user))
        : [...users, saved],
    });
    show('main', editedUser ? undefined : 'Confirm card user button clicked');
  };

  // Without an edited user the filter matches nobody, so deleting from the form of a new user just
  // returns to the list.
  const deleteUser = (deleted?: CardHolder) => {
    update({ addedCardUsers: users.filter((user) => user !== deleted) });
    show('main');
  };

  const next = () => {
    trackOrder('Business credit card application 2nd step Next button clicked');
    onContinue();
  };

  // The codes already taken leave out the edited user's own, so confirming someone unchanged isn't
  // reported as a duplicate. Codes must stay unique because the rows below use them as keys.
  if (view === 'cardUser') {
    return (
      <AddCardUserForm
        user={editedUser}
        takenCodes={users.filter((user) => user !== editedUser).map(({ identityCode }) => identityCode)}
        onConfirm={saveUser}
        onDelete={() => deleteUser(editedUser)}
        onBack={() => show('main', 'Cancel card user button clicked')}
      />
    );
  }
  if (view === 'contact') {
    return (
      <PersonalInfoForm
        contact={state}
        onConfirm={(contact) => {
          // Merges the confirmed contact fields into the application; the other entries stay
          // untouched.
          update(contact);
          show('main', 'Confirm company info button clicked');
        }}
        onBack={() => show('main', 'Cancel company info button clicked')}
      />
    );
  }

  // With no card users the same sentence is shown either as a notice or, once Next has been tried,
  // as an error, but not as both. The button for adding users disappears when the list is full.
  return (
    <StepLayout
      step={2}
      title={t('cardsView.ordering.contactDataTitle')}
      footer={
        <PrimaryButton
          title={t('next')}
          leadsOn
          incomplete={missing.isIncomplete}
          handleClick={missing.guard(next)}
        />
      }
    >
      <View style={styles.sections}>
        <SectionHeader
          title={t('cardsView.ordering.cardUsers')}
          action={
            users.length < MAX_CARD_USERS
              ? { title: t('cardsView.ordering.addNew'), onPress: () => openUser() }
              : undefined
          }
        />
        {users.map((user) => (
          <AddedCardUserRow
            key={user.identityCode}
            user={user}
            onEdit={() => openUser(user)}
            onDelete={() => deleteUser(user)}
          />
        ))}
        <FieldError ref={usersField} error={usersError} />
        {users.length === 0 && !usersError ? (
          <YellowNotification text={t('cardsView.ordering.addCardUserEmpty')} />
        ) : null}
        <SectionHeader
          title={t('cardsView.ordering.contactDataBusiness')}
          action={{
            title: t('cardsView.ordering.address.change'),
            onPress: () => show('contact', 'Change company data button clicked'),
          }}
        />
        <ContactInfo
          rows={[
            [t('cardsView.ordering.businessName'), customerName],
            [t('cardsView.ordering.businessRegId'), regNumber],
            [t('cardsView.ordering.contactName'), contactPersonName],
            [t('cardsView.ordering.contactEmail'), email],
            [t('cardsView.ordering.contactPhone'), phone],
          ]}
        />
        <FieldError {...missing.at('contact')} />
        {isVirtual ? null : (
          <CompanyDelivery state={state} update={update} officeField={missing.at('office')} />
        )}
      </View>
    </StepLayout>
  );
};

const styles = StyleSheet.create({ sections: { gap: Sizing.spacer.small } });
