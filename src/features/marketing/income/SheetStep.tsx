/*
 * Frames a view of the sheet with a header, its content and an optional bottom button. The caller
 * owns the state and the handlers; nothing is kept here.
 */
import type { ReactNode } from 'react';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SheetHeader } from '@/ui/flow/SheetHeader';
import { StepLayout } from '@/ui/flow/StepLayout';

interface Props {
  title: string;
  /**
   * Spread into `PrimaryButton`, so the fields must be named as its props are. Without an action
   * there is no footer.
   */
  action?: { title: string; disabled: boolean; leadsOn?: boolean; handleClick: () => void };
  onBack?: () => void;
  hasEntries: boolean;
  children: ReactNode;
}

/** The header and the bottom bar that the sheet's views share. */
export const SheetStep = ({ title, action, onBack, hasEntries, children }: Props) => (
  <>
    <SheetHeader title={title} onBack={onBack} hasEntries={hasEntries} />
    <StepLayout footer={action && <PrimaryButton {...action} />}>{children}</StepLayout>
  </>
);
