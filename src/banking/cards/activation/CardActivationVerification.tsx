// The step in which the user proves that they hold the plastic card, by the code on its back.

import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { findStateChange } from '@/banking/cards/findStateChange';
import { finishFlow } from '@/banking/navigation/rootNavigation';
import { useLeaveFinished } from '@/banking/navigation/useLeaveFinished';
import { CardStatus } from '@/core/enumerations';
import { Events, emit } from '@/core/events';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { CreditCard, DebitCard } from '@/core/store/cardRecords';
import type { PlainTextKey } from '@/i18n/keys';
import { useTranslation } from '@/i18n/useTranslation';
import { restoreFocus } from '@/platform/focus';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { useIsRefreshing } from '@/ui/errors/useIsRefreshing';
import { StepLayout } from '@/ui/flow/StepLayout';
import { MaskedSecretsInput } from '@/ui/form/MaskedSecretsInput';
import { useDialogs } from '@/ui/modal/useDialogs';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { VerifyCardCvvDocument } from './activation.generated';
import { CardBack } from './CardBack';
import { useConditionsDialog } from './ConditionsModalContent';

interface Props {
  /**
   * Only these fields are needed, so either kind of card fits.
   */
  card: Pick<DebitCard | CreditCard, 'cardNumber' | 'cardState' | 'cardClass' | 'isCompanyCard'>;
  activationLoading?: boolean;
  /** Skips the debit card terms. */
  doNotShowConditions?: boolean;
  /** Called only after the bank has accepted the code. */
  onConfirm: () => void;
  buttonTitleKey?: PlainTextKey;
}

const CVC_LENGTH = 3;

/**
 * The code is checked without a button press: typing it sets `code`, which starts the query, and
 * `onData` handles the reply. An accepted code enables the button, which leads to the terms or
 * straight to `onConfirm`. A rejected code is cleared, and the user types again.
 */
export const CardActivationVerification = ({
  card,
  activationLoading = false,
  doNotShowConditions = false,
  onConfirm,
  buttonTitleKey = 'cardsView.activate.activateButton',
}: Props) => {
  const { t, translateMessage } = useTranslation();
  const { showErrorMessage } = useErrorMessages();
  const { showResult } = useDialogs();
  const showConditions = useConditionsDialog();
  const leaveFinished = useLeaveFinished();
  const isRefreshing = useIsRefreshing();
  // Empty means that there is nothing to check; the query is skipped then.
  const [code, setCode] = useState('');
  // Serves as the key of the input and, when above zero, tells it that an earlier attempt has
  // ended.
  const [clearedCodes, setClearedCodes] = useState(0);

  /** Shows a new, empty field, which takes the focus. */
  const clear = () => {
    // The input isn't given a value, so emptying `code` alone would leave its digits in place. The
    // new key below mounts a fresh one.
    setCode('');
    setClearedCodes((count) => count + 1);
  };

  const showTooManyTries = () =>
    showResult({
      status: 'failure',
      title: t('cardsView.activation.verification.tooManyTriesTitle'),
      markup: t('cardsView.activation.verification.tooManyTriesDetails'),
    });

  // The code is one of the variables, so setting another one asks the bank again.
  const verification = useBankQuery(VerifyCardCvvDocument, {
    once: true,
    variables: { cardNumber: card.cardNumber, cardCvv: code },
    skip: code === '',
    select: (data) => data.verifyCardCvv,
    allowPartial: false,
    // There are three outcomes. An accepted code stays in the field and the focus is restored.
    // After too many tries the field is cleared and a dialog explains why. Any other refusal
    // clears the field and shows an error message.
    onData: ({ success, tooManyTries }) => {
      Keyboard.dismiss();
      // Takes away an error left from an earlier attempt, as neither of these two outcomes shows
      // an error message of its own.
      if (success || tooManyTries) emit(Events.DISMISS_ERROR);
      if (success) return restoreFocus();
      clear();
      if (tooManyTries) void showTooManyTries();
      else showErrorMessage('cardsView.activation.verification.invalidActivationPin');
    },
  });

  // An effect event sees the latest card without being a dependency of the effect. If the card
  // were a dependency, each reload of its record would explain the same error again.
  const explain = useEffectEvent(async () => {
    // Compared with its state when the activation began: the record may have been reloaded since.
    const change = await findStateChange({ ...card, cardState: CardStatus.CARD_WAITING_ACTIVATION });
    // If the card is no longer in the state that the activation started from, there is nothing
    // left to activate, so the flow ends on the cards tab.
    if (change) leaveFinished(() => finishFlow({ name: 'cardsTab' }));
    showErrorMessage(change);
  });
  useEffect(() => {
    if (verification.error) void explain();
  }, [verification.error]);

  // Undefined until the bank has replied, so the comparison with true keeps the button disabled
  // both before the reply and after a refusal.
  const isValid = verification.data?.success === true;
  // An accepted code is kept after a later signing error; one that couldn't be checked has to be typed again.
  const asksAgain = isRefreshing && !isValid && !verification.loading;
  // This sets state during rendering, which is allowed only because it stops by itself: `clear`
  // empties `code`, and the next render fails the condition. Without the check of `code`, it would
  // render in an endless loop.
  if (asksAgain && code !== '') clear();

  const buttonTitle = translateMessage(buttonTitleKey);
  // The button is disabled until the code is accepted, so this never runs with an unchecked code.
  const submit = () => {
    // Without the terms, the activation starts at once and no event is registered. Otherwise
    // `onConfirm` is handed to the terms dialog, which has to call it.
    if (doNotShowConditions) return onConfirm();
    registerMatomoEvent('Card activation', 'Verification code next button click', buttonTitle);
    showConditions(onConfirm);
  };

  return (
    <StepLayout
      contentStyle={styles.content}
      footer={
        <PrimaryButton
          title={buttonTitle}
          handleClick={submit}
          disabled={!isValid}
          loading={verification.loading || activationLoading}
        />
      }
    >
      <CardBack cardClass={card.cardClass} isCompanyCard={card.isCompanyCard} />
      <View style={styles.texts}>
        <Text role="heading" aria-level={2} variant="P22Bold" align="center">
          {t('cardsView.activation.verification.title')}
        </Text>
        <Text tone="secondary" align="center">
          {t('cardsView.activation.verification.details')}
        </Text>
      </View>
      <MaskedSecretsInput
        key={clearedCodes}
        label={t('cardsView.activation.verification.title')}
        length={CVC_LENGTH}
        onChange={setCode}
        onClear={() => setCode('')}
        initialRequestEnded={clearedCodes > 0 && !asksAgain}
      />
    </StepLayout>
  );
};

const styles = StyleSheet.create({
  content: { gap: Sizing.spacer.largeBase, paddingTop: Sizing.spacer.largeBase },
  texts: { gap: Sizing.spacer.small },
});
