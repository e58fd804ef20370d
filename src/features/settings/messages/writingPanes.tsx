// The two forms of the messages sheet: a message or reply, and feedback.
import { useState } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { sendMail } from '@/core/links/links';
import { APP_EMAIL } from '@/core/network/endpoints';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { useBackStep } from '@/ui/flow/backSteps';
import { StepLayout } from '@/ui/flow/StepLayout';
import { Paper } from '@/ui/layout/Paper';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { forInput, Typography } from '@/ui/theme/typography';
import { canSend, type Draft, LONGEST_SUBJECT } from './messageRules';

/** Not `FormInput`, which trims its text and submits on Enter: a message keeps its line breaks. */
const MessageField = ({ label, ...input }: Omit<TextInputProps, 'style'> & { label: string }) => {
  const [isFocused, setFocused] = useState(false);
  const { textIconPrimary, textFormPlaceholder, borderFormFocus } = useTheme().colorThemeTokens;
  return (
    <Paper style={[styles.card, { borderColor: isFocused ? borderFormFocus : 'transparent' }]}>
      <Text aria-hidden variant="P12" tone={isFocused ? 'interactive' : 'secondary'} style={styles.label}>
        {label}
      </Text>
      <TextInput
        aria-label={label}
        placeholderTextColor={textFormPlaceholder}
        maxFontSizeMultiplier={1}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        style={[styles.field, input.multiline && styles.multiline, { color: textIconPrimary }]}
        {...input}
      />
    </Paper>
  );
};

interface Props {
  draft: Draft;
  isEdited: boolean;
  isSending: boolean;
  onChange: (draft: Draft) => void;
  onSend: () => void;
}

export const NewMessagePane = ({ draft, isEdited, isSending, onChange, onSend }: Props) => {
  const { t } = useTranslation();
  const isComplete = canSend(draft);
  useBackStep({ hasEntries: isEdited });
  return (
    <StepLayout
      footer={
        <PrimaryButton
          title={t('communicationWithBank.send')}
          disabled={!isComplete}
          loading={isSending}
          handleClick={onSend}
        />
      }
    >
      <MessageField
        label={t('communicationWithBank.newMessage.subject')}
        value={draft.subject}
        onChangeText={(subject) => onChange({ ...draft, subject })}
        onSubmitEditing={isComplete ? onSend : undefined}
        maxLength={LONGEST_SUBJECT}
        editable={!isSending}
      />
      <MessageField
        label={t('communicationWithBank.newMessage.details')}
        value={draft.body}
        onChangeText={(body) => onChange({ ...draft, body })}
        editable={!isSending}
        multiline
      />
    </StepLayout>
  );
};

export const FeedbackPane = ({ draft, isEdited, isSending, onChange, onSend }: Props) => {
  const { t } = useTranslation();
  useBackStep({ hasEntries: isEdited });
  return (
    <StepLayout
      footer={
        <PrimaryButton
          title={t('communicationWithBank.send')}
          disabled={draft.body === ''}
          loading={isSending}
          handleClick={onSend}
        />
      }
    >
      <MessageField
        label={t('communicationWithBank.feedbackButton')}
        placeholder={t('communicationWithBank.feedback.details')}
        value={draft.body}
        onChangeText={(body) => onChange({ ...draft, body })}
        editable={!isSending}
        multiline
        autoFocus
      />
      <Paper style={styles.note}>
        <Text variant="L14" tone="secondary" align="center">
          {t('communicationWithBank.feedback.notification')}
          <Text role="link" tone="interactive" onPress={() => sendMail(APP_EMAIL)}>
            {APP_EMAIL}
          </Text>
        </Text>
      </Paper>
    </StepLayout>
  );
};

const styles = StyleSheet.create({
  card: { borderWidth: 1 },
  label: { position: 'absolute', top: 10, left: 14, pointerEvents: 'none' },
  field: {
    ...forInput(Typography.paragraphText.P16),
    height: 44,
    marginTop: 20,
    paddingHorizontal: 14,
    outlineWidth: 0,
    outlineStyle: 'solid',
  },
  multiline: { height: 200, marginTop: 32, paddingTop: 0, paddingBottom: 10, textAlignVertical: 'top' },
  note: { padding: Sizing.spacer.base },
});
