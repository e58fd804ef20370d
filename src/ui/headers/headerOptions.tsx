// The bars of the stack screens. A navigator picks one for each of its screens.
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getState } from '@/core/store/store';
import { EmptyView } from '@/ui/layout/EmptyView';
import { Sizing } from '@/ui/theme/sizing';
import { themeColorToken, useTheme } from '@/ui/theme/theme';
import { Typography } from '@/ui/theme/typography';
import { BackButton } from './BackButton';
import { Header, HeaderTitle } from './HeaderTitle';

/**
 * The small builders below each return a part of the options, and the exported ones spread these
 * together. A later spread overrides an earlier one, so the order matters where keys overlap.
 */
type Options = NativeStackNavigationOptions;

/** How far a touch may miss a control, in points. */
export const touchAreaExtender = {
  small: { top: 16, bottom: 16, left: 16, right: 16 },
  horizontallyExtended: { top: 8, bottom: 8, left: 16, right: 16 },
} as const;

/**
 * Sets the font family only; size and colour stay with the navigator.
 */
export const defaultheaderTitleStyle = { fontFamily: Typography.paragraphText.P16Bold.fontFamily } as const;

const surface = (backgroundColor: string): Options => ({
  headerStyle: { backgroundColor },
  headerShadowVisible: false,
});

/**
 * With a transparent header the screen's content starts at the top, beneath the bar, so the screen
 * has to leave room for it.
 */
const transparent: Options = { headerTransparent: true, headerShadowVisible: false };

/** The back button on the left, and nothing on the right that would push the title off centre. */
const sides = (distance: number, backButtonStyle?: StyleProp<ViewStyle>): Options => ({
  headerBackVisible: false,
  // Stands in for the native back button, which is switched off above; otherwise there would be
  // two.
  headerLeft: () => (
    <View style={[{ marginLeft: distance }, backButtonStyle]}>
      <BackButton />
    </View>
  ),
  headerRight: () => <EmptyView />,
});

/**
 * A function, because the title may be any element and not just a text.
 */
const centred = (title: ReactNode): Options => ({ headerTitleAlign: 'center', headerTitle: () => title });

/** For sets that are made outside a component. */
const activeTokens = () => themeColorToken(getState().misc.theme);

/**
 * The colours come from the theme hook, so a component that uses this renders again when the theme
 * changes. The function it returns calls no hooks itself, so it may be called later, for example
 * when a screen sets its own options.
 */
export const useHeaderWithBackButtonAndTitle = () => {
  const { colorThemeTokens } = useTheme();
  const headerWithBackButtonAndTitle = (
    title: ReactNode,
    headerTransparent = false,
    backButtonStyle?: StyleProp<ViewStyle>,
  ): Options => ({
    ...(headerTransparent ? transparent : surface(colorThemeTokens.backgroundChampDefault)),
    ...sides(Sizing.spacer.base, backButtonStyle),
    ...centred(typeof title === 'string' ? <Header title={title} /> : title),
  });
  return { headerWithBackButtonAndTitle };
};

/**
 * Needs no theme, so it can be called outside a component. When not transparent, it leaves the
 * background to the navigator and only removes the shadow.
 */
export const headerWithBackButtonTitleAndDetails = (
  title: string,
  details: string,
  headerTransparent = false,
  backButtonStyle?: StyleProp<ViewStyle>,
): Options => ({
  ...(headerTransparent ? transparent : { headerShadowVisible: false }),
  ...sides(Sizing.spacer.base, backButtonStyle),
  ...centred(
    <HeaderTitle
      title={title}
      titleStyle={Typography.label.L13}
      details={details}
      detailsStyle={Typography.paragraphText.P16}
    />,
  ),
});

export const useTranslucentHeader = (): Options => {
  const { colorThemeTokens } = useTheme();
  // The opacity belongs to the background layer alone, so the content shines through faintly while
  // the title and buttons stay solid.
  const layer = { backgroundColor: colorThemeTokens.backgroundChampDefault, opacity: 0.98 };
  return {
    ...transparent,
    headerShown: true,
    headerBackground: () => <View style={[StyleSheet.absoluteFill, layer]} />,
  };
};

/**
 * Calls a hook, so it must itself be called as one: in a component, and on every render.
 */
export const useTranslucentHeaderWithBackButton = (): Options => ({
  ...useTranslucentHeader(),
  ...sides(Sizing.spacer.base),
  headerTitle: '',
  headerTitleStyle: defaultheaderTitleStyle,
});

/** The screen brings the title. */
export const headerWithoutTitle = (): Options => ({
  ...surface(activeTokens().backgroundChamp200),
  ...sides(Sizing.spacer.base),
  headerShown: true,
});

/**
 * Reads the theme from the store at the moment of the call. Options made before a change of theme
 * keep the old colours until this is called again.
 */
export const cardStackScreenHeaderOptions = (title: string): Options => {
  const { backgroundChampDefault, textIconPrimary } = activeTokens();
  return {
    ...surface(backgroundChampDefault),
    ...sides(Sizing.spacer.large),
    headerTitle: title,
    headerTitleAlign: 'center',
    headerTitleStyle: { ...Typography.paragraphText.P18Bold, color: textIconPrimary },
  };
};

/**
 * Has no back button at all: the native one is hidden and none is put in its place. The caller
 * supplies the space above the title.
 */
export const headerWithTitle = (topSpacing: number, title: ReactNode): Options => ({
  ...transparent,
  ...centred(<View style={[styles.title, { marginTop: topSpacing }]}>{title}</View>),
  headerBackVisible: false,
});

export const headerWithTitleAndButtons = (
  topSpacing: number,
  middle: ReactNode,
  right: ReactNode,
): Options => ({
  ...transparent,
  // Replaces the whole bar, so the navigator draws no title or buttons of its own, and the back
  // button has to be placed here by hand.
  header: () => (
    <View style={[styles.row, { marginTop: topSpacing }]}>
      <BackButton />
      {middle}
      {right}
    </View>
  ),
});

/**
 * The free width is shared out evenly around the three parts, so the middle one is truly centred
 * only when the left and right ones are equally wide.
 */
const styles = StyleSheet.create({
  title: { width: '100%', alignItems: 'center' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly' },
});
