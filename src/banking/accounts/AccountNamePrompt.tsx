/*
 * Asks for an account's name in a prompt whose texts and length limit are fixed here.
 */
import type { ComponentProps } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { Prompt } from '@/ui/modal/Prompt';

const LONGEST_NAME = 25;

/**
 * These props are spread last, so adding title or maxLength to the list would let a caller
 * override the fixed ones.
 */
type Props = Pick<ComponentProps<typeof Prompt>, 'visible' | 'value' | 'loading' | 'onConfirm' | 'onClose'>;

export const AccountNamePrompt = (props: Props) => {
  const { t } = useTranslation();
  return (
    <Prompt
      title={t('accountDetailsView.changeAccountName.title')}
      placeholder={t('accountDetailsView.changeAccountName.accountNamePlaceholder')}
      maxLength={LONGEST_NAME}
      {...props}
    />
  );
};
