// Asks the user for one short text.

import PencilIcon from 'lucide/dist/esm/icons/pencil.mjs';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { FormInput, type FormInputHandle } from '@/ui/form/FormInput';
import type { IconSource } from '@/ui/icons/Icon';
import { noteDeparture, usePlace } from '@/ui/navigation/place';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { closeWhenDone } from './closeWhenDone';
import { Dialog } from './Dialog';

/** Lets the dialog start sliding in first. */
const FOCUS_DELAY = 50;

interface FormProps {
  value: string;
  maxLength: number;
  placeholder: string;
  /** Applied to the text on every change. */
  filter?: (text: string) => string;
  /** Returns what `useAction` does: after a failure the dialog stays. */
  onConfirm: (text: string) => unknown;
  /** The text is being saved. */
  loading?: boolean;
  onClose: (isDone?: boolean) => void;
}

const PromptForm = ({
  value,
  maxLength,
  placeholder,
  filter,
  onConfirm,
  loading = false,
  onClose,
}: FormProps) => {
  // The value itself may reload while the dialog is open.
  const [initial] = useState(value);
  const [text, setText] = useState(value);
  const isChanged = text !== initial;
  const field = useRef<FormInputHandle>(null);
  const { textIconSecondary } = useTheme().colorThemeTokens;
  const { t } = useTranslation();

  useEffect(() => {
    const timer = setTimeout(() => field.current?.focus(), FOCUS_DELAY);
    return () => clearTimeout(timer);
  }, []);

  const confirm = () => {
    if (isChanged && !loading) void closeWhenDone(onConfirm(text), () => onClose(true));
  };

  return (
    <>
      <FormInput
        ref={field}
        label={placeholder}
        value={text}
        tidy={filter}
        onChange={setText}
        onSubmit={confirm}
        maxLength={maxLength}
        activeLabelColor={textIconSecondary}
        animateOnBlur={false}
        onDarkBackground={false}
      />
      <PrimaryButton
        title={t('prompt.confirm')}
        handleClick={confirm}
        disabled={!isChanged}
        loading={loading}
        style={styles.button}
      />
    </>
  );
};

interface Props extends FormProps {
  visible: boolean;
  title: string;
  icon?: IconSource;
}

export const Prompt = ({ visible, title, icon = PencilIcon, ...form }: Props) => {
  const place = usePlace();
  const onClosedByUser = () => {
    // Whoever closes it while the text is being saved is told the outcome by name.
    noteDeparture(place);
    form.onClose();
  };
  return (
    <Dialog visible={visible} onClose={onClosedByUser} title={title} icon={icon}>
      <PromptForm {...form} />
    </Dialog>
  );
};

const styles = StyleSheet.create({ button: { marginTop: Sizing.spacer.largeBase } });
