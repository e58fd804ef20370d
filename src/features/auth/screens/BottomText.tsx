// A line at the foot of the sign-in screen that leads to a page of the bank.
import { StyleSheet, Text } from 'react-native';
import { openExternalLink } from '@/core/links/links';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useDelayed } from '@/core/useDelayed';
import { useTheme } from '@/ui/theme/theme';
import { Typography } from '@/ui/theme/typography';

interface Props {
  text?: string;
  linkText: string;
  link: string;
  shouldBeVisible: boolean;
}

const DELAY = 200;

export const BottomText = ({ text, linkText, link, shouldBeVisible }: Props) => {
  const { colorThemeTokens } = useTheme();
  const isVisible = useDelayed(shouldBeVisible, DELAY);
  if (!isVisible) return null;

  const onLinkPressed = () => {
    registerMatomoEvent('Authentication', 'Become client button click', linkText);
    openExternalLink(link);
  };

  return (
    <Text style={[styles.line, { color: colorThemeTokens.textIconPrimary }]}>
      {text}
      <Text role="link" onPress={onLinkPressed} style={{ color: colorThemeTokens.textIconInteractive }}>
        {linkText}
      </Text>
    </Text>
  );
};

const styles = StyleSheet.create({
  line: { ...Typography.paragraphText.P16, paddingVertical: 4, textAlign: 'center' },
});
