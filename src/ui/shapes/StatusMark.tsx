// The four status marks.
import CheckIcon from 'lucide-react-native/icons/check';
import InfoIcon from 'lucide-react-native/icons/info';
import TriangleAlertIcon from 'lucide-react-native/icons/triangle-alert';
import XIcon from 'lucide-react-native/icons/x';
import { StyleSheet, View } from 'react-native';
import { Path, Svg } from '@/platform/svg';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { type ColorTokens, useTheme } from '@/ui/theme/theme';
import { circleOutline } from './Circle';

type Look = { icon: IconSource; background: keyof ColorTokens; content: keyof ColorTokens };

const looks = {
  success: { icon: CheckIcon, background: 'successBackground', content: 'successStatusText' },
  info: { icon: InfoIcon, background: 'infoBackground', content: 'infoStatusText' },
  warning: { icon: TriangleAlertIcon, background: 'warningBackground', content: 'warningStatusText' },
  failure: { icon: XIcon, background: 'errorBackground', content: 'errorStatusText' },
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
        <Icon icon={icon} size={size / 2} color={colorThemeTokens[content]} />
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  icon: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
});
