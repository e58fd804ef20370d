// Draws the application's screens for somebody who has signed in at a demonstration bank.
import { setTimeout as reallyWait } from 'node:timers/promises';
import { act, render } from '@testing-library/react';
import type { ReactNode } from 'react';
import { vi } from 'vitest';
import { ConfigurationProvider } from '@/core/configuration/ConfigurationProvider';
import { AuthenticatedApolloProvider } from '@/core/graphql/AuthenticatedApolloProvider';
import { dispatch } from '@/core/store/store';
import { keepTokens } from '@/features/auth/session/keepTokens';
import { GlobalErrorViewProvider } from '@/ui/errors/GlobalErrorViewProvider';
import { ModalProvider } from '@/ui/modal/ModalProvider';
import type { connectBank } from './connectBank';

/**
 * The tokens are kept and the store is told of the sign-in before the first render, so the screens
 * never draw for somebody signed out.
 */
export const openSignedIn = async (
  bank: ReturnType<typeof connectBank>,
  personalCode: string,
  screens: ReactNode,
) => {
  const tokens = bank.signIn(personalCode);
  await keepTokens(tokens, () => false);
  dispatch({ type: 'REFRESH_TOKENS', payload: tokens });
  dispatch({ type: 'AUTH_SUCCESS' });
  render(
    <ConfigurationProvider restoreLanguage={async () => {}}>
      <GlobalErrorViewProvider>
        <AuthenticatedApolloProvider id="phone">
          <ModalProvider>{screens}</ModalProvider>
        </AuthenticatedApolloProvider>
      </GlobalErrorViewProvider>
    </ConfigurationProvider>,
  );
};

/** Lets the controlled clock run until something is there. What a screen does with its timers shows in between. */
export const eventually = async <Found,>(find: () => Found, limitInSeconds = 60): Promise<Found> => {
  // With `Date` faked too, each failed round moves it by 100 ms: the default of 60 seconds allows
  // about 600 tries. Only a throw means "not yet"; a null or false result is returned at once.
  const end = Date.now() + limitInSeconds * 1000;
  while (Date.now() < end) {
    try {
      return find();
    } catch {
      await act(async () => {
        await vi.advanceTimersByTimeAsync(100);
        // Real time has to pass as well, for work that the controlled clock does not drive.
        await reallyWait(2);
      });
    }
  }
  // A last try outside the `try`, so that the caller gets the error of `find` itself.
  return find();
};
