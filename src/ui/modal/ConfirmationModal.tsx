// A yes/no dialog that a screen renders itself, without the modal service.
import CircleQuestionMarkIcon from 'lucide-react-native/icons/circle-question-mark';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { CloseButton } from '@/ui/buttons/CloseButton';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { Icon } from '@/ui/icons/Icon';
import { Circle } from '@/ui/shapes/Circle';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { type ColorTokens, useTheme } from '@/ui/theme/theme';
import { Typography } from '@/ui/theme/typography';
import { Backdrop } from './Backdrop';
import { ModalWindow } from './ModalWindow';
import { SlidingPane } from './SlidingPane';

interface Props {
  /** A translation key or a literal text. */
  message: string;
  details?: string;
  detailsAsElement?: ReactNode;
  showCross?: boolean;
  /** Also called by the close button. */
  onConfirm: () => void;
  onDecline: () => void;
}

/** Styles shared with similar dialogs. */
export const modalStyles = (tokens: ColorTokens) =>
  StyleSheet.create({
    backDrop: { flex: 1, backgroundColor: tokens.backgroundModalOverlay },
    marginBottomSmall: { marginBottom: Sizing.spacer.small },
    marginBottomLarge: { marginBottom: Sizing.spacer.largeBase },
    title: { ...Typography.paragraphText.P16Bold, color: tokens.textIconPrimary },
    details: {
      ...Typography.label.L14,
      color: tokens.textIconPrimary,
      marginTop: Sizing.spacer.largeBase,
    },
    underLine: { textDecorationLine: 'underline' },
    card: {
      position: 'absolute',
      left: 0,
      right: 0,
      bottom: 20,
      justifyContent: 'space-evenly',
      marginBottom: Sizing.spacer.large,
      marginHorizontal: Sizing.spacer.base,
      padding: Sizing.spacer.largeBase,
      borderRadius: Sizing.borderRadius.large,
      backgroundColor: tokens.backgroundWhiteDefault,
    },
    buttonContainer: { flexDirection: 'row', justifyContent: 'space-around' },
    button: { marginTop: Sizing.spacer.largeBase },
    textOpacity: { opacity: 0.5 },
  });

export const ConfirmationModal = ({
  message,
  details,
  detailsAsElement,
  showCross = false,
  onConfirm,
  onDecline,
}: Props) => {
  const { colorThemeTokens } = useTheme();
  const { t, translateMessage } = useTranslation();
  const themed = modalStyles(colorThemeTokens);
  const question = translateMessage(message);
  return (
    <ModalWindow name={question}>
      <Backdrop>
        <SlidingPane leaving={false} draggable={false}>
          <View style={themed.card}>
            <View style={[styles.top, themed.marginBottomLarge]}>
              <Circle>
                <Icon icon={CircleQuestionMarkIcon} size={20} />
              </Circle>
              {showCross && <CloseButton fill={colorThemeTokens.textIconPrimary} onClose={onConfirm} />}
            </View>
            <Text role="heading" style={themed.title}>
              {question}
            </Text>
            {details ? <Text style={themed.details}>{translateMessage(details)}</Text> : null}
            {detailsAsElement}
            <View style={[styles.buttons, themed.button]}>
              <SecondaryButton
                title={t('confirmation.yesno.no')}
                handleClick={onDecline}
                style={styles.half}
                automationId={AutomationIds.modal.buttons.no}
              />
              <PrimaryButton
                title={t('confirmation.yesno.yes')}
                handleClick={onConfirm}
                style={styles.half}
                automationId={AutomationIds.modal.buttons.yes}
              />
            </View>
          </View>
        </SlidingPane>
      </Backdrop>
    </ModalWindow>
  );
};

const styles = StyleSheet.create({
  top: { flexDirection: 'row', justifyContent: 'space-between' },
  buttons: { flexDirection: 'row', gap: Sizing.spacer.base },
  half: { flex: 1 },
});
