import { useState } from 'react';
import { useAction } from '@/banking/requests/useAction';
import { useAbortOnChange } from '@/core/graphql/useAbortOnChange';
import { trackOrder } from '@/features/lending/analytics';
import { useTranslation } from '@/i18n/useTranslation';
import { CampaignCode } from '@/ui/form/CampaignCode';
import { IsCreditCardCampaignCodeValidDocument } from './application.generated';
import type { StepProps } from './applicationState';

export const CampaignCodeField = ({ state, update }: Pick<StepProps, 'state' | 'update'>) => {
  const [refusedCode, setRefusedCode] = useState<string>();
  const { t } = useTranslation();
  const code = state.campaignCode.trim();
  const getSignal = useAbortOnChange(code);

  const check = useAction(async (bank) => {
    trackOrder('Implement promotional code button clicked');
    const outcome = await bank.query(IsCreditCardCampaignCodeValidDocument, {
      variables: { campaignCode: code },
      select: (data) => Boolean(data.isCreditCardCampaignCodeValid),
      signal: getSignal(),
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
