/*
 * Gives TransparentButton a fixed look, with a plus icon and a small bold title, and hands the
 * press on as handleClick. A disabled state or an automation id left out is passed as undefined,
 * which leaves it to TransparentButton.
 */
import PlusIcon from 'lucide/dist/esm/icons/plus.mjs';
import { Icon } from '@/ui/icons/Icon';
import { Typography } from '@/ui/theme/typography';
import { TransparentButton } from './TransparentButton';

interface Props {
  title: string;
  onPress: () => void;
  disabled?: boolean;
  automationId?: string;
}

/** The add button beside a list's title. */
export const AddButton = ({ title, onPress, disabled, automationId }: Props) => (
  <TransparentButton
    brandedButton
    title={title}
    titleStyle={Typography.paragraphText.P14Bold}
    icon={<Icon icon={PlusIcon} size={18} tone="interactive" />}
    handleClick={onPress}
    disabled={disabled}
    automationId={automationId}
  />
);
