// The panes of the settings sheet and the way back from each of them.

export const SettingsSteps = {
  SETTINGS: 0,
  LOG_IN_SETTINGS: 1,
  LANGUAGE_SETTINGS: 2,
  NOTIFICATIONS_SETTINGS: 3,
  EDIT_AMOUNT: 4,
  SUB_SETTINGS: 5,
  ACCOUNTS: 6,
  ACCOUNT_SETTINGS: 7,
  PARTNERS: 8,
  THEME: 9,
} as const;
export type SettingsSteps = (typeof SettingsSteps)[keyof typeof SettingsSteps];

type WayBack = {
  title?:
    | 'settings.accounts'
    | 'settings.accountSettings'
    | 'settings.language.title'
    | 'settings.longSession.title'
    | 'settings.notifications.title'
    | 'settings.subSettings'
    | 'settings.theme.title';
  step: SettingsSteps;
};

const waysBack: { [Step in SettingsSteps]?: WayBack } = {
  [SettingsSteps.LOG_IN_SETTINGS]: {
    title: 'settings.longSession.title',
    step: SettingsSteps.SUB_SETTINGS,
  },
  [SettingsSteps.LANGUAGE_SETTINGS]: { title: 'settings.language.title', step: SettingsSteps.SUB_SETTINGS },
  [SettingsSteps.NOTIFICATIONS_SETTINGS]: {
    title: 'settings.notifications.title',
    step: SettingsSteps.SETTINGS,
  },
  [SettingsSteps.EDIT_AMOUNT]: { step: SettingsSteps.NOTIFICATIONS_SETTINGS },
  [SettingsSteps.SUB_SETTINGS]: { title: 'settings.subSettings', step: SettingsSteps.SETTINGS },
  [SettingsSteps.ACCOUNTS]: { title: 'settings.accounts', step: SettingsSteps.SUB_SETTINGS },
  [SettingsSteps.ACCOUNT_SETTINGS]: { title: 'settings.accountSettings', step: SettingsSteps.ACCOUNTS },
  [SettingsSteps.PARTNERS]: { step: SettingsSteps.SETTINGS },
  [SettingsSteps.THEME]: { title: 'settings.theme.title', step: SettingsSteps.SUB_SETTINGS },
};

/** A pane's title and the pane to which its arrow leads. The first pane has neither: its cross closes the sheet. */
export const getWayBack = (step: SettingsSteps) => waysBack[step];
