// A card modal's header: status icon, title, comment and close button.

import InfoIcon from 'lucide-react-native/icons/info';
import XIcon from 'lucide-react-native/icons/x';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { IconButton } from '@/ui/buttons/IconButton';
import { IconMark, StatusMark } from '@/ui/shapes/StatusMark';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';

export const ModalHeaderType = {
  INFO: 0,
  WARNING: 1,
  FAILURE: 2,
  SUCCESS: 3,
  CUSTOM_ICON: 4,
  BO_EXCEPTION: 6,
} as const;
export type ModalHeaderType = (typeof ModalHeaderType)[keyof typeof ModalHeaderType];

interface Props {
  type?: ModalHeaderType;
  /** A string, or an element rendered as is. */
  title?: ReactNode;
  headerComment?: string;
  /** The icon for CUSTOM_ICON. Without a type it follows the title. */
  icon?: ReactNode;
  crossVisible?: boolean | null;
  onClose?: () => void;
}

const typeIcon = (type: ModalHeaderType, customIcon: ReactNode) => {
  switch (type) {
    case ModalHeaderType.INFO:
      return <IconMark icon={InfoIcon} />;
    case ModalHeaderType.WARNING:
      return <StatusMark status="warning" />;
    case ModalHeaderType.FAILURE:
      return <StatusMark status="failure" />;
    case ModalHeaderType.SUCCESS:
      return <StatusMark status="success" />;
    case ModalHeaderType.CUSTOM_ICON:
      return customIcon;
    default:
      return null;
  }
};

export const ModalHeader = ({ type, title, headerComment, icon, crossVisible = true, onClose }: Props) => {
  const { t } = useTranslation();
  const isTyped = type !== undefined;
  const isText = typeof title === 'string' || !title;
  const mark = isTyped ? typeIcon(type, icon) : null;
  // Below a mark, the title clears the cross and takes the whole width.
  const isBesideCross = crossVisible && !mark;

  return (
    <View style={styles.header}>
      <View style={[styles.titleArea, isBesideCross && styles.besideCross]}>
        {isTyped && <View style={title ? styles.icon : undefined}>{mark}</View>}
        {isText && (title || !isTyped) ? (
          <Text role={title ? 'heading' : undefined} variant="P16Bold" testID={AutomationIds.modal.title}>
            {title}
          </Text>
        ) : (
          title
        )}
        {headerComment ? (
          <Text variant="L14" tone="secondary" style={styles.comment}>
            {headerComment}
          </Text>
        ) : null}
        {!isTyped && icon}
      </View>
      {crossVisible && (
        <IconButton
          icon={XIcon}
          label={t('info.closeButton')}
          onPress={onClose}
          style={styles.cross}
          automationId={AutomationIds.modal.dismiss}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  titleArea: { flex: 1 },
  besideCross: { paddingRight: Sizing.spacer.large },
  icon: { marginBottom: Sizing.spacer.largeBase },
  comment: { marginTop: Sizing.spacer.small },
  cross: { position: 'absolute', top: 0, right: 0 },
});
