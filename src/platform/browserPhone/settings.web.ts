// The browser phone's own settings, and the pages on which its user changes them.
import type { Permission } from '@/platform/permission';
import { ask, create, openSheet } from './surface';

const STORED_SETTINGS = 'phone:settings';

const initialSettings = {
  notifications: 'granted' as Permission['status'],
  contacts: 'undetermined' as Permission['status'],
  screenLock: true,
  fingerprintSensor: true,
  /** Identifies the enrolled set: new after every change, empty when none is enrolled. */
  fingerprints: 'first',
};

export type PhoneSettings = typeof initialSettings;

/**
 * Stored values are laid over the initial ones. With only {"contacts":"denied"} in storage,
 * notifications still reads 'granted'. Each call parses the storage afresh, so a change is visible
 * to the next reader at once.
 */
export const readSettings = (): PhoneSettings => ({
  ...initialSettings,
  ...JSON.parse(localStorage.getItem(STORED_SETTINGS) ?? '{}'),
});

/**
 * Merges into everything read, so the settings that aren't mentioned keep their values.
 */
export const changeSettings = (changes: Partial<PhoneSettings>) =>
  localStorage.setItem(STORED_SETTINGS, JSON.stringify({ ...readSettings(), ...changes }));

type PermissionName = 'notifications' | 'contacts';

export const getPermission = (name: PermissionName): Permission => {
  const status = readSettings()[name];
  // Only an undecided permission can be asked for. After a refusal, the permissions page is the
  // way to grant it.
  return { status, granted: status === 'granted', canAskAgain: status === 'undetermined' };
};

export const requestPermission = async (name: PermissionName): Promise<Permission> => {
  // A decided permission skips the question and is returned as it stands.
  if (getPermission(name).canAskAgain) {
    const message = { notifications: 'send you notifications', contacts: 'read your contacts' }[name];
    const question = { title: 'Permission', message: `Allow this application to ${message}?` };
    const isAllowed = await ask({ ...question, confirm: 'Allow', cancel: 'Don’t allow' });
    // Dismissing the sheet also gives false here, so it is stored as a refusal and the question
    // doesn't come back.
    changeSettings({ [name]: isAllowed ? 'granted' : 'denied' });
  }
  return getPermission(name);
};

type Switch = { label: string; isOn: boolean; change: (isOn: boolean) => Partial<PhoneSettings> };

const openSettingsPage = (title: string, switches: Switch[]) => {
  const rows = switches.map(({ label, isOn, change }) => {
    const input = create('input', { type: 'checkbox', checked: isOn });
    // Each switch is stored as soon as it changes; the button below merely closes the sheet.
    input.addEventListener('change', () => changeSettings(change(input.checked)));
    return create('label', {}, label, input);
  });
  // The handler refers to `sheet`, declared on the next line, which works because it runs on a
  // click, after the assignment.
  const close = create('button', { className: 'phone-chief', onclick: () => sheet.close() }, 'Done');
  const sheet = openSheet(title, ...rows, create('div', { className: 'phone-buttons' }, close));
};

/**
 * There is no way back to 'undetermined': a switch turned on and off again leaves 'denied'.
 */
const statusOf = (isOn: boolean) => (isOn ? 'granted' : 'denied');

export const openPermissionsPage = () => {
  const { notifications, contacts } = readSettings();
  openSettingsPage('Application permissions', [
    {
      label: 'Notifications',
      isOn: notifications === 'granted',
      change: (isOn) => ({ notifications: statusOf(isOn) }),
    },
    { label: 'Contacts', isOn: contacts === 'granted', change: (isOn) => ({ contacts: statusOf(isOn) }) },
  ]);
};

export const openSecurityPage = () => {
  const { screenLock, fingerprints } = readSettings();
  openSettingsPage('Security', [
    { label: 'Screen lock', isOn: screenLock, change: (isOn) => ({ screenLock: isOn }) },
    {
      label: 'Fingerprint',
      isOn: fingerprints !== '',
      // Turning the switch off and on yields another identifier, so a copy kept from before no
      // longer matches.
      change: (isOn) => ({ fingerprints: isOn ? crypto.randomUUID() : '' }),
    },
  ]);
};
