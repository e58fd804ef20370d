import { type ComponentProps, createContext, type ReactNode, use } from 'react';
// biome-ignore lint/style/noRestrictedImports: this is the one wrapper of the native text.
import { Text as NativeText, type TextProps as NativeTextProps, StyleSheet } from 'react-native';
import { useTheme } from '@/ui/theme/theme';
import { type Tone, tones } from '@/ui/theme/tones';
import { heading, label, paragraphText } from '@/ui/theme/typography';
import { toShownText } from './shownText';

const variants = { ...heading, ...paragraphText, ...label };

export type TextVariant = keyof typeof variants;

const styles: { [Variant in TextVariant]?: NativeTextProps['style'] } = {};

/** Created when it is first shown: all of them together would delay the first screen. */
const styleOf = (variant: TextVariant) => {
  styles[variant] ??= StyleSheet.create({ text: variants[variant] }).text;
  return styles[variant];
};

export interface TextProps extends NativeTextProps {
  /** `P16` by default. A nested text inherits its parent's. */
  variant?: TextVariant;
  /** `primary` by default. A nested text inherits its parent's. */
  tone?: Tone;
  align?: keyof typeof alignments;
  ref?: ComponentProps<typeof NativeText>['ref'];
}

const IsNested = createContext(false);

const toShown = (child: ReactNode) => (typeof child === 'string' ? toShownText(child) : child);

export const Text = ({ variant, tone, align, style, children, ...props }: TextProps) => {
  const { colorThemeTokens } = useTheme();
  const isNested = use(IsNested);
  const ownVariant = variant ?? (isNested ? undefined : 'P16');
  const ownTone = tone ?? (isNested ? undefined : 'primary');

  return (
    <IsNested value>
      <NativeText
        // The layouts are measured for these sizes, whatever the system's font size.
        allowFontScaling={false}
        {...props}
        style={[
          ownVariant && styleOf(ownVariant),
          ownTone && { color: colorThemeTokens[tones[ownTone]] },
          align && alignments[align],
          // Colour alone doesn't tell a link from the text around it.
          isNested && props.role === 'link' && { textDecorationLine: 'underline' },
          style,
        ]}
      >
        {Array.isArray(children) ? children.map(toShown) : toShown(children)}
      </NativeText>
    </IsNested>
  );
};

const alignments = StyleSheet.create({
  left: { textAlign: 'left' },
  center: { textAlign: 'center' },
  right: { textAlign: 'right' },
});
