import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { Loan } from '@/core/store/loans';
import { testID } from '@/core/testID';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { ListRow } from '@/ui/lists/ListRow';
import { SmallErrorBubbleWithNot } from '@/ui/shapes/BadgedBubble';
import { SmallBubble } from '@/ui/shapes/Bubble';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { LoanRing, SMALL_RING_SIZE } from './LoanRing';
import { getLoanSubTypeIcon } from './loanIcons';
import { agreementText, debtText, hasDebt, loanTitle, stateText, subTypeOf } from './loanRules';

export const LoanItem = ({ loan }: { loan: Loan }) => {
  const navigation = useNavigation();
  const { t } = useTranslation();
  const isInDebt = hasDebt(loan);
  const IconBubble = isInDebt ? SmallErrorBubbleWithNot : SmallBubble;
  const agreement = agreementText(loan, t, '\n');
  const state = stateText(loan, t);
  const debt = debtText(loan, t);

  const openDetails = () => {
    const { loanId, loanSubTypeTranslation, scheduleNo, scheduleVersion } = loan;
    registerMatomoEvent('Loans', `Loan: "${loanSubTypeTranslation ?? ''}" clicked`);
    navigation.navigate('LoanDetails', {
      loanId,
      loanSubType: subTypeOf(loan),
      scheduleNo,
      scheduleVersion,
    });
  };

  return (
    <ListRow isCard onPress={openDetails} automationId="loan-card">
      <View style={styles.content}>
        {/* Above the ring: beside it there is no room for a long word. */}
        <Text variant="P16Bold" {...testID('loan-type')}>
          {loanTitle(loan)}
        </Text>
        <View style={styles.body}>
          <View style={styles.summary}>
            <IconBubble>
              <Icon icon={getLoanSubTypeIcon(loan)} />
            </IconBubble>
            <View style={styles.texts}>
              {agreement ? (
                <Text variant="P12" tone="secondary" {...testID('agreement-number')}>
                  {agreement}
                </Text>
              ) : null}
              {state ? <Text variant="P12">{state}</Text> : null}
              {debt ? (
                <Text variant="P12Bold" tone={isInDebt ? 'error' : 'primary'} {...testID('debt')}>
                  {debt}
                </Text>
              ) : null}
            </View>
          </View>
          <LoanRing loan={loan} small />
        </View>
      </View>
    </ListRow>
  );
};

export const LoanItemSkeleton = () => {
  const { backgroundChampDefault: color } = useTheme().colorThemeTokens;
  return (
    <Paper style={styles.card}>
      <View style={styles.summary}>
        <SmallBubble />
        <View style={[styles.bar, { backgroundColor: color }]} />
      </View>
      <View style={[styles.emptyRing, { borderColor: color }]} />
    </Paper>
  );
};

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: Sizing.spacer.small, padding: Sizing.spacer.base },
  content: { flex: 1, gap: Sizing.spacer.small },
  body: { flexDirection: 'row', alignItems: 'center', gap: Sizing.spacer.small },
  summary: {
    flex: 1,
    alignSelf: 'stretch',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    gap: Sizing.spacer.medium,
  },
  texts: { alignSelf: 'stretch', gap: Sizing.spacer.micro },
  bar: { width: '70%', height: 32, borderRadius: Sizing.borderRadius.small },
  emptyRing: {
    width: SMALL_RING_SIZE,
    height: SMALL_RING_SIZE,
    borderRadius: SMALL_RING_SIZE,
    borderWidth: 10,
  },
});
