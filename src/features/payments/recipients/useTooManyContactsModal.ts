/*
 * Checks the contact flags in the store once on mount and, if a notice is due, closes the open
 * modals and shows a failure result with the limit. The flag set here keeps later mounts silent.
 */
import { useEffect, useEffectEvent } from 'react';
import { setNotifiedTooManyContacts } from '@/core/store/misc';
import { dispatch, getState } from '@/core/store/store';
import { useTranslation } from '@/i18n/useTranslation';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useDialogs } from '@/ui/modal/useDialogs';
import { CONTACTS_LIMIT } from './contactNumbers';

/** Tells the user, once per sign-in, that only part of their contacts can be searched. */
export const useTooManyContactsModal = () => {
  const { closeAllOpenModals } = useModalProvider();
  const { showResult } = useDialogs();
  const { t } = useTranslation();

  const checkIfTooManyContacts = useEffectEvent(() => {
    const { shouldNotifyTooManyContacts, notifiedWhenTooManyContacts } = getState().misc;
    if (!shouldNotifyTooManyContacts || notifiedWhenTooManyContacts) return;
    // Set before the dialog opens, so that another screen mounting meanwhile returns at the check
    // above and doesn't show a second one.
    dispatch(setNotifiedTooManyContacts());
    closeAllOpenModals();
    void showResult({
      status: 'failure',
      title: t('namePayment.tooManyContactsTitle'),
      markup: t('namePayment.tooManyContactsDetails', { count: CONTACTS_LIMIT }),
    });
  });
  useEffect(() => checkIfTooManyContacts(), []);
};
