// The two forms of the messages sheet: a message or reply, and feedback.
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { sendMail } from '@/core/links/links';
import { APP_EMAIL } from '@/core/network/endpoints';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { useBackStep } from '@/ui/flow/backSteps';
import { StepLayout } from '@/ui/flow/StepLayout';
import { BareInput, type BareInputProps } from '@/ui/form/BareInput';
import { WithFieldError } from '@/ui/form/FieldError';
import { useMissing } from '@/ui/form/useMissing';
import { Paper } from '@/ui/layout/Paper';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { forInput, Typography } from '@/ui/theme/typography';
import { type Draft, LONGEST_SUBJECT } from './messageRules';

/**
 * `style` is left out because `MessageField` sets it. The remaining input props are spread last,
 * so a caller's own `onFocus` or `onBlur` would replace the handlers that drive the focus look.
 */
interface FieldProps extends Omit<BareInputProps, 'style'> {
  label: string;
  error?: string | false;
}

/** Not `FormInput`, which trims its text and submits on Enter: a message keeps its line breaks. */
const MessageField = ({ label, error, ...input }: FieldProps) => {
  // The input's own focus and blur handlers set this. It changes the border and the tone of the
  // label, and has no part in the text, which stays with the parent.
  const [isFocused, setFocused] = useState(false);
  const { textIconPrimary, textFormPlaceholder, borderFormFocus, errorContent } = useTheme().colorThemeTokens;
  // The unfocused border is transparent instead of absent, so its width of 1 stays reserved and
  // the text doesn't shift on focus. An error colour takes precedence over both of these.
  const borderColor = isFocused ? borderFormFocus : 'transparent';
  return (
    <View>
      <WithFieldError error={error}>
        <Paper style={[styles.card, { borderColor: error ? errorContent : borderColor }]}>
          <Text aria-hidden variant="P12" tone={isFocused ? 'interactive' : 'secondary'} style={styles.label}>
            {label}
          </Text>
          <BareInput
            aria-label={label}
            placeholderTextColor={textFormPlaceholder}
            maxFontSizeMultiplier={1}
            onFocus={() => setFocused(true)}
            onBlur={() => setFocused(false)}
            style={[styles.field, input.multiline && styles.multiline, { color: textIconPrimary }]}
            {...input}
          />
        </Paper>
      </WithFieldError>
    </View>
  );
};

/**
 * Both panes hand this same object to `useBackStep`, so unsaved text is asked about in the same
 * words in either form.
 */
const question = { title: 'unsavedMessageChangesConfirmation' } as const;

/**
 * The parent owns the text: the panes show `draft` and report a whole new draft for each edit.
 * Nothing typed is kept in a pane.
 */
interface Props {
  draft: Draft;
  isEdited: boolean;
  isSending: boolean;
  onChange: (draft: Draft) => void;
  onSend: () => void;
}

/**
 * The button and the subject's submit key both go through `missing.guard(onSend)`, so neither
 * skips the check for missing fields. The details field has no submit handler, since Enter there
 * starts a new line. Both fields are locked while `isSending`, which keeps the visible text equal
 * to what is being sent.
 */
export const NewMessagePane = ({ draft, isEdited, isSending, onChange, onSend }: Props) => {
  const { t } = useTranslation();
  // Text of spaces alone counts as missing: a subject of three spaces trims to nothing. The
  // trimming is for this check only, and the draft keeps its text as typed.
  const missing = useMissing({ subject: !draft.subject.trim(), body: !draft.body.trim() });
  // The parent decides what counts as edited, because the pane doesn't know which text the draft
  // started with.
  useBackStep({ hasEntries: isEdited, question });
  return (
    <StepLayout
      footer={
        <PrimaryButton
          title={t('communicationWithBank.send')}
          incomplete={missing.isIncomplete}
          loading={isSending}
          handleClick={missing.guard(onSend)}
        />
      }
    >
      <MessageField
        {...missing.at('subject')}
        label={t('communicationWithBank.newMessage.subject')}
        value={draft.subject}
        onChangeText={(subject) => onChange({ ...draft, subject })}
        onSubmitEditing={missing.guard(onSend)}
        maxLength={LONGEST_SUBJECT}
        editable={!isSending}
      />
      <MessageField
        {...missing.at('body')}
        label={t('communicationWithBank.newMessage.details')}
        value={draft.body}
        onChangeText={(body) => onChange({ ...draft, body })}
        editable={!isSending}
        multiline
      />
    </StepLayout>
  );
};

/**
 * Takes the same props as the message form but shows no subject. The spread in `onChange` carries
 * the draft's subject along unchanged, so the parent can use one `Draft` type for both forms.
 */
export const FeedbackPane = ({ draft, isEdited, isSending, onChange, onSend }: Props) => {
  const { t } = useTranslation();
  const missing = useMissing({ body: draft.body === '' });
  useBackStep({ hasEntries: isEdited, question });
  return (
    <StepLayout
      footer={
        <PrimaryButton
          title={t('communicationWithBank.send')}
          incomplete={missing.isIncomplete}
          loading={isSending}
          handleClick={missing.guard(onSend)}
        />
      }
    >
      <MessageField
        {...missing.at('body')}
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

/**
 * The label lies over the top of the card, and the input's top margin makes room for it. With
 * `pointerEvents` off, a press on the label reaches what lies beneath it. `multiline` comes after
 * `field` in the style array, so its height of 200 replaces 44 and its margin of 32 replaces 20.
 */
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
