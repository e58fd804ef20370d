/*
 * Subscribes a component to the configuration record, either to the whole of it or to one field.
 */
import { useSyncExternalStore } from 'react';
import type { Configuration } from './configuration';
import { getConfiguration, subscribeToConfiguration } from './configurationRecord';

/** With a field's name, only its changes render the caller anew. */
export function useConfiguration(): Configuration;
export function useConfiguration<Field extends keyof Configuration>(field: Field): Configuration[Field];
export function useConfiguration(field?: keyof Configuration) {
  // A change copies the record but keeps the values of untouched fields, so React finds the same
  // value and skips the render.
  const read = () => (field ? getConfiguration()[field] : getConfiguration());
  return useSyncExternalStore(subscribeToConfiguration, read, read);
}
