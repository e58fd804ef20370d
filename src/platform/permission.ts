/** A runtime permission; "undetermined" until the user has been asked. */
export type Permission = {
  status: 'granted' | 'denied' | 'undetermined';
  granted: boolean;
  canAskAgain: boolean;
};
