import InfoIcon from 'lucide-react-native/icons/info';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { CloseButton } from '@/ui/buttons/CloseButton';
import { Icon } from '@/ui/icons/Icon';
import { TextContent } from '@/ui/text/TextContent';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

interface Props {
  /** A string, whose links are rendered, or an element. */
  text: ReactNode;
  icon?: ReactNode;
  backgroundColor?: string;
  onClose?: () => void;
}

export const InfoBanner = ({ text, icon, backgroundColor, onClose }: Props) => {
  const { infoBackground } = useTheme().colorThemeTokens;
  return (
    <View style={[styles.banner, { backgroundColor: backgroundColor ?? infoBackground }]}>
      {icon ?? <Icon icon={InfoIcon} size={20} tone="info" />}
      <View style={styles.text}>
        <TextContent text={text} />
      </View>
      {onClose ? <CloseButton onClose={onClose} width={20} /> : null}
    </View>
  );
};

const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.medium,
    padding: Sizing.spacer.medium,
    borderRadius: Sizing.borderRadius.base,
  },
  text: { flex: 1 },
});
