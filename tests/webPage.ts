/*
 * Waits for the iframe to be displayed, then hands the application messages as if that page had
 * posted them.
 */
import { act } from '@testing-library/react';
import { until } from './app';

/** The frame of the open web page, once it has loaded. */
export const loadedPage = () =>
  until(() => {
    const frame = document.querySelector('iframe');
    if (frame?.style.display !== 'block') throw new Error('No page has loaded');
    return frame;
  });

export const postFromPage = async (message: object, origin = location.origin) => {
  // The frame's own window is the source, so a listener can compare it.
  const { contentWindow: source } = await loadedPage();
  const data = JSON.stringify(message);
  act(() => void window.dispatchEvent(new MessageEvent('message', { data, source, origin })));
};
