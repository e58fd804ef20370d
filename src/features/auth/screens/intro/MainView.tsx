// The first thing that a new user sees: the bank's name over a few reasons to bank here.
import { StatusBar, StyleSheet, View } from 'react-native';
import { Logo } from '@/ui/icons/Logo';
import { Colors } from '@/ui/theme/palette';
import { SCREEN_HEIGHT } from '@/ui/theme/sizing';
import { AdvertisementsView } from './AdvertisementsView';

interface Props {
  onLeave: () => void;
}

export const MainView = ({ onLeave }: Props) => (
  <View style={styles.screen}>
    <StatusBar barStyle="light-content" />
    <View style={styles.logo}>
      <Logo />
    </View>
    <AdvertisementsView onLeave={onLeave} />
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: Colors.primary.brand },
  logo: { alignItems: 'center', paddingTop: SCREEN_HEIGHT / 10 },
});
