/*
 * Collects the loaders that features declare and mounts them together as soon as a profile is
 * loaded.
 */
import { useDeferredValue } from 'react';
import { features } from '@/app/features';
import { useCustomerNumberSelector, useProfileLoadedSelector } from '@/core/store/selectors';
import { LazyBoundary } from '@/ui/navigation/LazyBoundary';

/**
 * The id is the position in the flattened list, fixed once the module has loaded, so it can serve
 * as a key.
 */
const loaders = features.flatMap(({ loaders = [] }) => loaders).map((Loader, id) => ({ Loader, id }));

/** Runs the features' background loaders for the selected customer, once home has rendered. */
export const FeatureLoaders = () => {
  const isProfileLoaded = useDeferredValue(useProfileLoadedSelector());
  const customerNumber = useCustomerNumberSelector();
  if (!isProfileLoaded) return null;
  // The customer number is part of the key, so switching customers remounts the loaders instead of
  // carrying their state over.
  return loaders.map(({ Loader, id }) => (
    <LazyBoundary key={`${customerNumber} ${id}`}>
      <Loader />
    </LazyBoundary>
  ));
};
