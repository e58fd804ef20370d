/*
 * Shows the language choices in a centred step without side padding, and hands the caller's
 * callback straight to the grid, keeping no state.
 */
import { StyleSheet } from 'react-native';
import { StepLayout } from '@/ui/flow/StepLayout';
import { LanguageBubbleGrid } from '@/ui/form/LanguageBubbleGrid';

export const LanguageSettingsPane = ({ onLanguageSelect }: { onLanguageSelect: () => void }) => (
  <StepLayout centered contentStyle={styles.content}>
    <LanguageBubbleGrid onLanguageSelect={onLanguageSelect} />
  </StepLayout>
);

const styles = StyleSheet.create({ content: { paddingHorizontal: 0 } });
