// A deposit's name, and the dialog that changes it.
import TagIcon from 'lucide/dist/esm/icons/tag.mjs';
import type { ComponentProps } from 'react';
import { removeSpecialCharacters } from '@/core/validation/validation';
import { useTranslation } from '@/i18n/useTranslation';
import { SmallSideButton } from '@/ui/buttons/SmallSideButton';
import { ValueRow } from '@/ui/lists/ValueRow';
import { Prompt } from '@/ui/modal/Prompt';
import { useCanChangeDeposits } from './useCanChangeDeposits';

/**
 * Passed to the prompt as the length limit of its input.
 */
export const LONGEST_DEPOSIT_NAME = 25;

interface OptionProps {
  title: string;
  name: string;
  disabled?: boolean;
  onPress: () => void;
}

/**
 * Only shows the name and asks for the change through `onPress`; the dialog is a separate
 * component that the caller has to open. Users who may not change deposits see the row without its
 * button.
 */
export const NameChangeOption = ({ title, name, disabled, onPress }: OptionProps) => {
  const canChange = useCanChangeDeposits();
  const { t } = useTranslation();
  // An empty name turns "change" into "add". The label joins this word with the row's title,
  // because the word alone doesn't tell what it changes.
  const action = t(name ? 'digitalSaver.settings.change' : 'digitalSaver.settings.add');
  return (
    <ValueRow
      icon={TagIcon}
      label={title}
      value={name || '_'}
      right={
        canChange ? (
          <SmallSideButton
            title={action}
            label={`${action}: ${title}`}
            disabled={disabled}
            onPress={onPress}
          />
        ) : null
      }
    />
  );
};

/**
 * The caller owns the dialog's state: whether it is visible or loading, and what happens on
 * confirming or closing.
 */
type DialogProps = Pick<ComponentProps<typeof Prompt>, 'visible' | 'loading' | 'onConfirm' | 'onClose'> & {
  depositName: string;
};

/**
 * `onConfirm` is taken out of the spread props to be wrapped: the caller gets the name without
 * outer spaces, so " Holiday " arrives as "Holiday".
 */
export const DepositNamePrompt = ({ depositName, onConfirm, ...dialog }: DialogProps) => {
  const { t } = useTranslation();
  return (
    <Prompt
      {...dialog}
      title={t(
        depositName
          ? 'digitalSaver.settings.changeNameModalTitle'
          : 'digitalSaver.settings.addNameModalTitle',
      )}
      placeholder={t('digitalSaver.register.addNamePlaceholder')}
      value={depositName}
      maxLength={LONGEST_DEPOSIT_NAME}
      filter={removeSpecialCharacters}
      onConfirm={(name) => onConfirm(name.trim())}
    />
  );
};
