import { cleanup } from '@testing-library/react';
import type { Window } from 'happy-dom';
import React from 'react';
import { afterAll, afterEach, beforeAll, beforeEach, vi } from 'vitest';
import { setTranslator } from '@/core/translator';
import { i18n } from '@/i18n/i18n';
import * as locale from '@/platform/locale';
import { reuseKeyPairs } from './cryptography';

declare const happyDOM: Window['happyDOM'];

// React would keep where each element was created, for its warnings. That takes a tenth of all the time, and a warning
// has the names of its components anyway.
const internals = '__CLIENT_INTERNALS_DO_NOT_USE_OR_WARN_USERS_THEY_CANNOT_UPGRADE';
Object.defineProperty(Object(React)[internals], 'recentlyCreatedOwnerStacks', {
  get: () => Number.POSITIVE_INFINITY,
  set: () => {},
  configurable: true,
});

// The simulated browser has no layout, no fonts and no canvas.
if (typeof document !== 'undefined') {
  Object.defineProperties(document.documentElement, {
    clientWidth: { value: innerWidth, configurable: true },
    clientHeight: { value: innerHeight, configurable: true },
  });
  // It would give each attribute the eleven maps of a node: a tenth of all the memory that the tests use.
  const { Attr, PropertySymbol } = await import('happy-dom');
  Object.defineProperty(Attr, PropertySymbol.customElementUpgradeTarget, {
    get: () => Object.create(Attr.prototype),
    configurable: true,
  });
  Object.assign(Attr.prototype, {
    [PropertySymbol.ownerDocument]: document,
    [PropertySymbol.window]: Reflect.get(document, PropertySymbol.window),
  });
  Object.defineProperties(screen, { width: { value: innerWidth }, height: { value: innerHeight } });
  // A frame loads an empty page: its own requests would go past the test's bank, to the network.
  happyDOM.settings.enableIframePageLoading = true;
  happyDOM.settings.fetch.interceptor = { beforeAsyncRequest: async ({ window }) => new window.Response('') };
}
vi.mock('@/platform/fonts', () => ({ loadFonts: async () => undefined }));
// Imported, so that all files which share the application get the same function.
vi.mock('@/platform/browserPhone/pdfPages.web', () => import('./drawnPdf'));

// Tests find things by the text that a person reads, in English.
beforeAll(async () => {
  // The bank's tests have no page.
  if (typeof document === 'undefined') vi.spyOn(locale, 'setPageLanguage').mockReturnValue(undefined);
  await i18n.changeLanguage('en');
  setTranslator(i18n);
});
beforeEach(reuseKeyPairs);
afterEach(cleanup);
// The next file of the worker has the same modules and the same browser.
afterAll(() => {
  // Also a date that was set without false timers.
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  vi.unstubAllEnvs();
});
