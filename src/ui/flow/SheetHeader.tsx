import ArrowLeftIcon from 'lucide/dist/esm/icons/arrow-left.mjs';
import XIcon from 'lucide/dist/esm/icons/x.mjs';
import { StyleSheet } from 'react-native';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { useSpokenText } from '@/ui/accessibility/spokenTexts';
import { HeaderIconButton, HeaderRow } from '@/ui/headers/HeaderRow';
import { Icon } from '@/ui/icons/Icon';
import { Sizing } from '@/ui/theme/sizing';
import { type OwnQuestion, useBack, useBackStep } from './backSteps';

interface Props {
  title: string;
  /** Returns to the step before. Without it, Back closes the sheet. */
  onBack?: () => void;
  /** Something has been entered that is kept from step to step, and lost with the sheet. */
  hasEntries?: boolean;
  /** Replaces the general question about them. */
  leaveQuestion?: OwnQuestion;
}

/** The header of a flow inside a sheet. Its button and the phone's back key do the same. */
export const SheetHeader = ({ title, onBack, hasEntries, leaveQuestion: question }: Props) => {
  useBackStep({ hasEntries, question });
  useBackStep({ onBack });
  const { goBack, isLocked } = useBack();
  const { t } = useTranslation();
  const spoken = useSpokenText();
  return (
    <HeaderRow
      title={title}
      style={styles.header}
      leftContent={
        <HeaderIconButton
          label={onBack ? spoken('back') : t('info.closeButton')}
          onPress={goBack}
          disabled={isLocked}
          automationId={onBack ? AutomationIds.backArrow : AutomationIds.subScreen.dismiss}
        >
          <Icon icon={onBack ? ArrowLeftIcon : XIcon} />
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
