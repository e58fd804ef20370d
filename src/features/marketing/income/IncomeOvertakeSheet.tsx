// The application's sheet: a preview, the form that amends it, and the employer's address.
import { useState } from 'react';
import { nowInModelFormat } from '@/core/dates';
import { useProfileSelector } from '@/core/store/selectors';
import { compareObjects } from '@/core/values';
import { useProfileAdditionalData } from '@/features/profiles/profileQueries';
import { useDoubleTapGuard } from '@/ui/navigation/useDoubleTapGuard';
import { WebViewContent } from '@/ui/web/WebViewContent';
import { ApplicationPage } from './ApplicationPage';
import { type Application, type Contacts, getInitialIban, track } from './application';
import { IncomeOvertakeEditSheet } from './IncomeOvertakeEditSheet';
import { IncomeOvertakeReceiverSheet } from './IncomeOvertakeReceiverSheet';

interface Props {
  /** An application whose signing or sending didn't succeed. The sheet then opens at the receiver step. */
  draft?: Application;
  /**
   * Receives the whole application, with the changes already merged in.
   */
  onSign: (application: Application) => void;
}

export const IncomeOvertakeSheet = ({ draft, onSign }: Props) => {
  const { customerName, accounts } = useProfileSelector();
  const contactQuery = useProfileAdditionalData();
  // The draft decides the view at mounting only; a draft that arrives later doesn't move the user
  // to another step.
  const [view, setView] = useState<'application' | 'edit' | 'receiver'>(draft ? 'receiver' : 'application');
  // Holds just the fields the user has changed, laid over `initial` on each render. Contact
  // details that load after the first render can therefore still fill the untouched fields.
  const [changes, setChanges] = useState<Partial<Application>>({});
  /** What the user has confirmed: an edit that is given up returns to it. */
  const [confirmed, setConfirmed] = useState(changes);
  // Typed, but not confirmed: these stay in their fields only.
  const [typedContacts, setTypedContacts] = useState<Contacts>();
  const [pageAddress, setPageAddress] = useState<string>();
  useDoubleTapGuard(view);

  const contacts = contactQuery.data?.crmCustomerContacts;
  // A draft replaces the profile's values altogether, including its contact details.
  const initial = draft ?? {
    name: customerName,
    iban: getInitialIban(accounts),
    date: nowInModelFormat(),
    email: contacts?.contactEmail ?? '',
    phone: contacts?.contactPhoneNumber ?? '',
    receiver: '',
  };
  const application = { ...initial, ...changes };
  // A draft counts as entries even when nothing in it has been changed. Contacts that are typed
  // but not confirmed count too.
  const hasEntries = draft !== undefined || !compareObjects({ ...application, ...typedContacts }, initial);

  const change = (changed: Partial<Application>) => setChanges({ ...changes, ...changed });

  // Shared by the form and the receiver step; the view being left tells which of them is tracked.
  const leave = () => {
    track(`Cancel ${view === 'edit' ? 'changes' : 'application sending'} button clicked`);
    setView('application');
  };

  const confirmContacts = (confirmed: Contacts) => {
    change(confirmed);
    setView('application');
  };

  // Takes the snapshot that `discardChanges` restores. With `iban` changed earlier, a new date
  // makes `changes` hold both; discarding brings back `iban` alone. Old typed contacts are
  // cleared, so that the fields start from the application's values.
  const edit = () => {
    setConfirmed(changes);
    setTypedContacts(undefined);
    setView('edit');
  };

  const discardChanges = () => {
    setChanges(confirmed);
    setTypedContacts(undefined);
    leave();
  };

  // A chosen page replaces the whole sheet. This and the returns below must stay after the hooks,
  // which have to run in the same order on each render.
  if (pageAddress) return <WebViewContent uri={pageAddress} token="" noHeader />;
  if (view === 'edit') {
    return (
      <IncomeOvertakeEditSheet
        initial={{ ...initial, ...confirmed }}
        application={application}
        contacts={typedContacts ?? { email: application.email, phone: application.phone }}
        knownPhone={contacts?.contactPhoneNumber}
        onChange={change}
        onContactsChange={setTypedContacts}
        onConfirm={confirmContacts}
        onDiscard={discardChanges}
        onLeave={leave}
      />
    );
  }
  if (view === 'receiver') {
    return (
      <IncomeOvertakeReceiverSheet
        receiver={application.receiver}
        hasEntries={hasEntries}
        onChange={(receiver) => change({ receiver })}
        onSign={() => onSign(application)}
        onLeave={leave}
      />
    );
  }
  // The first page waits for the contact query only without a draft, since a draft brings its own
  // contacts.
  return (
    <ApplicationPage
      application={application}
      hasEntries={hasEntries}
      loading={!draft && contactQuery.loading}
      onEdit={edit}
      onNext={() => setView('receiver')}
      onOpenPage={setPageAddress}
    />
  );
};
