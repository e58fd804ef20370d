// Asks the user for one short text.

import PencilIcon from 'lucide-react-native/icons/pencil';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { FormInput, type FormInputHandle } from '@/ui/form/FormInput';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { Dialog } from './Dialog';

/** Lets the card start sliding in first. */
const FOCUS_DELAY = 50;

interface Props {
  title: string;
  value: string;
  maxLength: number;
  placeholder?: string;
  showIcon?: boolean;
  /** Applied to the text on every change. */
  filter?: (text: string) => string;
  /** Both are called after the exit animation. */
  onConfirm: (text: string) => void;
  onCancel: () => void;
}

export const Prompt = ({
  title,
  value,
  maxLength,
  placeholder = '',
  showIcon = true,
  filter,
  onConfirm,
  onCancel,
}: Props) => {
  const [text, setText] = useState(value);
  const [isOpen, setOpen] = useState(true);
  const [isConfirmed, setConfirmed] = useState(false);
  const field = useRef<FormInputHandle>(null);
  const { textIconSecondary } = useTheme().colorThemeTokens;
  const { t } = useTranslation();

  useEffect(() => {
    const timer = setTimeout(() => field.current?.focus(), FOCUS_DELAY);
    return () => clearTimeout(timer);
  }, []);

  const close = () => setOpen(false);
  const confirm = () => {
    setConfirmed(true);
    close();
  };

  return (
    <Dialog
      visible={isOpen}
      onClose={close}
      onHidden={() => (isConfirmed ? onConfirm(text) : onCancel())}
      title={title}
      icon={showIcon ? PencilIcon : undefined}
      footer={<PrimaryButton title={t('prompt.confirm')} handleClick={confirm} style={styles.button} />}
    >
      <FormInput
        ref={field}
        label={placeholder}
        value={text}
        onChange={(typed) => setText(filter ? filter(typed) : typed)}
        onSubmit={confirm}
        maxLength={maxLength}
        activeLabelColor={textIconSecondary}
        animateOnBlur={false}
        onDarkBackground={false}
      />
    </Dialog>
  );
};

const styles = StyleSheet.create({ button: { marginTop: Sizing.spacer.largeBase } });
