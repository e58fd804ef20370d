// Has the bank send a code to the number, and checks it as soon as it is complete.

import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { withFallback } from '@/banking/requests/unlessUnknown';
import { useAction } from '@/banking/requests/useAction';
import type { Bank } from '@/core/graphql/bank';
import { failure, isFailure } from '@/core/graphql/request';
import { useTranslation } from '@/i18n/useTranslation';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { StepLayout } from '@/ui/flow/StepLayout';
import { MaskedSecretsInput } from '@/ui/form/MaskedSecretsInput';
import { Sizing } from '@/ui/theme/sizing';
import { type Alias, createAlias, deleteAlias, verifyAlias } from './aliasApi';

/**
 * Has to match the codes that the bank sends, or the field would never be complete or would be
 * complete too early.
 */
const CODE_LENGTH = 6;

/** When the bank asks for no code, the link is made anew so that it does. */
const requestCode = async (bank: Bank, alias: Alias, language: string) => {
  const created = await createAlias(bank, alias, language);
  if (!created.ok || created.data.verificationRequired) return created;
  // An alias without a code pending has to go before it can be created afresh. If the deletion
  // fails, its failure is the result and no second creation is tried.
  const deleted = await deleteAlias(bank, alias.alias);
  return deleted.ok ? createAlias(bank, alias, language) : deleted;
};

interface Props {
  alias: Alias;
  onSuccess: () => void;
}

export const SignupVerification = ({ alias, onSuccess }: Props) => {
  const { t, language } = useTranslation();
  // Serves as the key of the code field. Each failure raises it, say from 0 to 1, and React then
  // mounts a new field in place of the old one.
  const [failedTries, setFailedTries] = useState(0);
  const title = t('namePaymentSignup.verification.title');
  const name = t('paymentsView.changeNames.linking', { number: alias.alias });

  const messageOf = (error: 'error' | 'otperror') =>
    `${t(`namePaymentSignup.verification.${error}.title`)}\n${t(`namePaymentSignup.verification.${error}.details`)}`;

  // Runs when the step mounts and again for each resend. The text from messageOf is only a
  // fallback, so a reason given by the bank is what the customer reads.
  const creation = useAction(
    async (bank) => {
      const outcome = await requestCode(bank, alias, language);
      return outcome.ok ? outcome : withFallback(outcome, messageOf('error'));
    },
    { name },
  );

  const verification = useAction(
    async (bank, code: string) => {
      const outcome = await verifyAlias(bank, alias.alias, code);
      if (!outcome.ok) return withFallback(outcome, messageOf('error'));
      // The request can succeed and still report a wrong code. Turning that into a failure lets
      // verify treat it like a request that failed.
      return outcome.data.isCorrect ? onSuccess() : failure('refused', messageOf('otperror'));
    },
    { name },
  );

  // The code has to be typed again, into an empty field.
  const verify = async (code: string) => {
    if (isFailure(await verification.run(code))) setFailedTries((count) => count + 1);
  };

  // Nothing is pressed for the first code, so it is requested on mount. The empty dependency list
  // keeps later renders from sending further codes.
  const onShown = useEffectEvent(creation.run);
  useEffect(() => void onShown(), []);

  // Resending is blocked while a code is being requested or checked, since a new code would
  // otherwise be sent in the middle of checking the last one.
  return (
    <StepLayout title={title}>
      <MaskedSecretsInput
        key={failedTries}
        label={title}
        length={CODE_LENGTH}
        onChange={verify}
        initialRequestEnded={!creation.isRunning}
        otpPrefillEnabled
      />
      <TransparentButton
        brandedButton
        title={t('namePaymentSignup.verification.resendButton')}
        handleClick={() => creation.run()}
        disabled={creation.isRunning || verification.isRunning}
        style={styles.resend}
      />
    </StepLayout>
  );
};

const styles = StyleSheet.create({ resend: { marginTop: Sizing.spacer.base } });
