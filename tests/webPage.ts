import { until } from './app';

/** The frame of the open web page, once it has loaded. */
export const loadedPage = () =>
  until(() => {
    const frame = document.querySelector('iframe');
    if (frame?.style.display !== 'block') throw new Error('No page has loaded');
    return frame;
  });
