/*
 * Renders the explanation of the marketing consent as a summary that can be pressed to open and
 * close the fine print below it. The open state lives in the component, so the fine print is
 * collapsed again whenever it is mounted anew.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { openExternalLink } from '@/core/links/links';
import { useTranslation } from '@/i18n/useTranslation';
import { AccordionArrow } from '@/ui/buttons/AccordionButton';
import { Pressable } from '@/ui/buttons/Pressable';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';

/**
 * The order is that of the sentence. The pieces are joined without a separator, so any spaces
 * between them have to be in the translations. The two link pieces are plain text here, because
 * the whole summary is one button.
 */
const summaryPieces = ['prefix', 'link1', 'middle', 'link2', 'suffix'] as const;

/** Explains the marketing consent, with its fine print collapsed. */
export const ActivationConsentDetails = () => {
  const { t } = useTranslation();
  const [isOpen, setOpen] = useState(false);
  return (
    <View>
      <Pressable role="button" aria-expanded={isOpen} onPress={() => setOpen(!isOpen)} style={styles.summary}>
        <Text variant="P14" tone="secondary" style={styles.fill}>
          {summaryPieces.map((piece) => t(`consents.campaigns.details.${piece}`)).join('')}
        </Text>
        <AccordionArrow isOpen={isOpen} />
      </Pressable>
      {isOpen ? (
        <Text variant="P12" tone="secondary">
          {t('consents.campaigns.finePrint.details')}
          <Text
            role="link"
            tone="interactive"
            onPress={() => openExternalLink(t('consents.campaigns.finePrint.linkUrl'))}
          >
            {t('consents.campaigns.finePrint.link')}
          </Text>
        </Text>
      ) : null}
    </View>
  );
};

/**
 * The minimum height keeps a one-line summary tall enough to touch, and `fill` gives the text all
 * the width that the arrow doesn't need.
 */
const styles = StyleSheet.create({
  summary: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.small,
    minHeight: MIN_TOUCH_SIZE,
    marginBottom: Sizing.spacer.small,
  },
  fill: { flex: 1 },
});
