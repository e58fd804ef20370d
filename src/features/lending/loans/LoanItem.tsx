/*
 * Draws a loan or a lease as a card in the loans list, together with the placeholder that stands
 * in for it while the list loads. The texts come from the rules in loanRules, and a text that is
 * empty for this loan leaves no line behind. The ring beside them is LoanRing in its small size.
 * Pressing the card reports the click and opens the details screen with the parameters by which
 * useLoanDetails picks its source. Card and placeholder share their styles, so their layouts
 * should be changed together.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { Loan } from '@/core/store/loans';
import { testID } from '@/core/testID';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon } from '@/ui/icons/Icon';
import { ListRow } from '@/ui/lists/ListRow';
import { SmallErrorBubbleWithNot } from '@/ui/shapes/BadgedBubble';
import { SmallBubble } from '@/ui/shapes/Bubble';
import { Text } from '@/ui/text/Text';
import { IS_NARROW, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { LoanRing, SMALL_RING_SIZE } from './LoanRing';
import { getLoanSubTypeIcon } from './loanIcons';
import { agreementText, debtText, hasDebt, loanTitle, stateText, subTypeOf } from './loanRules';

/** Beside the ring, such a word has room only in a smaller font. */
const LONG_WORD = /\S{13}/;
/**
 * For titles that LONG_WORD matches, meaning 13 characters in a row without a space. A title whose
 * longest word has 12 keeps P16Bold. A narrow screen gets a font one step smaller still.
 */
const SMALL_TITLE = IS_NARROW ? 'P12Bold' : 'P14Bold';

export const LoanItem = ({ loan }: { loan: Loan }) => {
  const navigation = useNavigation();
  const { t } = useTranslation();
  const isInDebt = hasDebt(loan);
  // The bubble and the debt text's tone follow the same flag, so the icon and the text can't
  // disagree about whether the loan is in debt.
  const IconBubble = isInDebt ? SmallErrorBubbleWithNot : SmallBubble;
  const title = loanTitle(loan);
  // The last argument is a line break, as the card's column is narrow beside the ring.
  const agreement = agreementText(loan, t, '\n');
  const state = stateText(loan, t);
  const debt = debtText(loan, t);

  // The schedule fields are passed on as they are. On a loan without a schedule number it stays
  // undefined, and that is how useLoanDetails tells a loan from a lease, so don't default it to an
  // empty string here.
  const openDetails = () => {
    const { loanId, loanSubTypeTranslation, scheduleNo, scheduleVersion } = loan;
    // The translated subtype is used for the report, not the card's title. A missing one is
    // reported as empty quotes.
    registerMatomoEvent('Loans', `Loan: "${loanSubTypeTranslation ?? ''}" clicked`);
    navigation.navigate('LoanDetails', {
      loanId,
      loanSubType: subTypeOf(loan),
      scheduleNo,
      scheduleVersion,
    });
  };

  return (
    <ListRow isCard onPress={openDetails} automationId="loan-card" style={styles.card}>
      <View style={styles.content}>
        <View style={styles.summary}>
          <IconBubble>
            <Icon icon={getLoanSubTypeIcon(loan)} />
          </IconBubble>
          <View style={styles.texts}>
            <Text variant={LONG_WORD.test(title) ? SMALL_TITLE : 'P16Bold'} {...testID('loan-type')}>
              {title}
            </Text>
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
    </ListRow>
  );
};

/**
 * Has no onPress, so it can't be opened. The bar takes the place of the texts and the bordered
 * circle that of the ring.
 */
export const LoanItemSkeleton = () => {
  const { backgroundChampDefault: color } = useTheme().colorThemeTokens;
  return (
    <ListRow isCard style={[styles.card, styles.withoutArrow]}>
      <View style={styles.content}>
        <View style={styles.summary}>
          <SmallBubble />
          <View style={[styles.bar, { backgroundColor: color }]} />
        </View>
        <View style={[styles.emptyRing, { borderColor: color }]} />
      </View>
    </ListRow>
  );
};

/**
 * The empty ring takes its size from SMALL_RING_SIZE, and its border of 10 equals the line width
 * that LoanRing uses for the small ring. Change them together, or the ring will jump when the
 * loans replace the placeholder. In the summary, a basis of 100 with grow and shrink lets the
 * texts take the width that the ring leaves.
 */
const styles = StyleSheet.create({
  card: { gap: Sizing.spacer.small },
  withoutArrow: { paddingRight: Sizing.spacer.base + 20 + Sizing.spacer.small },
  // In a zoomed page the ring goes below the texts.
  content: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: Sizing.spacer.macro,
  },
  summary: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 100,
    alignSelf: 'stretch',
    alignItems: 'flex-start',
    justifyContent: 'space-between',
    gap: Sizing.spacer.medium,
  },
  texts: { alignSelf: 'stretch', gap: Sizing.spacer.micro },
  bar: { width: '70%', height: 58, borderRadius: Sizing.borderRadius.small },
  emptyRing: {
    width: SMALL_RING_SIZE,
    height: SMALL_RING_SIZE,
    borderRadius: SMALL_RING_SIZE,
    borderWidth: 10,
  },
});
