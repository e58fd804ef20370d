/*
 * Checks that an address search stays usable when one field of the bank's answer is lacking.
 */
import { openApp, press, see } from '@tests/app';
import { expect, test, vi } from 'vitest';
import { AddressSearchResult } from './AddressSearchResult';

test('an address is found although the bank can’t read its code in the register', async () => {
  const onSelected = vi.fn();
  await openApp({
    content: <AddressSearchResult query="Rüütli 7" onSelected={onSelected} />,
    // Only `oid` can't be read; the rest of the answer arrives.
    prepare: ({ bank }) => bank.lack('findAddressWithPostalCode', 'oid'),
  });
  // The notice and the results have to appear together, as the address is pressed next.
  await see('Some information could not be loaded.');
  await press(/^Rüütli 7/);
  expect(onSelected).toHaveBeenCalledWith(
    expect.objectContaining({ place: 'Rüütli 7', postalCode: '51007' }),
  );
});
