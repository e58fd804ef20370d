// The settings sheet's places, their titles, and where each one's back arrow leads.
import type { AccountReference } from '@/banking/accounts/accountSelection';
import { SettingsSteps } from '@/banking/settings/settingsSteps';
import type { MoneyDirection } from './notifications/pushRules';

export interface SettingsSheetOptions {
  firstStep?: number;
  /** For the step `ACCOUNT_SETTINGS`. */
  account?: AccountReference;
}

export type Place = { step: SettingsSteps; account?: AccountReference; direction?: MoneyDirection };

const { SETTINGS, SUB_SETTINGS, ACCOUNTS, ACCOUNT_SETTINGS, NOTIFICATIONS_SETTINGS, EDIT_AMOUNT } =
  SettingsSteps;

const headers = {
  [SETTINGS]: { title: undefined, back: undefined },
  [SettingsSteps.LOG_IN_SETTINGS]: { title: 'settings.longSession.title', back: SUB_SETTINGS },
  [SettingsSteps.LANGUAGE_SETTINGS]: { title: 'settings.language.title', back: SUB_SETTINGS },
  [NOTIFICATIONS_SETTINGS]: { title: 'settings.notifications.title', back: SETTINGS },
  [EDIT_AMOUNT]: { title: undefined, back: NOTIFICATIONS_SETTINGS },
  [SUB_SETTINGS]: { title: 'settings.subSettings', back: SETTINGS },
  [ACCOUNTS]: { title: 'settings.accounts', back: SUB_SETTINGS },
  [ACCOUNT_SETTINGS]: { title: 'settings.accountSettings', back: ACCOUNTS },
  [SettingsSteps.PARTNERS]: { title: undefined, back: SETTINGS },
  [SettingsSteps.THEME]: { title: 'settings.theme.title', back: SUB_SETTINGS },
} as const;

/** Without `back`, the header closes the sheet. */
export const headerOf = ({ step, direction }: Place) =>
  step === EDIT_AMOUNT && direction
    ? { ...headers[step], title: `settings.notifications.editAmount.header.${direction}.title` as const }
    : headers[step];

/** A step that needs a record, asked for without it, opens at the step that provides the record. */
export const firstPlace = ({ firstStep, account }: SettingsSheetOptions): Place => {
  const step = Object.values(SettingsSteps).find((known) => known === firstStep) ?? SETTINGS;
  if (step === EDIT_AMOUNT) return { step: NOTIFICATIONS_SETTINGS };
  if (step === ACCOUNT_SETTINGS && !account) return { step: ACCOUNTS };
  return { step, account };
};
