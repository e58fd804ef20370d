// The kinds of deposit that a profile can hold, each with its description.
import SparklesIcon from 'lucide/dist/esm/icons/sparkles.mjs';
import { StyleSheet } from 'react-native';
import {
  getDepositIcon,
  getDepositIconColor,
  getDepositTypeForMatomo,
} from '@/banking/deposits/depositDisplay';
import {
  type DepositListEntry,
  type DepositOpeningOption,
  DepositTypeCode,
} from '@/banking/deposits/depositRecords';
import { DepositExternalLinks } from '@/features/deposits/agreement/DepositExternalLinks';
import { BlockButton, InfoBlockWithChildren } from '@/features/deposits/InfoBlockWithChildren';
import { track } from '@/features/deposits/track';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { Icon } from '@/ui/icons/Icon';
import { useDialogs } from '@/ui/modal/useDialogs';
import { ColorfulLabel } from '@/ui/text/ColorfulLabel';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { getComparedKinds, kindTexts, type OpenableKind, type Viewer } from './tabRules';
import { useDepositsPressed } from './useDepositsPressed';

/**
 * The viewer, the deposits already held and the opening options together decide, in
 * getComparedKinds, which kinds appear and where each can be opened.
 */
interface Props {
  viewer: Viewer;
  deposits: DepositListEntry[];
  options: DepositOpeningOption[];
}

/**
 * Has an entry for each kind that can be opened; a new OpenableKind needs one here too.
 */
const automationIds = {
  [DepositTypeCode.DIGITAL_SAVER]: AutomationIds.coinvale.openCoinvale,
  [DepositTypeCode.CHILD]: AutomationIds.coinvale.openChildDeposit,
  [DepositTypeCode.TERM]: AutomationIds.coinvale.openTermDeposit,
};

/**
 * Returns a bare array of blocks without a wrapper, so the parent has to supply the gaps and side
 * padding.
 */
export const Compare = ({ viewer, deposits, options }: Props) => {
  const openKind = useDepositsPressed();
  const { confirm } = useDialogs();
  const { t } = useTranslation();

  // Opens a kind straight from its card. The event is tracked first, under another text than the
  // one used by the description dialog, so the two ways stay apart in the reports.
  const open = (kind: OpenableKind) => {
    track(`${getDepositTypeForMatomo(kind)} Open button clicked`);
    openKind(kind);
  };

  // Shows the long description and waits for the dialog to close. When the kind can't be opened
  // from there, the dialog has no confirm button and serves for reading only; the close button is
  // there in both cases.
  const describe = async (kind: OpenableKind, canOpen: boolean) => {
    track(`${getDepositTypeForMatomo(kind)} Read more button clicked`);
    const isConfirmed = await confirm({
      icon: getDepositIcon(kind),
      title: t(`deposits.${kindTexts[kind]}.title`),
      details: (
        <>
          <Text variant="P14" style={styles.description}>
            {t(`deposits.${kindTexts[kind]}.modalDescription`)}
          </Text>
          <DepositExternalLinks depositType={kind} />
        </>
      ),
      buttons: canOpen ? 'confirmOnly' : 'none',
      confirmTitle: t('deposits.open'),
      showCloseButton: true,
    });
    // Only a confirmation goes on to open the kind; a dialog that is merely closed ends here, with
    // the reading tracked but no opening.
    if (!isConfirmed) return;
    track(`${getDepositTypeForMatomo(kind)} (description modal) Open button clicked`);
    openKind(kind);
  };

  // The two flags are independent: onCard puts an open button on the card itself, inDescription
  // puts one in the dialog. A kind with neither can still be read about.
  return getComparedKinds(viewer, deposits, options).map(({ kind, onCard, inDescription }) => {
    const title = t(`deposits.${kindTexts[kind]}.title`);
    // Shared by the card's buttons. Their visible titles are the same on each card, so the kind's
    // title goes along to tell them apart, as in "Read more: Term deposit".
    const button = { about: title, automationId: automationIds[kind] };
    // "Read more" is drawn plain when an open button stands beside it, which leaves the emphasis
    // on opening. Only the digital saver carries a tag.
    return (
      <InfoBlockWithChildren
        key={kind}
        title={title}
        icon={getDepositIcon(kind)}
        color={getDepositIconColor(kind)}
        details={t(`deposits.${kindTexts[kind]}.shortDescription`)}
        tag={
          kind === DepositTypeCode.DIGITAL_SAVER && (
            <ColorfulLabel
              title={t('deposits.digitalSaver.info')}
              icon={<Icon icon={SparklesIcon} size={14} tone="inverse" />}
            />
          )
        }
      >
        <BlockButton
          {...button}
          plain={onCard}
          title={t('partners.readMore')}
          onPress={() => describe(kind, inDescription)}
        />
        {onCard ? <BlockButton {...button} title={t('deposits.open')} onPress={() => open(kind)} /> : null}
      </InfoBlockWithChildren>
    );
  });
};

const styles = StyleSheet.create({ description: { marginBottom: Sizing.spacer.medium } });
