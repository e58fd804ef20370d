import LayersIcon from 'lucide/dist/esm/icons/layers.mjs';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { Avatar } from '@/ui/shapes/Avatar';
import { fwc } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { Typography } from '@/ui/theme/typography';

interface Props {
  name?: string | null;
  /** Shown when there is no name. */
  icon?: IconSource;
  color?: string;
}

/** The other party of a payment, the same in every list. */
export const PayeeAvatar = ({ name, icon = LayersIcon, color }: Props) => {
  const { textWhiteToWhite } = useTheme().colorThemeTokens;
  return (
    <Avatar
      size={fwc(38)}
      color={color}
      name={name ?? ''}
      style={[Typography.label.L13Bold, { color: textWhiteToWhite }]}
    >
      {name ? null : <Icon icon={icon} size={20} tone="white" />}
    </Avatar>
  );
};
