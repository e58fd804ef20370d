// What a customer without a bank card sees in place of a programme.
import { StyleSheet, View } from 'react-native';
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import { NoRightsBubble } from '@/ui/feedback/NoRightsBubble';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

export const startCardOrder = () => rootNavigation.navigate('cardsTab', { shouldStartCardOrdering: true });

export const NoCards = ({ title, details }: { title: string; details: string }) => (
  <View style={styles.block}>
    <NoRightsBubble isUnderAge={false} imageStyle={styles.picture} />
    <Text role="heading" aria-level={2} variant="P20Bold" align="center">
      {title}
    </Text>
    <Text variant="P14" tone="secondary" align="center">
      {details}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  block: { gap: Sizing.spacer.small, paddingBottom: Sizing.spacer.base },
  picture: {
    width: 168,
    height: 168,
    marginBottom: Sizing.spacer.base,
    borderRadius: Sizing.borderRadius.max,
  },
});
