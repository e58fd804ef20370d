import { mutateBank } from '@/core/graphql/request';
import { getState } from '@/core/store/store';
import { ActivateCardV2Document } from './activation.generated';

/** `immutableHash` is the one that the card's modification returned. `activated: false` is a failure. */
export const activateCard = ({ cardNumber, immutableHash }: { cardNumber: string; immutableHash: string }) =>
  mutateBank(ActivateCardV2Document, {
    variables: {
      cardNumber,
      immutableHash,
      activationPin: '',
      paymentAppInstanceId: getState().misc.googleWalletId ?? '',
      isGoogle: true,
    },
    select: (data) => data.activateCardV2,
    failureOf: ({ activated }) => !activated,
  });
