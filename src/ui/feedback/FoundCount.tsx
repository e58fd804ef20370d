import { StyleSheet } from 'react-native';
import { Announcement } from '@/ui/accessibility/Announcement';
import { useSpokenText } from '@/ui/accessibility/spokenTexts';
import { Text } from '@/ui/text/Text';

/** Says how much a search has found, which others see. */
export const FoundCount = ({ count }: { count: number }) => {
  const spoken = useSpokenText();
  return (
    <Announcement style={styles.unseen}>
      <Text>{`${spoken('found')}: ${count}`}</Text>
    </Announcement>
  );
};

const styles = StyleSheet.create({
  // Android's screen reader passes what is wholly transparent.
  unseen: {
    position: 'absolute',
    width: 1,
    height: 1,
    overflow: 'hidden',
    opacity: 0.01,
    pointerEvents: 'none',
  },
});
