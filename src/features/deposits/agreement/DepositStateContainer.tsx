// A deposit's status: the time left or the date that matters, the elapsed share of its term, and its state.

import { StyleSheet, View } from 'react-native';
import {
  alertIcons,
  getDepositIcon,
  getDepositIconColor,
  isEndingInSevenDays,
} from '@/banking/deposits/depositDisplay';
import {
  type DepositAgreement,
  DepositStateCode,
  DepositTypeCode,
  isBeingTerminated,
  isClosed,
  isDepositType,
} from '@/banking/deposits/depositRecords';
import { formatDay, nowInModelFormat } from '@/core/dates';
import { testID } from '@/core/testID';
import { useToday } from '@/i18n/useToday';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { Icon } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { SmallBubble } from '@/ui/shapes/Bubble';
import { ProgressRing } from '@/ui/shapes/ProgressRing';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { formatCount, formatTimeLeft, getDaysToSign, getElapsedShare } from './timeLeft';

type Props = { agreement: DepositAgreement };

/**
 * Not a state of the agreement itself: it replaces 'active' during the last days of the term.
 */
const ending = { label: 'isEnding', tone: 'warning' } as const;
/**
 * Shared by the two approval states, so that they look the same to the customer.
 */
const inApproval = { label: 'waitingConfirmation', tone: 'info' } as const;

/**
 * A tone is also the start of two theme colour names, as 'info' gives `infoBackground` and
 * `infoContent`. A new tone needs both, along with a matching text tone. The order of the entries
 * doesn't matter, as each state appears once.
 */
const stateLabels = [
  { state: DepositStateCode.WAITING_FOR_SIGNATURE, label: 'wait', tone: 'error' },
  { state: DepositStateCode.ACTIVE, label: 'active', tone: 'success' },
  { state: DepositStateCode.CANCELLED, label: 'cancelled', tone: 'error' },
  { state: DepositStateCode.FINISHED, label: 'finished', tone: 'error' },
  { state: DepositStateCode.TERMINATION_ORDERED, label: 'expiring', tone: 'info' },
  { state: DepositStateCode.IN_APPROVAL, ...inApproval },
  { state: DepositStateCode.CHILD_IN_APPROVAL, ...inApproval },
  { state: DepositStateCode.PENDING, label: 'signed', tone: 'success' },
] as const;

const DepositStateIndicator = ({ agreement: { depositState, endDate } }: Props) => {
  const { colorThemeTokens } = useTheme();
  const { t } = useTranslation();
  const today = useToday();
  // Only an active deposit can be ending; one that is cancelled or being terminated keeps its own
  // label however near its end date is.
  const isEnding = depositState === DepositStateCode.ACTIVE && isEndingInSevenDays(endDate, today);
  const look = isEnding ? ending : stateLabels.find(({ state }) => state === depositState);
  // A state without an entry gets no pill instead of a wrong one.
  if (!look) return null;
  return (
    <View style={[styles.pill, { backgroundColor: colorThemeTokens[`${look.tone}Background`] }]}>
      <View style={[styles.dot, { backgroundColor: colorThemeTokens[`${look.tone}Content`] }]} />
      <Text variant="P12Bold" tone={look.tone} {...testID(AutomationIds.deposits.state)}>
        {t(`depositDetails.state.${look.label}`)}
      </Text>
    </View>
  );
};

