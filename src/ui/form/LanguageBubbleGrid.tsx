// The language picker: a bubble per language, with the current one ticked.
import CheckIcon from 'lucide/dist/esm/icons/check.mjs';
import { StyleSheet, View } from 'react-native';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { LanguageCode } from '@/i18n/i18n';
import { languageNames, setCurrentLanguage } from '@/i18n/languages';
import { useTranslation } from '@/i18n/useTranslation';
import { inLanguage } from '@/ui/accessibility/inLanguage';
import { Pressable } from '@/ui/buttons/Pressable';
import { Icon } from '@/ui/icons/Icon';
import { Bubble } from '@/ui/shapes/Bubble';
import { Text } from '@/ui/text/Text';
import { SCREEN_WIDTH, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

/**
 * `sizeConstant` has to be the same fraction that the grid uses for the offsets, or the bubbles
 * move apart or overlap.
 */
interface BubbleProps {
  lang: LanguageCode;
  /** The bubble's size as a fraction of the screen's width. */
  sizeConstant: number;
  /**
   * Called after the language has been set, also when the current one is pressed again.
   */
  onLanguageSelect: () => void;
}

/**
 * The upper-cased code ("et" becomes "ET") is hidden from screen readers, which leaves the
 * language's name as what they read.
 */
export const LangBubbleBase = ({ lang, sizeConstant, onLanguageSelect }: BubbleProps) => {
  const { language } = useTranslation();
  const { colorThemeTokens } = useTheme();
  const { textIconInteractive, successContent, backgroundWhiteDefault } = colorThemeTokens;
  // Read from the translation hook, not kept here, so the tick follows the app's language even
  // when it is changed elsewhere.
  const isCurrent = language === lang;

  // The order counts: `onLanguageSelect` may leave the screen, so the event and the new language
  // go first.
  const choose = () => {
    registerMatomoEvent('Language', 'Language button click', lang);
    setCurrentLanguage(lang);
    onLanguageSelect();
  };

  return (
    <Pressable role="radio" aria-checked={isCurrent} onPress={choose}>
      <Bubble sizeConstant={sizeConstant} color={backgroundWhiteDefault} shadow="small">
        <View style={[styles.code, { borderColor: textIconInteractive }]}>
          <Text aria-hidden variant="P20Bold" tone="interactive">
            {lang.toUpperCase()}
          </Text>
        </View>
        <Text variant="P16Bold" style={styles.name} {...inLanguage(lang)}>
          {languageNames[lang]}
        </Text>
      </Bubble>
      {isCurrent ? (
        <View style={[styles.tick, { backgroundColor: successContent }]}>
          <Icon icon={CheckIcon} size={20} color={backgroundWhiteDefault} />
        </View>
      ) : null}
    </Pressable>
  );
};

/** Each bubble's size, and its offset from the grid's centre in multiples of that size. */
const places = [
  { lang: 'et', size: 0.46, right: -1, down: -0.8 },
  { lang: 'en', size: 0.42, right: 0.04, down: -1.25 },
  { lang: 'ru', size: 0.48, right: -0.05, down: -0.15 },
] as const;

/**
 * `left` and `top` put a bubble's top left corner at the grid's centre, and the margins move it
 * from there. On a screen 400 wide, "et" is 0.46 * 400 = 184 in size; its left margin is -1 * 184
 * = -184, so it ends at the centre line, and its top margin is -0.8 * 184 = -147.2. All of it
 * scales with the screen's width, so the arrangement keeps its proportions.
 */
export const LanguageBubbleGrid = ({ onLanguageSelect }: { onLanguageSelect: () => void }) => (
  <View role="radiogroup" style={styles.grid}>
    {places.map(({ lang, size, right, down }) => (
      <View
        key={lang}
        style={[
          styles.place,
          { marginLeft: right * size * SCREEN_WIDTH, marginTop: down * size * SCREEN_WIDTH },
        ]}
      >
        <LangBubbleBase lang={lang} sizeConstant={size} onLanguageSelect={onLanguageSelect} />
      </View>
    ))}
  </View>
);

/**
 * The circle around the code has one size in all the bubbles: 68 on a screen 400 wide.
 */
const CODE = SCREEN_WIDTH * 0.17;

/**
 * The grid needs a height of its own, because its absolutely positioned bubbles give it none. The
 * tick's position is in percentages, so it keeps its place at the edge of larger and smaller
 * bubbles. Its radius is half its size, which makes it a circle: change 32 and 16 together.
 */
const styles = StyleSheet.create({
  grid: { width: '100%', height: SCREEN_WIDTH * 1.25 },
  place: { position: 'absolute', left: '50%', top: '50%' },
  code: {
    width: CODE,
    height: CODE,
    borderWidth: 1,
    borderRadius: Sizing.borderRadius.max,
    alignItems: 'center',
    justifyContent: 'center',
  },
  name: { marginTop: Sizing.spacer.small },
  tick: {
    position: 'absolute',
    right: '14%',
    top: '2%',
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
