// Income redirection from start to end: the advertisement, the application's sheet, its signing and its sending.

import BanknoteIcon from 'lucide/dist/esm/icons/banknote.mjs';
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import { withReason } from '@/banking/requests/unlessUnknown';
import { useAction } from '@/banking/requests/useAction';
import { UserPermission } from '@/core/enumerations';
import type { Bank } from '@/core/graphql/bank';
import { isCompany } from '@/core/store/profileRecords';
import { getState } from '@/core/store/store';
import { Artwork } from '@/features/marketing/Artwork';
import { Benefits } from '@/features/marketing/Benefits';
import { signingFailureMessages, useSigning } from '@/features/signing/useSigning';
import { useTranslation } from '@/i18n/useTranslation';
import { logCustomEvent } from '@/platform/customerMessaging';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useDialogs } from '@/ui/modal/useDialogs';
import { LazyBoundary } from '@/ui/navigation/LazyBoundary';
import { lazyScreen } from '@/ui/navigation/lazyScreen';
import { Colors } from '@/ui/theme/palette';
import { type Application, toWageReferralStatement, track } from './application';
import { sendStatement, signStatement } from './income.changes';

/**
 * The sheet's module is fetched when the sheet is first rendered, so showing the advertisement
 * alone doesn't load the form. Rendering it needs the LazyBoundary around it in openSheet.
 */
const IncomeOvertakeSheet = lazyScreen(
  async () => (await import('./IncomeOvertakeSheet')).IncomeOvertakeSheet,
);

/**
 * The timeout key has to follow the spread, as the later entry replaces any timeout text among the
 * shared messages.
 */
const failureMessages = { ...signingFailureMessages, timeout: 'authentication.smart_id.timeout' };

/**
 * Joins customer and route into one string that can be compared later. Customer 1001 on route key
 * "Overview-a" gives "1001 Overview-a"; a change of either makes it differ.
 */
const currentLocation = () =>
  `${getState().profile.currentProfile.customerNumber} ${rootNavigation.getCurrentRoute()?.key}`;

/**
 * Gives the caller one function that starts the whole course: the advertisement's question, then
 * the sheet, then submit, which closes the sheet and runs signAndSend. A cancelled or failed
 * attempt can lead back to openSheet with the same application, so the user doesn't have to fill
 * it in again.
 */
export const useIncomeOvertakeAdvertisement = () => {
  const { confirm } = useDialogs();
  const { showSheet, showToast, hasOpenModal } = useModalProvider();
  const { showErrorMessage } = useErrorMessages();
  const { sign } = useSigning();
  const { t } = useTranslation();

  // Signs first, because the statement to send needs the container id that the signing gives. It
  // is called with the sheet already closed, so an outcome that allows another attempt has to
  // reopen it.
  const signAndSend = async (bank: Bank, application: Application, reopenSheet: () => void) => {
    const start = currentLocation();
    // Not over whatever the user has gone on to meanwhile, nor for another customer.
    const returnToSheet = () => {
      // Both checks are made when the attempt ends, not when it starts, since a signing can take
      // long enough for the user to move on or switch profile.
      if (currentLocation() === start && !hasOpenModal()) reopenSheet();
    };

    const signing = await sign({
      start: (signRequest) =>
        bank.change(signStatement, {
          variables: { wageReferralStatement: toWageReferralStatement(application), signRequest },
          select: (data) => data.signWageReferralStatement,
        }),
      // The other failures are shown below, as closing their message reopens the sheet.
      failureMessage: ({ reason }) => (reason === 'unknownCustomer' ? undefined : null),
    });
    if (signing.status === 'cancelled') {
      track('User cancelled signing redirection of income application ');
      return returnToSheet();
    }
    if (signing.status === 'failed') {
      // The message for this reason was left to sign by the undefined above, so showing one here
      // would repeat it. The sheet stays closed and nothing is tracked.
      if (signing.reason === 'unknownCustomer') return;
      track('Failed to sign redirection of income application ');
      // A message that came with the failure goes before the general text for its reason. The
      // sheet returns only once the message is closed, as an open modal would stop returnToSheet.
      return showErrorMessage(signing.message ?? failureMessages[signing.reason], {
        onClosed: returnToSheet,
      });
    }

    track('Application has been signed successfully');
    // The statement is built again from the same application that was signed, this time with the
    // container id. A 'dropped' error matches no branch below, so it shows nothing and reopens
    // nothing.
    const outcome = await bank.change(sendStatement, {
      variables: { wageReferralStatement: toWageReferralStatement(application, signing.containerId) },
      select: (data) => data.sendWageReferralStatement,
      effectOf: () => 'accepted',
    });
    if (outcome.ok) {
      logCustomEvent('Income_appl_success');
      track('Application has been sent successfully');
      void showToast(t('incomeOvertake.sheet.application.signing.successful'));
    } else if (outcome.error.kind === 'unknown') {
      // The sheet stays closed: signing again could send a second application.
      showErrorMessage('errors.outcomeUnknown');
    } else if (outcome.error.kind !== 'dropped') {
      track('Failed to send redirection of income application ');
      const text = t('incomeOvertake.sheet.application.signing.sendingFailed');
      showErrorMessage(withReason(text, outcome.error.message), { onClosed: returnToSheet });
    }
  };

  // Offline, the action doesn't run, so the sheet stays open.
  const { run: submit } = useAction(
    (bank, application: Application, sheet: { close: () => void; reopen: () => void }) => {
      // The sheet must be closed before signing starts: while it is open, hasOpenModal would keep
      // returnToSheet from reopening it with the entries.
      sheet.close();
      return signAndSend(bank, application, sheet.reopen);
    },
    { name: t('incomeOvertake.sheet.application.title'), showError: false },
  );

  // Without a draft the sheet starts afresh. On a reopening the draft is the application just
  // submitted, and the new sheet's onSign captures its own onClose, so attempts can be repeated
  // without limit.
  const openSheet = (draft?: Application) => {
    void showSheet(
      ({ onClose }) => (
        <LazyBoundary>
          <IncomeOvertakeSheet
            draft={draft}
            onSign={(application) =>
              void submit(application, { close: onClose, reopen: () => openSheet(application) })
            }
          />
        </LazyBoundary>
      ),
      { name: t('incomeOvertake.sheet.application.title') },
    );
  };

  // The right is checked before anything is advertised, so a profile without full access to client
  // data gets the refusal instead of the question. The state is read at the call, which makes the
  // check apply to the profile current at that moment.
  const showIncomeOvertake = async () => {
    const { currentProfile } = getState().profile;
    // A link may lead here for a company, which has no salary.
    if (isCompany(currentProfile) || currentProfile.rights.clientData !== UserPermission.FULL)
      return showErrorMessage('incomeOvertake.noRight');
    const isWanted = await confirm({
      icon: <Artwork icon={BanknoteIcon} color={Colors.secondary.lightGreen} />,
      title: t('incomeOvertake.modal.title'),
      details: <Benefits texts={[t('incomeOvertake.modal.details1'), t('incomeOvertake.modal.details2')]} />,
      buttons: 'stacked',
      confirmTitle: t('incomeOvertake.modal.continue'),
      declineTitle: t('incomeOvertake.modal.cancel'),
    });
    // Either answer is tracked, but only a confirmation goes on to the sheet.
    track(`${isWanted ? 'Fill in application' : 'Cancel'} button clicked`);
    if (isWanted) openSheet();
  };

  return { showIncomeOvertake };
};
