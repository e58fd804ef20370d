import { openApp, see, wait } from '@tests/app';
import type { ComponentType } from 'react';
import { expect, test } from 'vitest';
import { isScriptOverdue } from '@/core/scripts';
import { Text } from '@/ui/text/Text';
import { LazyBoundary } from './LazyBoundary';
import { lazyPart, lazyScreen } from './lazyScreen';

test.each([
  { what: 'screen', lazy: lazyScreen, isReported: true },
  { what: 'background part', lazy: lazyPart, isReported: false },
])('a slow $what is reported: $isReported', async ({ lazy, isReported }) => {
  const { promise, resolve } = Promise.withResolvers<ComponentType>();
  const Slow = lazy(() => promise);
  await openApp({
    content: (
      <LazyBoundary>
        <Slow />
      </LazyBoundary>
    ),
  });
  await wait(5000);
  expect(isScriptOverdue()).toBe(isReported);
  resolve(() => <Text>Loaded</Text>);
  await see('Loaded');
  expect(isScriptOverdue()).toBe(false);
});
