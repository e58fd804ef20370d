import { useEffect, useRef, useState } from 'react';
import { useBankAction } from '@/banking/requests/useBankAction';
import { queryBank } from '@/core/graphql/request';
import { trackOrder } from '@/features/lending/analytics';
import { useTranslation } from '@/i18n/useTranslation';
import { CampaignCode } from '@/ui/form/CampaignCode';
import { IsCreditCardCampaignCodeValidDocument } from './application.generated';
import type { StepProps } from './applicationState';

export const CampaignCodeField = ({ state, update }: Pick<StepProps, 'state' | 'update'>) => {
  const [refusedCode, setRefusedCode] = useState<string>();
  const request = useRef<AbortController>(undefined);
  const { t } = useTranslation();
  const code = state.campaignCode.trim();

  // The result for a code that has been edited since is dropped.
  useEffect(() => () => request.current?.abort(), [code]);

  const check = useBankAction(async () => {
    trackOrder('Implement promotional code button clicked');
    request.current = new AbortController();
    const outcome = await queryBank(IsCreditCardCampaignCodeValidDocument, {
      variables: { campaignCode: code },
      select: (data) => Boolean(data.isCreditCardCampaignCodeValid),
      signal: request.current.signal,
    });
    if (!outcome.ok) return outcome;
    if (outcome.data) update({ hasActiveCampaign: true, campaignCodeOpen: false });
    setRefusedCode(outcome.data ? undefined : code);
    return outcome;
  });

  return (
    <CampaignCode
      campaignCode={state.campaignCode}
      hasActiveCampaign={state.hasActiveCampaign}
      campaignCodeOpen={state.campaignCodeOpen}
      error={code === refusedCode ? t('deposits.createDeposit.campaignError') : undefined}
      loading={check.isRunning}
      setCampaignCode={(campaignCode) => update({ campaignCode })}
      setCampaignCodeOpen={(campaignCodeOpen) => update({ campaignCodeOpen })}
      checkCampaignCode={check.run}
      onRemoveCode={() => update({ campaignCode: '', campaignCodeOpen: true, hasActiveCampaign: false })}
    />
  );
};
