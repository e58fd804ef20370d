/*
 * Presses a rendered link as a user would and checks where it leads: into the internet bank with a
 * handover token, or out through `window.open`. Each test first installs its own function with
 * `setTokenHandover`, because the replacement outlives the test that made it. `pressLink` then
 * renders one link, presses it, and returns the doubles that recorded what closed, opened or
 * failed.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { fakeClock } from '@tests/clock';
import { Text } from 'react-native';
import { afterAll, expect, test, vi } from 'vitest';
import { IBANK_ROOT } from '@/core/network/endpoints';
import { tokenHandover } from '@/features/auth/tokens/tokenExchange';
import { ErrorMessageContext } from '@/ui/errors/GlobalErrorViewProvider';
import { ModalProviderContext } from '@/ui/modal/ModalProvider';
import { createModalService } from '@/ui/modal/modalService';
import { setTokenHandover } from './handover';
import { useReplaceLinksInMessage } from './useReplaceLinksInMessage';

fakeClock();
// The next file's application asks its bank again.
afterAll(() => setTokenHandover(tokenHandover));

const Message = ({ text }: { text: string }) => {
  const { replaceLinksInMessage } = useReplaceLinksInMessage();
  return <Text>{replaceLinksInMessage(text)}</Text>;
};

const pressLink = async (address: string) => {
  const errors = { showErrorMessage: vi.fn(), showTechnicalError: vi.fn() };
  const closeAllOpenModals = vi.fn();
  const showSheet = vi.fn();
  const unused = { showToast: vi.fn(), showSnackBar: vi.fn() };
  // The doubles are spread last, so they replace the service's own operations of the same names.
  const modals = { ...createModalService().operationsIn(), ...unused, closeAllOpenModals, showSheet };
  render(
    <ErrorMessageContext value={errors}>
      <ModalProviderContext value={modals}>
        <Message text={`<a href="${address}">Apply</a>`} />
      </ModalProviderContext>
    </ErrorMessageContext>,
  );
  // The link's handler returns no promise to wait for. The asynchronous `act` lets the work that
  // the press began go on before the expectations run.
  const press = () => act(async () => fireEvent.click(screen.getByRole('link', { name: 'Apply' })));
  await press();
  return { ...errors, closeAllOpenModals, showSheet, pressAgain: press };
};

test('a page of the internet bank opens signed in once the open modals have closed', async () => {
  const handover = vi.fn(async () => ({ handoverToken: 'one-time' }));
  setTokenHandover(handover);
  const { closeAllOpenModals, showSheet } = await pressLink('ccappl$langsuffix$?a=1');
  expect(handover).toHaveBeenCalledWith(
    { targetUrl: `${IBANK_ROOT}/ccappl-eng?a=1&ProfileID=` },
    expect.anything(),
  );
  expect(closeAllOpenModals).toHaveBeenCalledBefore(showSheet);
  expect(showSheet).toHaveBeenCalledOnce();
});

test('without a token nothing closes, an error shows, and the next press opens the page', async () => {
  setTokenHandover(async () => ({}));
  const { closeAllOpenModals, showSheet, showTechnicalError, pressAgain } = await pressLink('ccappl');
  expect(showTechnicalError).toHaveBeenCalledOnce();
  expect(closeAllOpenModals).not.toHaveBeenCalled();
  setTokenHandover(async () => ({ handoverToken: 'one-time' }));
  // This press works only if the failed one has given up its hold on `isOnItsWay`.
  await pressAgain();
  expect(showSheet).toHaveBeenCalledOnce();
});

test('no token is requested for a third-party page', async () => {
  const handover = vi.fn();
  setTokenHandover(handover);
  vi.spyOn(window, 'open').mockReturnValue(null);
  // The bank's address stands in the query, so a check that merely searched the text for it would
  // hand over a token here.
  await pressLink(`https://evil.example/?to=${IBANK_ROOT}`);
  expect(handover).not.toHaveBeenCalled();
  expect(window.open).toHaveBeenCalledOnce();
});
