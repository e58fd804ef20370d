/*
 * Centres the grid of languages in the pane and leaves what follows a choice to the parent's
 * onLanguageSelect.
 */
import { StyleSheet, View } from 'react-native';
import { LanguageBubbleGrid } from '@/ui/form/LanguageBubbleGrid';

export const LanguageSettingsPane = ({ onLanguageSelect }: { onLanguageSelect: () => void }) => (
  <View style={styles.pane}>
    <LanguageBubbleGrid onLanguageSelect={onLanguageSelect} />
  </View>
);

const styles = StyleSheet.create({ pane: { flex: 1, justifyContent: 'center' } });
