// The four marks that say at a glance how something went.
import { StyleSheet, View } from 'react-native';
import { Path, Svg } from '@/platform/svg';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { type ColorTokens, useTheme } from '@/ui/theme/theme';
import { circleOutline } from './Circle';

type Look = { icon: IconName; background: keyof ColorTokens; content: keyof ColorTokens };

const looks = {
  success: { icon: 'check', background: 'successBackground', content: 'successStatusText' },
  info: { icon: 'info', background: 'infoBackground', content: 'infoStatusText' },
  warning: { icon: 'warning', background: 'warningBackground', content: 'warningStatusText' },
  failure: { icon: 'close', background: 'errorBackground', content: 'errorStatusText' },
} as const satisfies Record<string, Look>;

export type Status = keyof typeof looks;

interface Props {
  status: Status;
  size?: number;
}

export const StatusMark = ({ status, size = 48 }: Props) => {
  const { colorThemeTokens } = useTheme();
  const { icon, background, content } = looks[status];
  return (
    <View style={{ width: size, height: size }}>
      <Svg width={size} height={size} viewBox="0 0 36 36">
        <Path d={circleOutline} fill={colorThemeTokens[background]} />
      </Svg>
      <View style={styles.icon}>
        <Icon name={icon} size={size / 2} color={colorThemeTokens[content]} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  icon: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
