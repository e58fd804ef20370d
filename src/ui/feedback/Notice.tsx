// A picture, what is the matter, and what that means for the user.
import { StyleSheet, Text } from 'react-native';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { Bubble } from '@/ui/shapes/Bubble';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { Typography } from '@/ui/theme/typography';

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
      <Text role="heading" style={[styles.title, { color: colorThemeTokens.textIconPrimary }]}>
        {title}
      </Text>
      <Text style={[styles.details, { color: colorThemeTokens.textIconSecondary }]}>{details}</Text>
    </>
  );
};

const styles = StyleSheet.create({
  title: {
    ...Typography.paragraphText.P26,
    marginTop: Sizing.spacer.largeBase,
    marginBottom: Sizing.spacer.small,
    textAlign: 'center',
  },
  details: { ...Typography.paragraphText.P16, textAlign: 'center' },
});
