/*
 * Shows a pressable text that opens a dialog explaining the rights of one section. The `topic`
 * picks both the explanation and the dialog's title. Each explanation puts its translation keys
 * together from a shared prefix and a number or a level, and hands them in pairs to one bullet
 * component.
 */
import { StyleSheet, View } from 'react-native';
import type { PlainTextKey } from '@/i18n/keys';
import { useTranslation } from '@/i18n/useTranslation';
import { Pressable } from '@/ui/buttons/Pressable';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { Bullet } from '@/ui/text/Bullet';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';

const TitledBullet = ({ title, text }: { title: PlainTextKey; text: PlainTextKey }) => {
  const { t } = useTranslation();
  return (
    <Bullet>
      <Text variant="P14Bold">{t(title)}</Text>
      {t(text)}
    </Bullet>
  );
};

const LimitsAndUsageRightsMoreInfo = () => {
  const { t } = useTranslation();
  // The prefix is itself the key of the introduction. With an item after it, it names a bullet:
  // item 2 gives `limitsAndUsageRightsMoreInfo2Title` and `limitsAndUsageRightsMoreInfo2`.
  const group = 'settings.limitsAndRights.limitsAndUsageRightsMoreInfo';
  return (
    <View style={styles.explanation}>
      <Text variant="P14">{t(group)}</Text>
      {([1, 2, 3, 4] as const).map((item) => (
        <TitledBullet key={item} title={`${group}${item}Title`} text={`${group}${item}`} />
      ))}
    </View>
  );
};

const AgreementRightsMoreInfo = () => {
  const { t } = useTranslation();
  const kinds = 'settings.limitsAndRights.agreementRightsMoreInfo';
  // The levels borrow the prefix of the other explanation, with a word instead of a number: 'Read'
  // gives `limitsAndUsageRightsMoreInfoReadRightsTitle`. Renaming that group of keys therefore
  // affects both explanations.
  const levels = 'settings.limitsAndRights.limitsAndUsageRightsMoreInfo';
  return (
    <View style={styles.explanation}>
      {([1, 2, 3, 4, 5, 6] as const).map((item) => (
        <TitledBullet key={item} title={`${kinds}${item}Title`} text={`${kinds}${item}`} />
      ))}
      <Text role="heading" aria-level={2} variant="P16Bold">
        {t('settings.limitsAndRights.levelOfRights')}
      </Text>
      {(['No', 'Read', 'Write'] as const).map((level) => (
        <TitledBullet
          key={level}
          title={`${levels}${level}RightsTitle`}
          text={`${levels}${level}RightsDetails`}
        />
      ))}
    </View>
  );
};

/**
 * Each key is also the last part of the dialog title's key, so a new topic needs a text of the
 * same name under `settings.limitsAndRights`.
 */
const explanations = {
  limitsAndUsageRights: LimitsAndUsageRightsMoreInfo,
  agreementRights: AgreementRightsMoreInfo,
};

/** "See more": explains the rights of a section. */
export const MoreInfoButton = ({ topic }: { topic: keyof typeof explanations }) => {
  const { t } = useTranslation();
  const { showDialog } = useModalProvider();
  // The capital letter matters: JSX takes a lower-case tag for a built-in element, not for a
  // variable.
  const Explanation = explanations[topic];

  const explain = () =>
    void showDialog(() => <Explanation />, { title: t(`settings.limitsAndRights.${topic}`) });

  return (
    <Pressable
      role="button"
      onPress={explain}
      style={({ pressed }) => [styles.button, pressed && styles.pressed]}
    >
      <Text variant="P14" tone="interactive">
        {t('settings.limitsAndRights.moreInfo')}
      </Text>
    </Pressable>
  );
};

/**
 * The negative margin lets the button reach into the space around it, so the minimum touch height
 * pushes its neighbours apart less.
 */
const styles = StyleSheet.create({
  button: {
    alignSelf: 'flex-start',
    justifyContent: 'center',
    minHeight: MIN_TOUCH_SIZE,
    marginVertical: -Sizing.spacer.small,
  },
  pressed: { opacity: 0.5 },
  explanation: { gap: Sizing.spacer.medium },
});
