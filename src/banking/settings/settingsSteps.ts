/** The panes of the settings sheet, by their position in its flow. */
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
