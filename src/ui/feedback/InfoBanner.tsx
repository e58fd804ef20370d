/*
 * Puts an icon beside a block of text on the theme's info background.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TextContent } from '@/ui/text/TextContent';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { NotificationIcon, NotificationType } from './Notification';

interface Props {
  /** A string, whose links are rendered, or an element. */
  text: ReactNode;
  icon?: ReactNode;
}

/**
 * `??` falls back to the info icon for null and undefined alone, so `icon={false}` gives a banner
 * with no icon. The text takes the width the icon leaves and wraps inside it, as `flex: 1` keeps
 * it from widening the row.
 */
export const InfoBanner = ({ text, icon }: Props) => {
  const { infoBackground } = useTheme().colorThemeTokens;
  return (
    <View style={[styles.banner, { backgroundColor: infoBackground }]}>
      {icon ?? <NotificationIcon type={NotificationType.INFO} />}
      <View style={styles.text}>
        <TextContent text={text} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: Sizing.spacer.small,
    padding: Sizing.spacer.base,
    borderRadius: Sizing.borderRadius.base,
  },
  text: { flex: 1, paddingTop: 1 },
});
