// The home screen's two main actions.

import { useNavigation } from '@react-navigation/native';
import ArrowRightLeftIcon from 'lucide/dist/esm/icons/arrow-right-left.mjs';
import ListIcon from 'lucide/dist/esm/icons/list.mjs';
import { StyleSheet, View } from 'react-native';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { testID } from '@/core/testID';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { Pressable } from '@/ui/buttons/Pressable';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { Bubble } from '@/ui/shapes/Bubble';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

/**
 * What differs between the two buttons; their look and pressed state come from Action.
 */
interface ActionProps {
  title: string;
  icon: IconSource;
  onPress: () => void;
  /**
   * May be left out, as the statement button does; testID is then called with undefined.
   */
  automationId?: string;
}

/**
 * The bubble and the title lie inside one Pressable, so both react to a press and dim together.
 */
const Action = ({ title, icon, onPress, automationId }: ActionProps) => {
  const { backgroundWhiteDefault } = useTheme().colorThemeTokens;
  return (
    <Pressable
      role="button"
      onPress={onPress}
      style={({ pressed }) => [styles.action, pressed && styles.pressed]}
      {...testID(automationId)}
    >
      <Bubble sizeConstant={0.245} opacity={1} shadow="small" color={backgroundWhiteDefault}>
        <Icon icon={icon} size={28} tone="interactive" />
      </Bubble>
      <Text variant="L13Bold">{title}</Text>
    </Pressable>
  );
};

/**
 * Pairs each button with a handler that first records the press and then navigates.
 */
export const OverviewActions = () => {
  const navigation = useNavigation();
  const { t } = useTranslation();
  // Translated once and used twice, as the button's title and as the last value of its analytics
  // event. The reported value therefore follows the language of the app, while the event's first
  // two values stay fixed.
  const [transactions, payment] = [t('main.overview'), t('main.payment')];

  // Opens the Statement screen with isAccountStatement set, the parameter that tells it which kind
  // of statement is wanted.
  const openStatement = () => {
    registerMatomoEvent('Overview', 'Transactions button click', transactions);
    navigation.navigate('Statement', { isAccountStatement: true });
  };
  // Goes to LastPayments without parameters, so that screen gets no account or payment from here.
  const startPayment = () => {
    registerMatomoEvent('Overview', 'Payment button click', payment);
    navigation.navigate('LastPayments');
  };

  return (
    <View style={styles.row}>
      <Action title={transactions} icon={ListIcon} onPress={openStatement} />
      <Action
        title={payment}
        icon={ArrowRightLeftIcon}
        onPress={startPayment}
        automationId={AutomationIds.newPaymentBtn}
      />
    </View>
  );
};

/**
 * The row centres the two actions with a fixed gap, so a longer title widens its own button and
 * shifts both.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: Sizing.spacer.large,
    marginTop: Sizing.spacer.small,
  },
  action: { alignItems: 'center', gap: Sizing.spacer.small },
  pressed: { opacity: 0.5 },
});
