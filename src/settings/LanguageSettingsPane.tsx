/*
 * Centres the grid of languages in the pane, for which `flex: 1` has to give it more height than
 * the grid needs, and passes the choice on to the caller, which decides where to go next.
 */
import { StyleSheet, View } from 'react-native';
import { LanguageBubbleGrid } from './LanguageBubbleGrid';

export const LanguageSettingsPane = ({ onLanguageSelect }: { onLanguageSelect: () => void }) => (
  <View style={styles.pane}>
    <LanguageBubbleGrid onLanguageSelect={onLanguageSelect} />
  </View>
);

const styles = StyleSheet.create({ pane: { flex: 1, justifyContent: 'center' } });
