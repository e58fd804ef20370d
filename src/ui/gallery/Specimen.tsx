/*
 * Puts a heading above a sample and spaces the sample's children evenly, in a column or in a row.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

interface Props {
  /**
   * Read out as a level two heading, so a screen reader can jump from one sample to the next.
   */
  name: string;
  /** Side by side instead of one below the other. */
  inRow?: boolean;
  children: ReactNode;
}

/** A labelled example of a component. */
export const Specimen = ({ name, inRow = false, children }: Props) => {
  return (
    <View style={styles.specimen}>
      <Text role="heading" aria-level={2} variant="L12Bold" style={styles.name}>
        {name}
      </Text>
      <View style={inRow ? styles.row : styles.column}>{children}</View>
    </View>
  );
};

/**
 * The row wraps, so samples that do not fit the width continue on the next line.
 */
const styles = StyleSheet.create({
  specimen: { marginBottom: Sizing.spacer.large },
  name: { marginBottom: Sizing.spacer.small },
  column: { gap: Sizing.spacer.medium },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: Sizing.spacer.base },
});
