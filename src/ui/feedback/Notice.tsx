// A picture, what is the matter, and what that means for the user.
import { StyleSheet } from 'react-native';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { Bubble } from '@/ui/shapes/Bubble';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

interface Props {
  icon: IconSource;
  title: string;
  details?: string;
  /** Of the picture's bubble, which stands out from the surface below. */
  onWhite?: boolean;
}

export const Notice = ({ icon, title, details, onWhite = false }: Props) => {
  const { colorThemeTokens } = useTheme();
  const { backgroundChampDefault, backgroundWhiteDefault } = colorThemeTokens;
  return (
    <>
      <Bubble sizeConstant={0.4} color={onWhite ? backgroundChampDefault : backgroundWhiteDefault}>
        <Icon icon={icon} size={56} tone="interactive" />
      </Bubble>
      <Text role="heading" variant="P26" align="center" style={styles.title}>
        {title}
      </Text>
      {details ? (
        <Text tone="secondary" align="center">
          {details}
        </Text>
      ) : null}
    </>
  );
};

const styles = StyleSheet.create({
  title: { marginTop: Sizing.spacer.largeBase, marginBottom: Sizing.spacer.small },
});
