import type { ReactNode } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { PayeeAvatar } from '@/banking/payments/PayeeAvatar';
import { Sizing } from '@/ui/theme/sizing';

interface Props {
  /** For the initials. */
  name: string;
  right?: ReactNode;
  onPress: () => void;
  children: ReactNode;
}

export const AvatarRow = ({ name, right, onPress, children }: Props) => (
  <Pressable role="button" onPress={onPress} style={({ pressed }) => [styles.row, pressed && styles.pressed]}>
    <PayeeAvatar name={name} />
    <View style={styles.texts}>{children}</View>
    {right}
  </Pressable>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.medium,
    paddingVertical: Sizing.spacer.medium,
  },
  texts: { flex: 1 },
  pressed: { opacity: 0.5 },
});
