import type { ReactNode } from 'react';
import type { TextKey } from '@/i18n/keys';
import { Pressable } from '@/ui/buttons/Pressable';
import { StateWithIcon } from './StateWithIcon';

interface Props {
  title: TextKey;
  /** A translation key or a literal text. */
  details?: string;
  icon: ReactNode;
  isNew?: boolean;
  rightSideElement?: ReactNode;
  /** Shows a loader and ignores presses. */
  loading?: boolean;
  onPress: () => void;
  automationId?: string;
}

/** A settings row that opens something. */
export const SettingsRow = ({ onPress, ...row }: Props) => (
  <Pressable
    role="button"
    disabled={row.loading}
    onPress={onPress}
    style={({ pressed }) => pressed && { opacity: 0.5 }}
  >
    <StateWithIcon {...row} />
  </Pressable>
);
