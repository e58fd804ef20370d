import { isActiveOffer } from '@/banking/offers/offerRecords';
import { useAction } from '@/banking/requests/useAction';
import type { Outcome } from '@/core/graphql/request';
import { getState } from '@/core/store/store';
import { useTranslation } from '@/i18n/useTranslation';
import { acceptOffer } from './offerActions.changes';
import { reloadCase } from './reloadCase';

/** Accepts the pre-approved offer, which the bank then turns into an offer to sign. */
export const useAcceptJkkOffer = () => {
  const { t } = useTranslation();
  return useAction(
    async (bank, variables: { externalId: string }): Promise<Outcome<boolean>> => {
      const { applicationId } = getState().ccOffer.ccOffer;
      const outcome = await bank.change(acceptOffer, {
        variables,
        select: (data) => data.acceptJkkOffer,
      });
      if (outcome.ok || outcome.error.kind === 'dropped') return outcome;
      const after = await reloadCase(bank);
      return isActiveOffer(after) && after.applicationId !== applicationId
        ? { ok: true, data: true }
        : outcome;
    },
    { name: t('creditCardOffer.changeNames.acceptance') },
  );
};
