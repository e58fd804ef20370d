// The two forms of an advertisement: a text beside a picture, and a picture alone.
import XIcon from 'lucide/dist/esm/icons/x.mjs';
import { type ReactNode, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { testID } from '@/core/testID';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { IconButton } from '@/ui/buttons/IconButton';
import { Pressable } from '@/ui/buttons/Pressable';
import { SmallSideButton } from '@/ui/buttons/SmallSideButton';
import { Paper } from '@/ui/layout/Paper';
import { Text } from '@/ui/text/Text';
import { Colors } from '@/ui/theme/palette';
import { Sizing } from '@/ui/theme/sizing';

/**
 * The side of the square picture that goes beside the text. A picture from the network has no size
 * of its own in React Native, so whoever passes `picture` has to set one, as ContentCardsBlock
 * does with this number.
 */
export const BANNER_PICTURE_SIZE = 80;
/**
 * A minimum for both forms, not a fixed height, so large fonts can still stretch a banner. The
 * picture form depends on it: its content is positioned absolutely and adds no height.
 */
const BANNER_HEIGHT = 148;

interface CloseProps {
  /** Names the advertisement in the close button's accessible name. */
  name: string;
  onClose: () => void;
  /** Dark on a light pad, so that it shows on any picture. */
  onPicture?: boolean;
}

/**
 * Both forms render this last, so that it lies over their content, and the pad comes before the
 * button to stay behind it. It has to remain outside the poster's Pressable, or the cross would
 * sit inside the button that opens the advertisement. The name tells several crosses apart: for
 * "Loans" the label is the translated close text, a colon and "Loans".
 */
const BannerCloseButton = ({ name, onClose, onPicture }: CloseProps) => {
  const { t } = useTranslation();
  return (
    <View style={styles.corner}>
      {onPicture ? <View style={styles.pad} /> : null}
      <IconButton
        icon={XIcon}
        size={18}
        color={onPicture ? Colors.primary.black : undefined}
        label={`${t('info.closeButton')}: ${name}`}
        onPress={onClose}
        automationId={AutomationIds.modal.dismiss}
      />
    </View>
  );
};

interface Props {
  /**
   * An empty title counts as none: the heading is left out, and the close button is named after
   * the details instead.
   */
  title?: string;
  details?: string;
  picture?: ReactNode;
  /** No button without it. */
  buttonTitle?: string;
  /**
   * Called from the small button alone, so a banner without `buttonTitle` has nothing that calls
   * it.
   */
  onPress: () => void;
  /** No close button without it. */
  onClose?: () => void;
  /**
   * Shares the button's row, and so appears only together with the button.
   */
  besideButton?: ReactNode;
}

/**
 * The text column starts from a width of 120 and takes the room that the picture leaves. The
 * automatic top margin of the button's row absorbs spare height, which keeps the button at the
 * bottom when the banner is stretched.
 */
export const AdvertiseBanner = ({
  title,
  details,
  picture,
  buttonTitle,
  onPress,
  onClose,
  besideButton,
}: Props) => (
  <Paper style={styles.banner}>
    {title ? (
      <Text variant="P16Bold" style={styles.besideCross} {...testID(AutomationIds.modal.title)}>
        {title}
      </Text>
    ) : null}
    <View style={styles.body}>
      <View style={styles.texts}>
        <Text variant="P14" tone="secondary" {...testID(AutomationIds.modal.desc)}>
          {details}
        </Text>
        {buttonTitle ? (
          <View style={styles.button}>
            <SmallSideButton title={buttonTitle} onPress={onPress} />
            {besideButton}
          </View>
        ) : null}
      </View>
      {picture ? <View style={styles.picture}>{picture}</View> : null}
    </View>
    {onClose ? <BannerCloseButton name={title || details || ''} onClose={onClose} /> : null}
  </Paper>
);

interface BannerProps {
  /**
   * When it is missing, empty or fails to load, the label is shown as text in its place.
   */
  imageUri?: string;
  /** The picture's alternative text. */
  label: string;
  onPress: () => void;
  onClose?: () => void;
}

/**
 * The whole card is one button named by the label. That is why the picture's own `alt` is empty:
 * the label would otherwise be doubled for a screen reader.
 */
export const BannerContentCard = ({ imageUri, label, onPress, onClose }: BannerProps) => {
  // Keeps the address that failed, not a flag, so a new address needs no reset. After "a.png"
  // fails the label is shown; once the card brings "b.png", the two differ and the picture is
  // tried again.
  const [failedUri, setFailedUri] = useState<string>();
  // The Boolean check matters for an empty address, which differs from the initial undefined and
  // would pass the comparison alone.
  const hasPicture = Boolean(imageUri) && imageUri !== failedUri;
  return (
    <Paper style={styles.poster}>
      <Pressable
        role="button"
        aria-label={label}
        onPress={onPress}
        style={[StyleSheet.absoluteFill, styles.posterText]}
      >
        {hasPicture ? (
          <Image
            source={{ uri: imageUri }}
            resizeMode="cover"
            alt=""
            onError={() => setFailedUri(imageUri)}
            style={StyleSheet.absoluteFill}
          />
        ) : (
          <Text variant="P16Bold">{label}</Text>
        )}
      </Pressable>
      {onClose ? <BannerCloseButton name={label} onClose={onClose} onPicture={hasPicture} /> : null}
    </Paper>
  );
};

/**
 * The wider right padding of `posterText` keeps the label from running under the cross. The
 * picture isn't affected by it, being positioned absolutely.
 */
const styles = StyleSheet.create({
  banner: {
    flexGrow: 1,
    gap: Sizing.spacer.macro,
    minHeight: BANNER_HEIGHT,
    padding: Sizing.spacer.base,
  },
  // With large fonts the picture moves under the text.
  body: {
    flexGrow: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'stretch',
    gap: Sizing.spacer.medium,
  },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: 120, gap: Sizing.spacer.macro },
  besideCross: { marginRight: Sizing.spacer.largeBase },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.base,
    marginTop: 'auto',
    paddingTop: Sizing.spacer.small,
  },
  picture: { justifyContent: 'flex-end' },
  poster: { flexGrow: 1, minHeight: BANNER_HEIGHT, overflow: 'hidden' },
  posterText: {
    justifyContent: 'center',
    padding: Sizing.spacer.base,
    paddingRight: Sizing.spacer.xlargeBase,
  },
  corner: { position: 'absolute', top: Sizing.spacer.base, right: Sizing.spacer.base },
  pad: {
    position: 'absolute',
    inset: -5,
    borderRadius: Sizing.borderRadius.max,
    backgroundColor: Colors.primary.white,
  },
});
