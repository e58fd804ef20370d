import { createContext, type ReactNode, use } from 'react';
import { StyleSheet, View } from 'react-native';
import { Sizing } from '@/ui/theme/sizing';

export const DescriptionId = createContext<string | undefined>(undefined);

/** What a dialog says below its title. A browser's screen reader reads both when the dialog opens. */
export const Description = ({ children }: { children: ReactNode }) => (
  <View id={use(DescriptionId)} style={styles.texts}>
    {children}
  </View>
);

const styles = StyleSheet.create({ texts: { gap: Sizing.spacer.medium } });
