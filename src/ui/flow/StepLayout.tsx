import type { ComponentProps, ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { titleRef } from '@/platform/focus';
import { FooterFade } from '@/ui/layout/FooterFade';
import { KeyboardAvoidingModalContainer } from '@/ui/layout/keyboard';
import { useCustomSafeAreaInsets } from '@/ui/layout/safeArea';
import { useKeyboard } from '@/ui/layout/useKeyboard';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useIsLow } from '@/ui/theme/useIsLow';
import { StepIndicator } from './StepIndicator';

interface Props {
  /** Shows the three-step indicator. */
  step?: ComponentProps<typeof StepIndicator>['step'];
  title?: string;
  /** Buttons pinned under the content, and above the keyboard. In a low window they follow the content. */
  footer?: ReactNode;
  /** Turn off for content that scrolls by itself. It then gets no padding either. */
  scroll?: boolean;
  /** Centres short content, such as a notice. */
  centered?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export const StepTitle = ({ children }: { children: string }) => (
  <Text ref={titleRef} role="heading" aria-level={2} variant="P22Bold" align="center" style={styles.title}>
    {children}
  </Text>
);

/** One step of a flow: a scrolling body over a pinned footer. It fills a sheet, or a `Screen` that doesn't scroll. */
export const StepLayout = ({
  step,
  title,
  footer,
  scroll = true,
  centered,
  contentStyle,
  children,
}: Props) => {
  const insets = useCustomSafeAreaInsets();
  const { keyboardShown } = useKeyboard();
  const followsContent = useIsLow() && scroll;
  const belowButtons = { paddingBottom: keyboardShown ? Sizing.spacer.base : insets.bottom };
  return (
    <KeyboardAvoidingModalContainer style={styles.fill}>
      {step ? (
        <View style={styles.indicator}>
          <StepIndicator step={step} />
        </View>
      ) : null}
      {scroll ? (
        <ScrollView
          tabIndex={0}
          keyboardShouldPersistTaps="handled"
          showsVerticalScrollIndicator={false}
          style={styles.fill}
          contentContainerStyle={[
            styles.content,
            centered && styles.centered,
            contentStyle,
            footer && followsContent ? belowButtons : undefined,
          ]}
        >
          {title ? <StepTitle>{title}</StepTitle> : null}
          {children}
          {footer && followsContent ? <View style={styles.buttons}>{footer}</View> : null}
        </ScrollView>
      ) : (
        children
      )}
      {footer && !followsContent ? (
        <View style={[styles.buttons, styles.footer, belowButtons]}>
          {scroll ? <FooterFade height={Sizing.spacer.base} /> : null}
          {footer}
        </View>
      ) : null}
    </KeyboardAvoidingModalContainer>
  );
};

const styles = StyleSheet.create({
  fill: { flex: 1 },
  indicator: { alignSelf: 'center', width: 160, paddingBottom: Sizing.spacer.small },
  content: { gap: Sizing.spacer.small, padding: Sizing.spacer.base, paddingTop: Sizing.spacer.small },
  centered: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 0 },
  title: { marginTop: Sizing.spacer.small, marginBottom: Sizing.spacer.base },
  // As wide as the content, also where that is centred.
  buttons: { alignSelf: 'stretch', gap: Sizing.spacer.macro, paddingTop: Sizing.spacer.small },
  footer: { paddingHorizontal: Sizing.spacer.base },
});
