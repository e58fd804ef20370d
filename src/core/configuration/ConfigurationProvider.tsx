/*
 * Publishes the configuration record, which lives outside React, through a context together with
 * its setters. A replaced record renders the consumers anew, and while the provider is mounted the
 * bank's files are followed too.
 */
import { createContext, type PropsWithChildren, use, useEffect, useSyncExternalStore } from 'react';
import { noop } from '@/core/values';
import {
  configurationOperations,
  getConfiguration,
  loadConfiguration,
  subscribeToConfiguration,
} from './configurationRecord';
import { followRemoteConfiguration } from './remoteConfiguration';

/**
 * Without a provider, `initialize` loads the record and restores no language.
 */
const operations = { ...configurationOperations, initialize: loadConfiguration };

/** The configuration (`state`) and its setters. */
export const ConfigurationContext = createContext({ ...operations, state: getConfiguration() });

export const useConfiguration = () => use(ConfigurationContext);

type Props = PropsWithChildren<{
  /** Runs before the configuration is loaded. */
  restoreLanguage: () => Promise<void>;
}>;

export const ConfigurationProvider = ({ restoreLanguage, children }: Props) => {
  const state = useSyncExternalStore(subscribeToConfiguration, getConfiguration, getConfiguration);
  // The returned unsubscribe function serves as the effect's cleanup.
  useEffect(followRemoteConfiguration, []);

  const initialize = async () => {
    // A language that cannot be restored must not keep the configuration from loading.
    await restoreLanguage().catch(noop);
    return loadConfiguration();
  };

  return <ConfigurationContext value={{ ...operations, initialize, state }}>{children}</ConfigurationContext>;
};
