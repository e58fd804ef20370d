// The documents of a kind of deposit.
import ArrowUpRightIcon from 'lucide/dist/esm/icons/arrow-up-right.mjs';
import ScaleIcon from 'lucide/dist/esm/icons/scale.mjs';
import { StyleSheet } from 'react-native';
import { DepositTypeCode } from '@/banking/deposits/depositRecords';
import { openExternalLink } from '@/core/links/links';
import { useTranslation } from '@/i18n/useTranslation';
import { AccordionButton } from '@/ui/buttons/AccordionButton';
import { Pressable } from '@/ui/buttons/Pressable';
import { Icon } from '@/ui/icons/Icon';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';

/**
 * Shown in this order. Each name is also part of two translation keys, one for the title and one
 * with "Link" added for the address.
 */
const documents = ['depositorInfo', 'agreementGeneralTerms', 'priceList'] as const;

/**
 * Maps type codes to the part of the translation key that differs between kinds. A code that isn't
 * listed counts as a term deposit.
 */
const kinds: Record<number, 'savingsDeposit' | 'digitalSaver' | 'childDeposit'> = {
  [DepositTypeCode.SAVINGS]: 'savingsDeposit',
  [DepositTypeCode.DIGITAL_SAVER]: 'digitalSaver',
  [DepositTypeCode.CHILD]: 'childDeposit',
};

type Props = { depositType: string | number };

export const DepositExternalLinks = ({ depositType }: Props) => {
  const { t } = useTranslation();
  // `Number` makes '7' and 7 find the same entry. Text that isn't a number becomes NaN, finds none
  // and also ends up as 'termDeposit'.
  const kind = kinds[Number(depositType)] ?? 'termDeposit';
  // The address comes from the translations, so it can differ by language. The links are returned
  // without a wrapper, and the parent arranges them.
  return documents.map((name) => (
    <Pressable
      key={name}
      role="link"
      onPress={() => openExternalLink(t(`depositDetails.terms.${kind}.${name}Link`))}
      style={({ pressed }) => [styles.link, pressed && styles.pressed]}
    >
      <Text variant="P14Bold" tone="interactive" style={styles.title}>
        {t(`depositDetails.terms.${kind}.${name}`)}
      </Text>
      <Icon icon={ArrowUpRightIcon} size={18} tone="interactive" />
    </Pressable>
  ));
};

export const DepositTerms = ({ depositType }: Props) => (
  <AccordionButton
    title="depositDetails.termsTitle"
    icon={<Icon icon={ScaleIcon} size={20} />}
    bubbleDiameter={40}
    details={<DepositExternalLinks depositType={depositType} />}
  />
);

/**
 * The minimum height keeps a single line of text easy to hit with a finger.
 */
const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', gap: Sizing.spacer.small, minHeight: MIN_TOUCH_SIZE },
  title: { flex: 1 },
  pressed: { opacity: 0.5 },
});
