/*
 * Reads the contact flags from the store once on mount and, if a notice is due, closes the open
 * modals and then shows a regular modal with the limit. The flag set here keeps later mounts
 * silent.
 */
import { useEffect, useEffectEvent } from 'react';
import { setNotifiedTooManyContacts } from '@/core/store/misc';
import { dispatch, getState } from '@/core/store/store';
import { useTranslation } from '@/i18n/useTranslation';
import { afterModalCloses } from '@/ui/modal/afterModalCloses';
import { ModalHeaderType } from '@/ui/modal/ModalHeader';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { TextContent } from '@/ui/text/TextContent';
import { CONTACTS_LIMIT } from './contactNumbers';

/** Tells the user, once per sign-in, that only part of their contacts can be searched. */
export const useTooManyContactsModal = () => {
  const { closeAllOpenModals, showRegularModal } = useModalProvider();
  const { t } = useTranslation();

  const checkIfTooManyContacts = useEffectEvent(() => {
    const { shouldNotifyTooManyContacts, notifiedWhenTooManyContacts } = getState().misc;
    if (!shouldNotifyTooManyContacts || notifiedWhenTooManyContacts) return;
    // Marked before the modal is shown, since showing it is put off and another mount could pass
    // the check in between.
    dispatch(setNotifiedTooManyContacts());
    closeAllOpenModals();
    // The notice waits for the closing modals, so that it isn't closed along with them.
    afterModalCloses(() =>
      showRegularModal(
        () => <TextContent text={t('namePayment.tooManyContactsDetails', { count: CONTACTS_LIMIT })} />,
        { title: t('namePayment.tooManyContactsTitle'), type: ModalHeaderType.FAILURE },
      ),
    );
  });
  useEffect(() => checkIfTooManyContacts(), []);
};
