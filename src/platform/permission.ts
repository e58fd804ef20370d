/** What the user has allowed the application; "undetermined" until they have been asked. */
export type Permission = {
  status: 'granted' | 'denied' | 'undetermined';
  granted: boolean;
  canAskAgain: boolean;
};
