// The balance in an account's bubble. A double tap reveals a hidden balance, and so does one press without a touch.

import { useRef } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { calculateFontSizeForLargeBubble } from '@/banking/payments/amountText';
import { phoneTime } from '@/core/clock';
import { formatDecimal } from '@/core/money/amount';
import { useSelector } from '@/core/store/store';
import { testID } from '@/core/testID';
import { HiddenAmount } from '@/features/accounts/HiddenAmount';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { isPressedWithoutTouch } from '@/ui/accessibility/isPressedWithoutTouch';
import { useSpokenText } from '@/ui/accessibility/spokenTexts';
import { Pressable } from '@/ui/buttons/Pressable';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { Text } from '@/ui/text/Text';

/** In milliseconds. */
const DOUBLE_TAP = 500;

interface Props {
  /** Empty where the bank doesn't say it. */
  balance: string;
  /** The user has chosen to keep balances hidden. */
  blurredBalance: boolean;
  /** The balance is currently hidden. */
  temporaryBlurredBalance: boolean;
  setTemporaryBlurredBalance: (isHidden: boolean) => void;
}

/**
 * The order of cases matters. An empty balance shows the loader during an update and a "no amount"
 * text otherwise; any other string, "0" included, is formatted as money. A known balance therefore
 * stays visible while it is being refreshed.
 */
const Balance = ({ balance }: Pick<Props, 'balance'>) => {
  const isUpdating = useSelector(({ misc }) => misc.balanceUpdating);
  const { t } = useTranslation();
  if (!balance && isUpdating) return <CustomLoader style={styles.loader} />;
  if (!balance) return <Text tone="secondary">{t('statementView.noAmount')}</Text>;
  return (
    <Text
      numberOfLines={1}
      allowFontScaling={false}
      variant="h2"
      align="center"
      style={{ fontSize: calculateFontSizeForLargeBubble(balance) }}
    >
      {formatDecimal(balance)}
    </Text>
  );
};

export const BalanceText = ({
  balance,
  blurredBalance,
  temporaryBlurredBalance,
  setTemporaryBlurredBalance,
}: Props) => {
  // Time of the last unpaired tap, with 0 for none. It is a ref because a first tap changes
  // nothing on screen and needs no render.
  const lastTap = useRef(0);
  const id = testID(AutomationIds.accountBalance);

  const spoken = useSpokenText();

  // The hidden state belongs to the caller; this only asks for the opposite of the value last
  // passed in.
  const turnOver = () => setTemporaryBlurredBalance(!temporaryBlurredBalance);

  // Taps at 10000, 10300 and 10500 turn the balance over once: the second comes 300 after the
  // first and resets the ref to 0, so the third starts a new pair instead of turning it back. A
  // gap of exactly 500 is not a double tap.
  const onPress = (event: GestureResponderEvent) => {
    if (isPressedWithoutTouch(event)) return turnOver();
    const isDouble = phoneTime() - lastTap.current < DOUBLE_TAP;
    lastTap.current = isDouble ? 0 : phoneTime();
    if (isDouble) turnOver();
  };

  // Without the user's choice to hide balances, temporaryBlurredBalance is ignored and nothing can
  // be pressed.
  if (!blurredBalance) {
    return (
      <View style={styles.place} {...id}>
        <Balance balance={balance} />
      </View>
    );
  }
  // The accessibility action calls turnOver directly, past the double-tap timing, and its label
  // names what will happen next, so a hidden balance offers "showAmount".
  return (
    <Pressable
      role="button"
      accessibilityActions={[
        { name: 'activate', label: spoken(temporaryBlurredBalance ? 'showAmount' : 'hideAmount') },
      ]}
      onAccessibilityAction={turnOver}
      onPress={onPress}
      style={styles.place}
      {...id}
    >
      {temporaryBlurredBalance ? <HiddenAmount width={200} height={70} /> : <Balance balance={balance} />}
    </Pressable>
  );
};

/**
 * The height equals that of HiddenAmount, so hiding or revealing the balance doesn't shift what
 * lies below.
 */
const styles = StyleSheet.create({
  place: { height: 70, justifyContent: 'center' },
  loader: { width: 75, height: 75 },
});
