import InfoIcon from 'lucide/dist/esm/icons/info.mjs';
import XIcon from 'lucide/dist/esm/icons/x.mjs';
import { isValidElement, type ReactElement } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { IconButton } from '@/ui/buttons/IconButton';
import type { IconSource } from '@/ui/icons/Icon';
import { IconMark, type Status, StatusMark } from '@/ui/shapes/StatusMark';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useIsLow } from '@/ui/theme/useIsLow';

export interface HeaderOptions {
  title?: string;
  /** How something went, as a mark above the title. */
  status?: Status;
  /** What it is about, in place of the status. */
  icon?: IconSource | ReactElement;
  showCloseButton?: boolean;
}

const Mark = ({ icon, status }: HeaderOptions) => {
  if (isValidElement(icon)) return icon;
  if (icon || status === 'info') return <IconMark icon={icon ?? InfoIcon} />;
  return status && <StatusMark status={status} />;
};

/** The header of a card: a mark, the title below it, and the cross. */
export const ModalHeader = ({
  title,
  status,
  icon,
  showCloseButton = true,
  onClose,
}: HeaderOptions & { onClose: () => void }) => {
  const { t } = useTranslation();
  const isLow = useIsLow();
  // In a low window, the words need the room.
  const isMarked = Boolean(icon || status) && !(title && isLow);
  return (
    <View style={styles.header}>
      {/* Below a mark, the title clears the cross and takes the whole width. */}
      <View style={[styles.titleArea, showCloseButton && !isMarked && styles.besideCross]}>
        {isMarked ? (
          <View style={title ? styles.mark : undefined}>
            <Mark icon={icon} status={status} />
          </View>
        ) : null}
        {title || !isMarked ? (
          <Text role={title ? 'heading' : undefined} variant="P16Bold" testID={AutomationIds.modal.title}>
            {title}
          </Text>
        ) : null}
      </View>
      {showCloseButton ? (
        <IconButton
          icon={XIcon}
          label={t('info.closeButton')}
          onPress={onClose}
          style={styles.cross}
          automationId={AutomationIds.modal.dismiss}
        />
      ) : null}
    </View>
  );
};

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  titleArea: { flex: 1 },
  besideCross: { paddingRight: Sizing.spacer.large },
  mark: { marginBottom: Sizing.spacer.largeBase },
  cross: { position: 'absolute', top: 0, right: 0 },
});
