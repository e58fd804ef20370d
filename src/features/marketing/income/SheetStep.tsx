import type { ReactNode } from 'react';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { SheetHeader } from '@/ui/flow/SheetHeader';
import { StepLayout } from '@/ui/flow/StepLayout';

interface Props {
  title: string;
  action?: { title: string; disabled: boolean; handleClick: () => void };
  onBack?: () => void;
  hasEntries: boolean;
  onCancel: () => void;
  children: ReactNode;
}

/** The header and the bottom bar that the sheet's views share. */
export const SheetStep = ({ title, action, onBack, hasEntries, onCancel, children }: Props) => {
  const { t } = useTranslation();
  const footer = (
    <>
      {action ? <PrimaryButton {...action} /> : null}
      <TransparentButton title={t('incomeOvertake.sheet.application.cancel')} handleClick={onCancel} />
    </>
  );
  return (
    <>
      <SheetHeader title={title} onBack={onBack} hasEntries={hasEntries} />
      <StepLayout footer={footer}>{children}</StepLayout>
    </>
  );
};
