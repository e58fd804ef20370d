/*
 * Lays out a pressable list row: the payee's avatar first, then the children in a view styled with
 * `globalStyles.flex`, and last whatever the caller gives as `right`.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { PayeeAvatar } from '@/banking/payments/PayeeAvatar';
import { ListRow } from '@/ui/lists/ListRow';
import { globalStyles } from '@/ui/theme/palette';

interface Props {
  /** For the initials. */
  name: string;
  right?: ReactNode;
  onPress: () => void;
  children: ReactNode;
}

export const AvatarRow = ({ name, right, onPress, children }: Props) => (
  <ListRow onPress={onPress}>
    <PayeeAvatar name={name} />
    <View style={globalStyles.flex}>{children}</View>
    {right}
  </ListRow>
);
