// The parts of a modal that presents an offer: a picture over a title, its benefits, and two buttons.
import CheckIcon from 'lucide-react-native/icons/check';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/ui/icons/Icon';
import { ModalFooter } from '@/ui/modal/ModalFooter';
import { ModalType, useModalProvider } from '@/ui/modal/ModalProvider';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

/** Gives content the side margins of a scrollable modal. */
export const ModalBody = ({ children }: { children: ReactNode }) => (
  <View style={styles.body}>{children}</View>
);

/**
 * The picture is any node, so the caller sets its size; the header only adds the gap above the
 * title.
 */
export const InfoModalHeader = ({ picture, title }: { picture: ReactNode; title: string }) => (
  <View style={styles.header}>
    {picture}
    <Text role="heading" variant="P16Bold">
      {title}
    </Text>
  </View>
);

/**
 * Returns bare rows without a container, so the space between them comes from the parent, here the
 * gap of ModalBody. The texts serve as keys and must differ.
 */
export const Benefits = ({ texts }: { texts: string[] }) =>
  texts.map((text) => (
    <View key={text} style={styles.benefit}>
      <Icon icon={CheckIcon} size={20} tone="interactive" />
      <Text variant="P14" style={styles.benefitText}>
        {text}
      </Text>
    </View>
  ));

interface Offer {
  picture: ReactNode;
  title: string;
  benefits: string[];
  continueTitle: string;
  cancelTitle: string;
  /** Called once: at the press, or when the modal is dismissed. */
  onAnswer: (isAccepted: boolean) => void;
  /**
   * Runs only on acceptance, straight after onAnswer(true) and before the modals are closed.
   */
  onContinue: () => void;
}

/**
 * Returns a function that shows one offer and turns a press or a dismissal into a single answer.
 */
export const useShowOffer = () => {
  const { showScrollableModal, closeAllOpenModals } = useModalProvider();

  return ({ picture, title, benefits, continueTitle, cancelTitle, onAnswer, onContinue }: Offer) => {
    // Belongs to one showing, so the same offer can be shown and answered again later.
    let isAnswered = false;
    // The first answer wins. After a press on the continue button, onAnswer(true) and onContinue
    // run; the answer(false) that follows the closing then stops at this check.
    const answer = (isAccepted: boolean) => {
      if (isAnswered) return;
      isAnswered = true;
      onAnswer(isAccepted);
      if (isAccepted) onContinue();
    };
    // Answers before closing, so the flag is already set when the modal's promise resolves.
    const press = (isAccepted: boolean) => () => {
      answer(isAccepted);
      closeAllOpenModals();
    };

    // The promise resolves however the modal was closed. If no button was pressed, the
    // answer(false) at its end is the first one and counts as a refusal.
    showScrollableModal(
      () => (
        <ModalBody>
          <Benefits texts={benefits} />
        </ModalBody>
      ),
      {
        name: title,
        title: <InfoModalHeader picture={picture} title={title} />,
        bottomButton: (
          <ModalBody>
            <ModalFooter
              layoutType={ModalType.TWO_BUTTONS}
              title={continueTitle}
              secondaryTitle={cancelTitle}
              onConfirm={press(true)}
              onDecline={press(false)}
            />
          </ModalBody>
        ),
      },
    ).then(() => answer(false));
  };
};

/** The picture and texts of an advertisement in a confirm-dismiss modal. */
export const AdvertisementModalContent = (props: { picture: ReactNode; title: string; details: string }) => (
  <View style={styles.advertisement}>
    <InfoModalHeader picture={props.picture} title={props.title} />
    <Text variant="L14">{props.details}</Text>
  </View>
);

const styles = StyleSheet.create({
  body: { gap: Sizing.spacer.medium, paddingHorizontal: Sizing.spacer.largeBase },
  header: { gap: Sizing.spacer.largeBase },
  benefit: { flexDirection: 'row', gap: Sizing.spacer.medium },
  benefitText: { flex: 1 },
  advertisement: { gap: Sizing.spacer.small },
});
