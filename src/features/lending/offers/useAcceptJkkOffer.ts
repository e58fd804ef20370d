import { isActiveOffer } from '@/banking/offers/offerRecords';
import { useBankAction } from '@/banking/requests/useBankAction';
import { mutateBank, type Outcome } from '@/core/graphql/request';
import { useTranslation } from '@/i18n/useTranslation';
import { AcceptJkkOfferDocument } from './offerActions.generated';
import { reloadCase } from './reloadCase';
import { reloadOffer } from './useReturnToCards';

/** Accepts the pre-approved offer, which the bank then turns into an offer to sign. */
export const useAcceptJkkOffer = () => {
  const { t } = useTranslation();
  return useBankAction(
    async (variables: { externalId: string }): Promise<Outcome<boolean>> => {
      const outcome = await mutateBank(AcceptJkkOfferDocument, {
        variables,
        select: (data) => data.acceptJkkOffer,
      });
      if (outcome.ok || outcome.error.kind === 'dropped') return outcome;
      return isActiveOffer(await reloadCase()) ? { ok: true, data: true } : outcome;
    },
    { name: t('creditCardOffer.changeNames.acceptance'), reload: async () => reloadOffer() },
  );
};
