// The layout of all transaction details: the counterparty, the amount in a bubble, and the other fields.

import ZapIcon from 'lucide/dist/esm/icons/zap.mjs';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type AccountReference, getAccountLabel } from '@/banking/accounts/accountSelection';
import { PaymentAmount } from '@/banking/payments/PaymentAmount';
import { PaymentBubble } from '@/banking/payments/PaymentBubble';
import type { Amount } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { useAccountsSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { Screen } from '@/ui/layout/Screen';
import { Facts } from '@/ui/lists/Facts';
import { LabelValue } from '@/ui/lists/LabelValue';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import type { DetailRow } from './transactionRows';

interface HeadingProps {
  /** The counterparty's role: payer or beneficiary. */
  label?: string;
  /**
   * Plain text becomes a level 2 heading. Any other node is rendered as it is, so it has to bring
   * its own heading role.
   */
  title: ReactNode;
  /** Smaller lines under the title. */
  details?: readonly string[];
}

/**
 * An empty label is left out altogether. The detail lines serve as their own React keys, so no two
 * of them may be equal.
 */
const Heading = ({ label, title, details = [] }: HeadingProps) => {
  return (
    <View style={styles.heading}>
      {label ? (
        <Text variant="L13" tone="secondary" align="center">
          {label}
        </Text>
      ) : null}
      {typeof title === 'string' ? (
        <Text role="heading" aria-level={2} variant="P20" align="center">
          {title}
        </Text>
      ) : (
        title
      )}
      {details.map((line) => (
        <Text key={line} variant="L13" tone="secondary" align="center">
          {line}
        </Text>
      ))}
    </View>
  );
};

interface Props extends HeadingProps {
  /** The counterparty's name, for the initials. */
  name?: string | null;
  /** In place of the initials. */
  icon?: IconSource;
  /**
   * Puts the letter H in the bubble, whether or not an icon is given too.
   */
  isSavingsDeposit?: boolean;
  /**
   * With an empty value, the bubble says that there is no amount where the currency would stand.
   * An empty currency falls back to the system's.
   */
  amount: Amount;
  /**
   * Only the prefix of the amount. It isn't derived from isIncome, which sets the bubble's
   * direction, so a caller has to keep the two in agreement.
   */
  sign?: '+' | '-' | '';
  isIncome?: boolean;
  hasFailed?: boolean;
  /**
   * Null leaves out the line with the customer's own account.
   */
  account: AccountReference | null;
  /**
   * Labels are used as React keys, so each may occur only once among the rows.
   */
  rows: readonly DetailRow[];
  headerAction?: ReactNode;
  /** The button pinned under the page. */
  children?: ReactNode;
}

/**
 * The panes decide what is shown and this one only where: the heading on top, the bubble with
 * currency, amount and own account below it, then the rows. The defaults describe a neutral
 * outgoing payment: no sign, not income, not failed.
 */
export const TransactionDetailsPane = ({
  label,
  title,
  details,
  name,
  icon,
  isSavingsDeposit = false,
  amount,
  sign = '',
  isIncome = false,
  hasFailed = false,
  account,
  rows,
  headerAction,
  children,
}: Props) => {
  // Needed for the label of the customer's own account, which is looked up by number and currency.
  const accounts = useAccountsSelector();
  const { t } = useTranslation();
  const { backgroundInteractiveLight } = useTheme().colorThemeTokens;
  // False for a savings deposit even if it has an icon, because the H is drawn instead and the
  // light ground is meant for icons.
  const showsIcon = icon !== undefined && !isSavingsDeposit;

  // The savings letter wins over the icon. With neither, the result is undefined and the bubble is
  // left with the name for its initials.
  const getIcon = () => {
    if (isSavingsDeposit)
      return (
        <Text aria-hidden variant="P20Bold" tone="white">
          H
        </Text>
      );
    return icon && <Icon icon={icon} size={32} tone="interactive" />;
  };

  return (
    <Screen right={headerAction} footer={children} contentStyle={styles.page}>
      <Heading label={label} title={title} details={details} />
      <View style={styles.bubble}>
        <PaymentBubble
          name={name ?? undefined}
          icon={getIcon()}
          // As in the list: on the initials' ground, a wallet's mark would read as one of them.
          color={showsIcon ? backgroundInteractiveLight : undefined}
          paymentOut={!isIncome}
          failure={hasFailed}
        >
          <Text variant="L13" tone="secondary" align="center">
            {amount.value ? amount.currency || systemCurrency : t('statementView.noAmount')}
          </Text>
          <PaymentAmount amount={amount.value} staticPrefix={sign} />
          {account ? (
            <Text variant="L13" tone="secondary" align="center">
              {getAccountLabel(accounts, account.accountNumber, account.currency)}
            </Text>
          ) : null}
        </PaymentBubble>
      </View>
      <Facts>
        {rows.map(({ isInstant, ...row }) => (
          <LabelValue
            key={row.label}
            {...row}
            icon={isInstant ? <Icon icon={ZapIcon} size={16} tone="interactive" /> : undefined}
          />
        ))}
      </Facts>
    </Screen>
  );
};

const styles = StyleSheet.create({
  page: { gap: Sizing.spacer.largeBase },
  heading: { alignItems: 'center', paddingHorizontal: Sizing.spacer.base },
  bubble: { alignItems: 'center' },
});
