// A yes-or-no question that a screen draws by itself for as long as it needs the answer.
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
  /** The question: the key of a text, or the text itself. */
  message: string;
  details?: string;
  detailsAsElement?: ReactNode;
  showCross?: boolean;
  /** Also called by the cross. */
  onConfirm: () => void;
  onDecline: () => void;
}

/** The look of this dialog, for dialogs of the same kind. */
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
  const look = modalStyles(colorThemeTokens);
  const question = translateMessage(message);
  return (
    <ModalWindow name={question}>
      <Backdrop>
        <SlidingPane leaving={false} draggable={false}>
          <View style={look.card}>
            <View style={[styles.top, look.marginBottomLarge]}>
              <Circle>
                <Icon icon={CircleQuestionMarkIcon} size={20} />
              </Circle>
              {showCross && <CloseButton fill={colorThemeTokens.textIconPrimary} onClose={onConfirm} />}
            </View>
            <Text role="heading" style={look.title}>
              {question}
            </Text>
            {details ? <Text style={look.details}>{translateMessage(details)}</Text> : null}
            {detailsAsElement}
            <View style={[styles.buttons, look.button]}>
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
