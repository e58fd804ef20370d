import { useEffect, useState } from 'react';
import { useConfiguration } from '@/core/configuration/useConfiguration';
import { openPermissionsSettingsView } from '@/core/device/permissions';
import { Events, emit } from '@/core/events';
import { createListeners } from '@/core/listeners';
import { log } from '@/core/values';
import * as appState from '@/platform/appState';
import { getContactsPermission, requestContactsPermission } from '@/platform/contacts';
import type { Permission } from '@/platform/permission';

const { subscribe, notify } = createListeners();

/** Resolves with whether it was granted. Opens the phone's settings when the system won't ask again. */
export const askForContactPermission = async () => {
  const permission = await requestContactsPermission().catch(log);
  if (!permission) return false;
  notify();
  if (permission.granted) emit(Events.CONTACTS_PERMISSION_GRANTED);
  else if (!permission.canAskAgain) openPermissionsSettingsView();
  return permission.granted;
};

/** Undefined until it has been read. Follows a change in the phone's settings too. */
export const useContactsPermission = () => {
  const [status, setStatus] = useState<Permission['status']>();

  useEffect(() => {
    const read = () => void getContactsPermission().then((permission) => setStatus(permission.status), log);
    read();
    const unsubscribe = subscribe(read);
    const subscription = appState.addListener(read);
    return () => {
      unsubscribe();
      subscription.remove();
    };
  }, []);

  return status;
};

/** The offer shows while the permission has never been requested and the offer never dismissed. */
export const useCanShowPermissionsDialog = () => {
  const contactsPermissionOfferingDisabled = useConfiguration('contactsPermissionOfferingDisabled');
  return useContactsPermission() === 'undetermined' && !contactsPermissionOfferingDisabled;
};
