import { finishFlow, rootNavigation } from '@/banking/navigation/rootNavigation';

/** Closes every step. A flow that was opened by a link has no overview under it. */
export const returnToOverview = () => {
  const isOpen = rootNavigation.getRootState()?.routes.some(({ name }) => name === 'LimitsAndRightsOverview');
  if (isOpen) rootNavigation.navigate('LimitsAndRightsOverview', { fromSettingsPane: false });
  else finishFlow({ name: 'LimitsAndRightsOverview', params: { fromSettingsPane: false } });
};
