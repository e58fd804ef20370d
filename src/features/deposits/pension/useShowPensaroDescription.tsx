// A pillar's description, from which the data-forwarding consent can be read.
import CheckIcon from 'lucide/dist/esm/icons/check.mjs';
import FileTextIcon from 'lucide/dist/esm/icons/file-text.mjs';
import SproutIcon from 'lucide/dist/esm/icons/sprout.mjs';
import { StyleSheet, View } from 'react-native';
import { track } from '@/features/deposits/track';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { Icon } from '@/ui/icons/Icon';
import { useDialogs } from '@/ui/modal/useDialogs';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useReplaceLinksInMessage } from '@/ui/web/useReplaceLinksInMessage';
import type { PensaroPillar } from './pensaro';

/**
 * What the description can answer. Closing it gives no choice at all, which the hook treats as a
 * refusal.
 */
type Choice = 'start' | 'consent';

/**
 * The numbers complete the translation keys, as in `descriptionModalBullet1Title`. A fourth bullet
 * would need its texts for both pillars.
 */
const bullets = [1, 2, 3] as const;

/**
 * Only reports which of its two links or buttons was pressed; what follows is decided in
 * `useShowPensaroDescription`.
 */
const PensaroModalDetails = ({
  pillar,
  onChoose,
}: {
  pillar: PensaroPillar;
  onChoose: (choice: Choice) => void;
}) => {
  const { replaceLinksInMessage } = useReplaceLinksInMessage();
  const { t } = useTranslation();
  // Cuts the footer at its tags: 'Read <custom>the consent</custom> first.' gives 'Read ', 'the
  // consent' and ' first.'. A translation without the tags lands in `before` as a whole, and the
  // consent link is then empty.
  const [before = '', consent, after = ''] = t('pension.descriptionModalFooter').split(/<\/?custom>/);
  // Ordinary links in the text around the consent get the same underline as the consent link,
  // which answers the modal and opens no address.
  const withLinks = (text: string) => replaceLinksInMessage(text, undefined, styles.link);

  return (
    <View style={styles.content}>
      {bullets.map((bullet) => (
        <View key={bullet} style={styles.bullet}>
          <Icon icon={CheckIcon} size={20} tone="success" />
          <View style={styles.texts}>
            <Text variant="P14Bold">{t(`pension.${pillar}Pillar.descriptionModalBullet${bullet}Title`)}</Text>
            <Text variant="P14">{t(`pension.${pillar}Pillar.descriptionModalBullet${bullet}Details`)}</Text>
          </View>
        </View>
      ))}
      <Text variant="P12" tone="secondary">
        {withLinks(before)}
        <Text role="link" style={styles.link} onPress={() => onChoose('consent')}>
          {consent}
        </Text>
        {withLinks(after)}
      </Text>
      <PrimaryButton title={t('pension.newPillarOpenButton')} handleClick={() => onChoose('start')} />
    </View>
  );
};

/** Resolves with whether the user wants to go on to the partner. */
export const useShowPensaroDescription = () => {
  const { choose, confirm } = useDialogs();
  const { t } = useTranslation();

  // The description and the consent text alternate until the user starts or closes one of them.
  // Only 'start' gives true: approving the consent leads back to the description, by calling this
  // function again, and not on to the partner.
  const showDescription = async (pillar: PensaroPillar): Promise<boolean> => {
    const choice = await choose<Choice>((pick) => <PensaroModalDetails pillar={pillar} onChoose={pick} />, {
      title: t(`pension.${pillar}Pillar.descriptionModalTitle`),
      icon: SproutIcon,
    });
    if (!choice) return false;
    if (choice === 'start') return true;

    track('Show Pensaro consent clicked');
    // Opens after the description has been answered, not on top of it, which is why the
    // description has to be shown anew afterwards.
    const isConfirmed = await confirm({
      buttons: 'confirmOnly',
      icon: FileTextIcon,
      showCloseButton: true,
      title: t('pension.consentModalTitle'),
      details: t('pension.consentModalDetails'),
      confirmTitle: t('pension.consentApprove'),
    });
    // Closing the consent text ends the whole question, so the description doesn't come back.
    if (!isConfirmed) return false;
    track('Pensaro consent back clicked');
    return showDescription(pillar);
  };

  return showDescription;
};

const styles = StyleSheet.create({
  content: { gap: Sizing.spacer.base },
  bullet: { flexDirection: 'row', gap: Sizing.spacer.medium },
  texts: { flex: 1 },
  link: { textDecorationLine: 'underline' },
});
