// One group of waiting payments on a card. An empty group renders nothing.
import { StyleSheet, View } from 'react-native';
import { type Amount, formatMoney } from '@/core/money/amount';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { testID } from '@/core/testID';
import type { PlainTextKey } from '@/i18n/keys';
import { useTranslation } from '@/i18n/useTranslation';
import { Pressable } from '@/ui/buttons/Pressable';
import { Paper } from '@/ui/layout/Paper';
import { RightArrowIcon } from '@/ui/lists/StateWithIcon';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';
import { PaymentRow } from './PaymentRow';
import { type ListedPayment, listKeyOf, type Status } from './paymentLists';

interface Props {
  /**
   * The order counts: when the number of rows is limited, the first ones are shown.
   */
  payments: readonly ListedPayment[];
  status: Status;
  /**
   * Without a title there is no heading row, and so no button to show all, even if
   * `onShowAllPress` is given.
   */
  title?: PlainTextKey;
  /** Without it, all are shown. */
  maxPaymentsVisible?: number;
  /** Offered beside the title, as a count, when some payments are hidden. */
  onShowAllPress?: (status: Status) => void;
  /**
   * Shown as given, not added up from the rows, so it must come from the caller. Null or absent
   * leaves out its row.
   */
  totalAmount?: Amount | null;
  /** The payments are those of a consolidated one. */
  areParts?: boolean;
}

/**
 * The rows get `status` and `areParts` unchanged, so one card can't mix groups, or parts with
 * whole payments.
 */
export const PaymentsContainer = ({
  payments,
  status,
  title,
  maxPaymentsVisible,
  onShowAllPress,
  totalAmount,
  areParts,
}: Props) => {
  const { t } = useTranslation();
  const { backgroundInteractiveBlue } = useTheme().colorThemeTokens;
  // Must stay below the hooks: React needs them called in the same order on each render, also when
  // a list becomes empty or gets its first payment.
  if (payments.length === 0) return null;

  // An undefined end makes `slice` take the whole list. With 5 payments and a limit of 3, three
  // rows are shown and the button's count says 5, not the 2 that are hidden.
  const visible = payments.slice(0, maxPaymentsVisible);
  const heading = title ? t(title) : '';

  // The event carries the translated heading, so its text depends on the user's language.
  const showAll = () => {
    registerMatomoEvent('Payments', 'Show more payments press', heading);
    onShowAllPress?.(status);
  };

  // The total and the heading are separate rows, and either may be missing. The button needs both
  // a handler and hidden payments: with 3 payments and a limit of 3 it stays away.
  return (
    <Paper style={styles.card}>
      {totalAmount ? (
        <View style={styles.header}>
          <Text variant="P16Bold">{`${t('total')} ${formatMoney(totalAmount)}`}</Text>
        </View>
      ) : null}
      {heading ? (
        <View style={styles.header}>
          <Text role="heading" aria-level={2} variant="P16Bold" style={styles.title}>
            {heading}
          </Text>
          {onShowAllPress && payments.length > visible.length ? (
            <Pressable
              role="button"
              onPress={showAll}
              style={({ pressed }) => [styles.more, pressed && styles.pressed]}
              {...testID('more-arrow')}
              aria-label={`${heading}: ${t('paymentsView.list.seeAllButton')} ${payments.length}`}
            >
              <View style={[styles.count, { backgroundColor: backgroundInteractiveBlue }]}>
                <Text variant="P12Bold" tone="inverse">
                  {payments.length}
                </Text>
              </View>
              <RightArrowIcon />
            </Pressable>
          ) : null}
        </View>
      ) : null}
      {visible.map((payment) => (
        <PaymentRow key={listKeyOf(payment)} payment={payment} status={status} isPart={areParts} />
      ))}
    </Paper>
  );
};

/**
 * The header is tall enough to touch, and its negative margin draws the next row closer to make up
 * for that. The count is a circle for a short number, as its radius is half its height, and widens
 * into a pill for a longer one.
 */
const styles = StyleSheet.create({
  card: { paddingHorizontal: Sizing.spacer.base, paddingVertical: Sizing.spacer.small },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.small,
    minHeight: MIN_TOUCH_SIZE,
    marginBottom: -Sizing.spacer.macro,
  },
  title: { flex: 1, paddingVertical: Sizing.spacer.small },
  more: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: MIN_TOUCH_SIZE,
    paddingLeft: Sizing.spacer.small,
  },
  pressed: { opacity: 0.5 },
  count: {
    minWidth: 24,
    height: 24,
    paddingHorizontal: Sizing.spacer.extraSmall,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
