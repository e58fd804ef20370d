import type { Configuration } from '@/core/configuration/configuration';
import { findKnownUserRoute } from './knownUserRoute';

type Facts = Pick<Configuration, 'tourHasShown' | 'lastPerson' | 'disabledAuthMethod'>;

/**
 * The screen that needs little of the application, and shows while the rest loads. None for a user who may get in
 * without pressing anything.
 */
export const findFirstScreen = (facts: Facts, hasLongSession: boolean) => {
  if (!facts.tourHasShown) return 'intro';
  const route = findKnownUserRoute({ ...facts, biometrics: { hasSensor: true, isEnrolled: true } });
  return route === 'AuthenticationKnownUserView' && !hasLongSession ? 'welcomeBack' : undefined;
};
