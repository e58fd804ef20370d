/*
 * Checks where an address ends up: `window.open` stands for the system, and a listener on the
 * platform's links records what opens inside the application.
 */
import { afterEach, expect, test, vi } from 'vitest';
import * as platformLinks from '@/platform/links';
import { call, openExternalLink, prefix, sendMail } from './links';

afterEach(() => {
  vi.restoreAllMocks();
});

test('web and phone links open externally, everything else opens in the application', () => {
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  const insideAddresses: string[] = [];
  const subscription = platformLinks.addListener((address) => insideAddresses.push(address));

  openExternalLink('https://shop.example/a');
  openExternalLink('tel:+3726801000');
  // No external scheme matches, so this gets the application's prefix and is opened as a path
  // instead of running as a script.
  openExternalLink('javascript:alert(1)');
  openExternalLink('Cards');
  // Already complete, so the prefix isn't added twice.
  openExternalLink(`${prefix}More`);
  subscription.remove();

  expect(open.mock.calls.map(([address]) => address)).toEqual(['https://shop.example/a', 'tel:+3726801000']);
  expect(insideAddresses).toEqual([`${prefix}javascript:alert(1)`, `${prefix}Cards`, `${prefix}More`]);
});

test('phone and e-mail links are passed to the system', () => {
  const open = vi.spyOn(window, 'open').mockReturnValue(null);
  // The pattern `\s` also matches the no-break space, so the dialled number has no gaps.
  call('+372 680\u00a01000');
  sendMail('info@post.example');
  expect(open.mock.calls.map(([address]) => address)).toEqual([
    'tel://+3726801000',
    'mailto:info@post.example',
  ]);
});