const DepositIconWithProgress = ({ agreement }: Props) => {
  const { colorThemeTokens } = useTheme();
  const today = useToday();
  const { depositType, depositState, activationDate, endDate } = agreement;
  // Comes before the ring, so that a deposit in either situation shows an alert icon in place of
  // its progress.
  if (isBeingTerminated(agreement) || depositState === DepositStateCode.WAITING_FOR_SIGNATURE) {
    // The condition above leaves two cases: a termination under way is information, while a
    // missing signature calls for action and is shown as an error.
    const tone = isBeingTerminated(agreement) ? 'info' : 'error';
    return (
      <SmallBubble diameter={48} color={colorThemeTokens[`${tone}Background`]}>
        <Icon icon={alertIcons[tone]} tone={tone} />
      </SmallBubble>
    );
  }
  // A closed deposit keeps the icon of its kind but loses the ring, as its progress no longer
  // means anything.
  if (isClosed(agreement))
    return (
      <SmallBubble diameter={48}>
        <Icon icon={getDepositIcon(depositType)} />
      </SmallBubble>
    );
  // The ring fills with the elapsed share of the term: 30 days into a term of 120 make 25 percent.
  return (
    <ProgressRing
      size={50}
      lineWidth={5}
      percentage={getElapsedShare(activationDate, endDate, today)}
      color={getDepositIconColor(depositType)}
      trackColor={colorThemeTokens.backgroundChamp400}
    >
      <Icon icon={getDepositIcon(depositType)} size={22} />
    </ProgressRing>
  );
};

/**
 * Returns a pair of translation key and finished text, or undefined if there is nothing to say, in
 * which case the card shows only icon and pill. `as const` keeps the exact keys, which the typed
 * translation needs.
 */
const getHeadline = (agreement: DepositAgreement, translation: ReturnType<typeof useTranslation>) => {
  const { activationDate, endDate, cancellationDate } = agreement;
  const today = nowInModelFormat();
  switch (agreement.depositState) {
    case DepositStateCode.TERMINATION_ORDERED:
      return ['moneyReceiveDate', formatDay(cancellationDate)] as const;
    case DepositStateCode.WAITING_FOR_SIGNATURE: {
      // The activation day counts too: signing on the 1st for a start on the 3rd leaves 3 days.
      // Once that day has passed the count is 0 and the headline is left out.
      const days = getDaysToSign(activationDate, today);
      // Later it can still be signed, and starts on that day.
      return days > 0 ? (['timeToSign', formatCount(days, 'day', translation)] as const) : undefined;
    }
    case DepositStateCode.PENDING:
      return ['timeToActivation', formatDay(activationDate)] as const;
    case DepositStateCode.CANCELLED:
    case DepositStateCode.FINISHED:
      // An absent date is filtered out before the join, so a deposit without an end date shows one
      // date and no dangling dash.
      return ['period', [activationDate, endDate].filter(Boolean).map(formatDay).join('–')] as const;
    // Covers active deposits, those in approval and any state not named above.
    default: {
      // A child deposit runs for years, so its remaining time is given in years and months rather
      // than in months and days.
      const inYears = isDepositType(agreement, DepositTypeCode.CHILD);
      return ['timeLeft', formatTimeLeft({ endDate, today, inYears }, translation)] as const;
    }
  }
};

/**
 * The translation object is passed on whole, because counted words need the language as well as
 * `t`.
 */
export const DepositStateContainer = ({ agreement }: Props) => {
  const translation = useTranslation();
  const headline = getHeadline(agreement, translation);
  return (
    <Paper style={styles.card}>
      <DepositIconWithProgress agreement={agreement} />
      <View style={styles.body}>
        {headline ? (
          <View>
            <Text variant="P12" tone="secondary">
              {translation.t(`depositDetails.${headline[0]}`)}
            </Text>
            <Text variant="P16Bold">{headline[1]}</Text>
          </View>
        ) : null}
        <DepositStateIndicator agreement={agreement} />
      </View>
    </Paper>
  );
};

/**
 * `flexWrap` lets the pill drop below the headline when the two don't fit side by side.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.medium,
    padding: Sizing.spacer.mediumBase,
  },
  body: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Sizing.spacer.macro,
  },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.extraSmall,
    paddingVertical: Sizing.spacer.macro,
    paddingHorizontal: 10,
    borderRadius: 12,
  },
  dot: { width: 6, height: 6, borderRadius: 3 },
});
