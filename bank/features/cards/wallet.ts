// Push provisioning. The application fetches single-use data for a card and hands it to the phone's wallet; the
// card gets its token when the wallet redeems that data.
import { authenticate } from '../../identity/caller.ts';
import { roleFor } from '../../server/access.ts';
import { createExpiring } from '../../server/expiring.ts';
import { HttpError, type Routes } from '../../server/http.ts';
import { defineState } from '../../server/state.ts';
import { isoDate, MINUTE, newId, secretText, textOf } from '../../server/values.ts';
import type { World } from '../../server/world.ts';
import { cardOf, isWalletEligible, type Viewer } from './cardAccess.ts';
import type { Card } from './cards.ts';

/**
 * The viewer is kept along with the card, so that the card's fitness for a wallet can be judged
 * again later for the same person in the same role.
 */
type Provisioning = { card: Card; viewer: Viewer };

/**
 * Each world has its own store, and the entries last ten minutes by that world's clock.
 */
const provisioningsOf = defineState(({ now }: World) => createExpiring<Provisioning>(now, 10 * MINUTE));

export const walletRoutes = (world: World): Routes => ({
  'GET /ib/secure/rest/wallet/google/passdata/:card/username/:username/profileCustomerNumber/:customer': (
    call,
  ) => {
    const { person } = authenticate(world, call);
    // The token says who is calling, while the path says which customer they act for. The card is
    // then looked up within that role.
    const viewer = { world, person, role: roleFor(person, call.param('customer'), call.param('username')) };
    const card = cardOf(viewer, call.param('card'));
    if (!card.isSigned || !isWalletEligible(card, viewer))
      throw new HttpError(409, 'The card cannot be added to a wallet');

    // The key under which the provisioning is kept. The wallet hands it back to the token route,
    // which finds card and viewer by it.
    const opaquePaymentCard = secretText();
    provisioningsOf(world).set(opaquePaymentCard, { card, viewer });
    // The address is that of the customer the role acts for, which may be a company, whereas the
    // telephone number below is the caller's own.
    const { place, location, countryCode, postalCode } = viewer.role.customer.address;
    return {
      network: 'MASTERCARD',
      opaquePaymentCard,
      cardHolderName: card.holderName,
      lastDigits: card.number.slice(-4),
      userAddress: {
        name: card.holderName,
        addressOne: place,
        administrativeArea: location,
        locality: location,
        countryCode,
        postalCode,
        phoneNumber: person.phoneNumber,
      },
    };
  },

  // Stands in for the card network's token service, which the wallet calls.
  'POST /token-service/tokens': (call) => {
    const request = call.body();
    // Unknown data, expired data and a card that no longer qualifies all get the same 404.
    const provisioning = provisioningsOf(world).take(textOf(request, 'opaquePaymentCard'));
    // The card may have been closed while the wallet asked.
    if (!provisioning || !isWalletEligible(provisioning.card, provisioning.viewer))
      throw new HttpError(404, 'Unknown or expired provisioning data');
    const { card } = provisioning;
    const walletId = textOf(request, 'walletId');
    const token = newId();
    // A wallet has at most one token for a card: adding the card again under 'watch' drops the old
    // 'watch' token first. Tokens without a `walletId` are kept. The list is replaced by a new one
    // and not changed in place.
    card.tokens = [
      ...card.tokens.filter((other) => other.walletId !== walletId),
      {
        token,
        walletId,
        walletName: 'GOOGLE',
        tokenStatus: 'ACTIVE',
        activationDate: isoDate(world.now()),
        addingMethod: 'PUSH',
        deviceType: 'PHONE',
        deviceName: textOf(request, 'deviceName'),
      },
    ];
    return { token };
  },
});
