import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { Typography } from '@/ui/theme/typography';

interface Props {
  name: string;
  /** Side by side instead of one below the other. */
  inRow?: boolean;
  children: ReactNode;
}

/** A component of the kit under its name. */
export const Specimen = ({ name, inRow = false, children }: Props) => {
  const { colorThemeTokens } = useTheme();
  return (
    <View style={styles.specimen}>
      <Text role="heading" aria-level={2} style={[styles.name, { color: colorThemeTokens.textIconPrimary }]}>
        {name}
      </Text>
      <View style={inRow ? styles.row : styles.column}>{children}</View>
    </View>
  );
};

const styles = StyleSheet.create({
  specimen: { marginBottom: Sizing.spacer.large },
  name: { ...Typography.label.L12Bold, marginBottom: Sizing.spacer.small },
  column: { gap: Sizing.spacer.medium },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: Sizing.spacer.base },
});
