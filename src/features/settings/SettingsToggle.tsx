/*
 * Wraps DecoratedToggle so that callers give an icon's source instead of a finished image; other
 * props pass through.
 */
import type { ComponentProps } from 'react';
import { DecoratedToggle } from '@/ui/form/Toggle';
import { Icon, type IconSource } from '@/ui/icons/Icon';

type Props = Omit<ComponentProps<typeof DecoratedToggle>, 'image'> & { icon: IconSource };

export const SettingsToggle = ({ icon, ...toggle }: Props) => (
  <DecoratedToggle image={<Icon icon={icon} />} {...toggle} />
);
