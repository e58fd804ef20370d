/*
 * Builds the address of a manager's photo from their names, and draws the photo at a given address
 * over the initials.
 */
import { Image, StyleSheet, View } from 'react-native';
import { formatInitials } from '@/core/names';
import { IBANK_ROOT } from '@/core/network/endpoints';
import { Text } from '@/ui/text/Text';
import { useTheme } from '@/ui/theme/theme';

/**
 * Encoding comes after joining and lowercasing, so a slash in a name becomes %2F and adds no path
 * segment.
 */
export const managerPhotoAddress = (...names: string[]) =>
  `${IBANK_ROOT}/lib/manager_photos/${encodeURIComponent(names.join('_').toLowerCase())}.png`;

/** The photo covers the initials once it has loaded. Not every manager has one. */
export const ManagerPhoto = ({ name, address }: { name: string; address: string }) => {
  const { backgroundChampDefault } = useTheme().colorThemeTokens;
  return (
    <View aria-hidden style={[styles.picture, { backgroundColor: backgroundChampDefault }]}>
      <Text variant="P18Bold">{formatInitials(name)}</Text>
      <Image source={{ uri: address }} style={StyleSheet.absoluteFill} />
    </View>
  );
};

/**
 * The radius is half of the 56-point side, which makes a circle; the hidden overflow clips the
 * photo to it.
 */
const styles = StyleSheet.create({
  picture: {
    width: 56,
    height: 56,
    borderRadius: 28,
    overflow: 'hidden',
    alignItems: 'center',
    justifyContent: 'center',
  },
});
