/*
 * Shows one message with its subject, sender, time and body. Who wrote it settles three things at
 * once: the name shown as the sender, whether the reply button appears, and whether links in the
 * body can be pressed. Replying itself is left to the parent through `onSendResponse`.
 */
import { StyleSheet } from 'react-native';
import { formatDateWithTime } from '@/core/dates';
import { useProfileSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { StepLayout } from '@/ui/flow/StepLayout';
import { Paper } from '@/ui/layout/Paper';
import { Text } from '@/ui/text/Text';
import { TextContent } from '@/ui/text/TextContent';
import { Sizing } from '@/ui/theme/sizing';
import { type BankMessage, getMessageBodyByLanguage, getTitleByLanguage, isReceived } from './messageRules';

interface Props {
  message: BankMessage;
  onSendResponse: () => void;
}

export const MessageDetailsPane = ({ message, onSendResponse }: Props) => {
  const { customerName } = useProfileSelector();
  const { t, language } = useTranslation();
  const isFromBank = isReceived(message);
  // A sent message carries the name of the customer, not of the person who typed it, so a
  // representative's message also appears under the customer's name.
  const sender = isFromBank ? t('ruvoBankShort') : customerName;
  // The body and the subject choose their language separately. If the Russian subject is filled in
  // but the Russian text is empty, a Russian reader sees a Russian subject above the Estonian
  // text.
  const body = getMessageBodyByLanguage(message, language);

  return (
    <StepLayout
      footer={
        isFromBank ? (
          <PrimaryButton
            title={t('communicationWithBank.messageDetails.sendResponse')}
            handleClick={onSendResponse}
          />
        ) : null
      }
    >
      <Paper style={styles.card}>
        <Text role="heading" aria-level={2} variant="P22Bold">
          {getTitleByLanguage(message, language)}
        </Text>
        <Text variant="L13" tone="secondary" style={styles.sender}>
          {`${t('communicationWithBank.messageDetails.sender')} ${sender} ${formatDateWithTime(message.messageTime)}`}
        </Text>
        {/* Anybody who acts for the customer can write, so only the bank's links can be pressed. */}
        {isFromBank ? <TextContent text={body} /> : <Text variant="L14">{body}</Text>}
      </Paper>
    </StepLayout>
  );
};

const styles = StyleSheet.create({
  card: { padding: Sizing.spacer.largeBase },
  sender: { marginTop: Sizing.spacer.macro, marginBottom: Sizing.spacer.base },
});
