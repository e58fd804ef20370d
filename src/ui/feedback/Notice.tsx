// A picture, what is the matter, and what that means for the user.
import { StyleSheet } from 'react-native';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { Bubble } from '@/ui/shapes/Bubble';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

interface Props {
  icon: IconName;
  title: string;
  details: string;
  /** Of the picture's bubble, which stands out from the surface below. */
  onWhite?: boolean;
}

export const Notice = ({ icon, title, details, onWhite = false }: Props) => {
  const { colorThemeTokens } = useTheme();
  const { backgroundChampDefault, backgroundWhiteDefault, textIconInteractive } = colorThemeTokens;
  return (
    <>
      <Bubble sizeConstant={0.4} color={onWhite ? backgroundChampDefault : backgroundWhiteDefault}>
        <Icon name={icon} size={56} color={textIconInteractive} />
      </Bubble>
      <Text role="heading" variant="P26" align="center" style={styles.title}>
        {title}
      </Text>
      <Text tone="secondary" align="center">
        {details}
      </Text>
    </>
  );
};

const styles = StyleSheet.create({
  title: { marginTop: Sizing.spacer.largeBase, marginBottom: Sizing.spacer.small },
});
