/*
 * Draws one payment of a bulk list and, below an opened consolidated one, the payments that it
 * consists of. The row keeps no state: the screen tells it what is selected and expanded, and
 * hears of presses through two callbacks, one for the checkbox and one for the rest of the row.
 * The inner payments are queried by a component that is mounted only while the row is expanded, so
 * a closed row asks the bank for nothing.
 */
import { StyleSheet, View } from 'react-native';
import { PayeeAvatar } from '@/banking/payments/PayeeAvatar';
import { type ListedPayment, shortenedDescription, toListedPayment } from '@/banking/payments/paymentLists';
import { GetJointPaymentItemsByReferenceDocument } from '@/banking/payments/paymentLists.generated';
import { RowAmount } from '@/banking/statements/MoneyRow';
import { formatDate } from '@/core/dates';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { formatDecimal, formatMoney, isPositive } from '@/core/money/amount';
import { useAuthenticatedNameSelector } from '@/core/store/selectors';
import { useToday } from '@/i18n/useToday';
import { useTranslation } from '@/i18n/useTranslation';
import { Pressable } from '@/ui/buttons/Pressable';
import { BulletListLoader } from '@/ui/feedback/BulletListLoader';
import { QueryView } from '@/ui/feedback/QueryView';
import { Checkbox } from '@/ui/form/Checkbox';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { detailLines, isSelectable, nameWithAmount, rowTitle } from './bulkRules';

/**
 * Takes the tone of its parent row, so the inner payments of a muted payment are muted with it.
 */
const JointItems = ({ id, tone }: { id: string; tone: 'primary' | 'secondary' }) => {
  const { colorThemeTokens } = useTheme();
  const query = useBankQuery(GetJointPaymentItemsByReferenceDocument, {
    variables: { id },
    // Brings the inner payments into the shape of the listed ones. A null list from the bank
    // becomes undefined here instead of throwing.
    select: (data) => data.getJointPaymentItemsByReference?.map(toListedPayment),
  });
  // The third text falls back to the reference when the shortened description is empty, so a
  // payment with either of them still says what it is for.
  return (
    <View style={styles.items}>
      <QueryView query={query} skeleton={<BulletListLoader />}>
        {(items) =>
          items.map((item) => (
            <View
              key={item.id}
              style={[styles.summary, styles.item, { borderColor: colorThemeTokens.borderChamp300 }]}
            >
              <View style={styles.texts}>
                <Text variant="P14" tone={tone}>
                  {item.beneficiaryName}
                </Text>
                <Text variant="P12" tone="secondary">
                  {item.beneficiaryAccount.accountNumber}
                </Text>
                <Text variant="P12" tone="secondary" numberOfLines={1}>
                  {shortenedDescription(item.description) || item.beneficiaryReference}
                </Text>
              </View>
              <Text variant="P14" tone={tone}>
                {formatMoney(item.amount)}
              </Text>
            </View>
          ))
        }
      </QueryView>
    </View>
  );
};

interface Props {
  payment: ListedPayment;
  isSelected: boolean;
  /** Set only for a consolidated payment. */
  isExpanded?: boolean;
  /** The user can't confirm it. */
  isMuted: boolean;
  /**
   * Applies to the whole list, as the screen derives it from the status and not from the payment.
   */
  showsDueDate: boolean;
  /** Not given where none of the list can be selected. */
  onToggle?: () => void;
  /**
   * A press outside the checkbox. The screen decides whether it opens the payment or expands the
   * row.
   */
  onPress: () => void;
}

export const BulkPaymentRow = ({
  payment,
  isSelected,
  isExpanded,
  isMuted,
  showsDueDate,
  onToggle,
  onPress,
}: Props) => {
  const { t } = useTranslation();
  const today = useToday();
  const userName = useAuthenticatedNameSelector();
  const { id, amount, charges, dueDate, beneficiaryName } = payment;
  // Muting only changes the colour of the texts. Whether the checkbox can be used is a separate
  // question, answered by `isSelectable`.
  const tone = isMuted ? 'secondary' : 'primary';

  // The checkbox and the avatar share one place, so a list without selection shows avatars. An
  // ordinary payment leaves `isExpanded` undefined, which keeps the expanded state away from
  // screen readers. The detail lines use their own text as key and so must differ from each other
  // within a payment. A due date turns red only once it lies before today: a payment due today is
  // still in the ordinary tone.
  return (
    <>
      <View style={styles.row}>
        {onToggle ? (
          <Checkbox
            theme="circle"
            seablue
            label={nameWithAmount(payment)}
            checked={isSelected}
            onToggle={onToggle}
            disabled={!isSelectable(payment)}
          />
        ) : (
          <PayeeAvatar name={beneficiaryName} />
        )}
        <Pressable
          role="button"
          aria-expanded={isExpanded}
          onPress={onPress}
          style={({ pressed }) => [styles.summary, styles.texts, pressed && styles.pressed]}
        >
          <View style={styles.texts}>
            <Text variant="P14" tone={tone}>
              {rowTitle(payment)}
            </Text>
            {detailLines(payment, { isExpanded: isExpanded ?? false, userName }, t).map((line) => (
              <Text key={line} variant="P12" tone="secondary" numberOfLines={2}>
                {line}
              </Text>
            ))}
            {isPositive(charges) && (
              <Text variant="P12" tone="secondary">
                {`${t('paymentConfirmForm.fee')} ${formatMoney(charges)}`}
              </Text>
            )}
            {showsDueDate && (
              <Text variant="P12" tone={dueDate < today ? 'error' : 'secondary'}>
                {`${t('paymentsView.dueDate')} ${formatDate(dueDate)}`}
              </Text>
            )}
          </View>
          <RowAmount text={formatDecimal(amount.value)} currency={amount.currency} tone={tone} />
        </Pressable>
      </View>
      {isExpanded && <JointItems id={id} tone={tone} />}
    </>
  );
};

/**
 * `texts` is used twice: it lets the pressable fill the row beside the checkbox, and the text
 * column fill what the amount leaves free.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Sizing.spacer.medium },
  summary: { flexDirection: 'row', gap: Sizing.spacer.medium, paddingVertical: Sizing.spacer.small },
  texts: { flex: 1 },
  pressed: { opacity: 0.5 },
  items: { paddingLeft: Sizing.spacer.large + Sizing.spacer.macro },
  item: { borderTopWidth: StyleSheet.hairlineWidth },
});
