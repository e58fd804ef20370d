/*
 * Checks a campaign code with the bank and connects the code field to the application's state. The
 * hook holds the request and the last refused code, while the code and its acceptance live in the
 * shared `state`. The field doesn't call the hook itself: it receives the result as `check`, so
 * its owner can use the same `isPending` and `run`.
 */
import { useState } from 'react';
import { useAction } from '@/banking/requests/useAction';
import { useAbortOnChange } from '@/core/graphql/useAbortOnChange';
import { trackOrder } from '@/features/lending/analytics';
import { useTranslation } from '@/i18n/useTranslation';
import { CampaignCode } from '@/ui/form/CampaignCode';
import { guardAgainstDoubleTap } from '@/ui/navigation/doubleTap';
import { IsCreditCardCampaignCodeValidDocument } from './application.generated';
import type { StepProps } from './applicationState';

type Props = Pick<StepProps, 'state' | 'update'>;

export const useCampaignCodeCheck = ({ state, update }: Props) => {
  // The refused code is kept rather than a flag, so editing clears the error by itself. After
  // 'ABC' is refused, 'ABCD' shows no error, and typing 'ABC' again brings it back without a new
  // request.
  const [refusedCode, setRefusedCode] = useState<string>();
  const code = state.campaignCode.trim();
  const isRefused = code === refusedCode;
  const getSignal = useAbortOnChange(code);

  const { run, isRunning } = useAction(async (bank) => {
    const outcome = await bank.query(IsCreditCardCampaignCodeValidDocument, {
      variables: { campaignCode: code },
      select: (data) => Boolean(data.isCreditCardCampaignCodeValid),
      signal: getSignal(),
    });
    // A failed request says nothing about the code, so it is neither accepted nor marked as
    // refused.
    if (!outcome.ok) return outcome;
    // An accepted code closes the field, a refused one keeps it open for correction.
    update({ hasActiveCampaign: outcome.data, campaignCodeOpen: !outcome.data });
    setRefusedCode(outcome.data ? undefined : code);
    // A second press on "Next" would go on before the refusal has been read.
    if (!outcome.data) guardAgainstDoubleTap();
    return outcome;
  });

  // Pending means typed but not yet answered: a code of spaces only is trimmed away and doesn't
  // count, nor does one already refused.
  return { run, isRunning, isRefused, isPending: code !== '' && !state.hasActiveCampaign && !isRefused };
};

interface FieldProps extends Props {
  check: ReturnType<typeof useCampaignCodeCheck>;
}

export const CampaignCodeField = ({ state, update, check }: FieldProps) => {
  const { t } = useTranslation();

  const applyCode = () => {
    trackOrder('Implement promotional code button clicked');
    void check.run();
  };

  return (
    <CampaignCode
      campaignCode={state.campaignCode}
      hasActiveCampaign={state.hasActiveCampaign}
      campaignCodeOpen={state.campaignCodeOpen}
      error={check.isRefused ? t('deposits.createDeposit.campaignError') : undefined}
      loading={check.isRunning}
      setCampaignCode={(campaignCode) => update({ campaignCode })}
      setCampaignCodeOpen={(campaignCodeOpen) => update({ campaignCodeOpen })}
      checkCampaignCode={applyCode}
      onRemoveCode={() => update({ campaignCode: '', campaignCodeOpen: true, hasActiveCampaign: false })}
    />
  );
};
