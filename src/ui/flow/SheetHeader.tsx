import ArrowLeftIcon from 'lucide-react-native/icons/arrow-left';
import XIcon from 'lucide-react-native/icons/x';
import { StyleSheet } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { useSpokenText } from '@/ui/accessibility/spokenTexts';
import { HeaderIconButton, HeaderRow } from '@/ui/headers/HeaderRow';
import { Icon } from '@/ui/icons/Icon';
import { Sizing } from '@/ui/theme/sizing';

interface Props {
  title: string;
  back?: 'arrow' | 'close';
  onBack: () => void;
  backDisabled?: boolean;
  backAutomationId?: string;
}

/** The header of a flow inside a sheet. */
export const SheetHeader = ({
  title,
  back = 'arrow',
  onBack,
  backDisabled,
  backAutomationId = AutomationIds.backArrow,
}: Props) => {
  const { t } = useTranslation();
  const spoken = useSpokenText();
  return (
    <HeaderRow
      title={title}
      style={styles.header}
      leftContent={
        <HeaderIconButton
          label={back === 'close' ? t('info.closeButton') : spoken('back')}
          onPress={onBack}
          disabled={backDisabled}
          automationId={backAutomationId}
        >
          <Icon icon={back === 'close' ? XIcon : ArrowLeftIcon} />
        </HeaderIconButton>
      }
    />
  );
};

const styles = StyleSheet.create({
  header: {
    marginTop: -Sizing.spacer.largeBase,
    marginBottom: Sizing.spacer.extraSmall,
    paddingHorizontal: Sizing.spacer.small,
  },
});
