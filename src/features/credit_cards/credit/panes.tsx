// The parts that the credit screens of a credit card and of the loyalty card have in common.
import BadgePercentIcon from 'lucide/dist/esm/icons/badge-percent.mjs';
import PercentIcon from 'lucide/dist/esm/icons/percent.mjs';
import PlusIcon from 'lucide/dist/esm/icons/plus.mjs';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CreditCardDetails } from '@/banking/cards/cardApi';
import { formatDate, toCalendarDay } from '@/core/dates';
import { formatMoney, formatRate } from '@/core/money/amount';
import { useTranslation } from '@/i18n/useTranslation';
import { Paper } from '@/ui/layout/Paper';
import { LabelValue } from '@/ui/lists/LabelValue';
import { ValueRow } from '@/ui/lists/ValueRow';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

const TEXTS = 'creditCard.creditSettings';

/**
 * Shared with `RepaymentModeSelect`, which stacks its options with this gap.
 */
export const paneStyles = StyleSheet.create({ column: { gap: Sizing.spacer.small } });

/** The rows under a pane's `ValueRow`. */
export const PaneRows = ({ children }: { children: ReactNode }) => (
  <View style={styles.rows}>{children}</View>
);

/**
 * The background comes from the theme, which is known only while rendering, so it can't sit in the
 * stylesheet. The text is black in every theme.
 */
const Highlight = ({ children }: { children: string }) => (
  <View style={[styles.highlight, { backgroundColor: useTheme().colorThemeTokens.warningContent }]}>
    <Text variant="P14Bold" tone="black">
      {children}
    </Text>
  </View>
);

/**
 * The caller's props are spread first, so the icon, text and test ID set after them can't be
 * overridden. `loading` goes straight to the row.
 */
export const WideCreditPaymentButton = (props: { onPress: () => void; loading?: boolean }) => (
  <ValueRow
    {...props}
    icon={PlusIcon}
    value={useTranslation().t('ovCard.creditSettings.payToCreditAccountButton')}
    valueTone="interactive"
    automationId="to-card-btn"
  />
);

/**
 * The campaign fields are optional, so an object that has no campaign can be passed as it is.
 */
type Terms = Pick<CreditCardDetails, 'loanInterestRate' | 'loanInterestFreePeriod'> &
  Partial<Pick<CreditCardDetails, 'loanInterestRateHasCampaign' | 'loanInterestRateCampaign'>>;

/** `terms` is a credit card's details, or a loyalty card. */
export const InterestPane = ({ terms }: { terms: Terms }) => {
  const { t } = useTranslation();
  const rate = formatRate(terms.loanInterestRate);
  // Falsy without a campaign, or when its rate formats to nothing; the contract rate then takes
  // the highlight alone. With a campaign of 9,90% on a contract of 19,90%, the first is
  // highlighted and the second struck through beneath it. When neither rate has a text, no badge
  // is drawn, which avoids an empty coloured box.
  const campaignRate = terms.loanInterestRateHasCampaign && formatRate(terms.loanInterestRateCampaign);
  // Zero days hides the row just as a missing period does, so no interest-free period of 0 days is
  // announced.
  const days = terms.loanInterestFreePeriod;
  return (
    <Paper>
      <ValueRow
        icon={PercentIcon}
        value={t(`${TEXTS}.interest.title`)}
        hint={t(`${TEXTS}.interest.details`)}
        right={
          <View>
            {campaignRate || rate ? <Highlight>{campaignRate || rate}</Highlight> : null}
            {campaignRate ? (
              <Text variant="P12" tone="secondary" align="center" style={styles.struck}>
                {rate}
              </Text>
            ) : null}
          </View>
        }
      />
      {days ? (
        <PaneRows>
          <LabelValue
            label={t(`${TEXTS}.interest.interestFeePeriodLabel`)}
            value={t(`${TEXTS}.interest.interestFeePeriodValue`, { days })}
          />
        </PaneRows>
      ) : null}
    </Paper>
  );
};

/**
 * Shows the discounted monthly fee as a bare row without a `Paper`, unlike `InterestPane`, so the
 * surrounding panel is up to the caller. It doesn't check whether a campaign exists; the caller
 * decides when to render it.
 */
export const MonthlyChargesPane = ({ details }: { details: CreditCardDetails }) => {
  const { t } = useTranslation();
  // An empty date passes through as the hint, which leaves out the sentence rather than showing it
  // with a gap where the end date belongs.
  const date = formatDate(toCalendarDay(details.cardMonthlyChargesCampaignTo));
  return (
    <ValueRow
      icon={BadgePercentIcon}
      value={t(`${TEXTS}.monthlyCharges.title`)}
      hint={date && t(`${TEXTS}.monthlyCharges.details`, { date })}
      right={<Highlight>{formatMoney(details.cardMonthlyChargesCampaign)}</Highlight>}
    />
  );
};

/**
 * `rows` has no top padding because it continues the `ValueRow` above it.
 */
const styles = StyleSheet.create({
  rows: { paddingHorizontal: Sizing.spacer.base, paddingBottom: Sizing.spacer.macro },
  highlight: {
    paddingHorizontal: Sizing.spacer.small,
    paddingVertical: Sizing.spacer.micro,
    borderRadius: Sizing.borderRadius.small,
  },
  struck: { marginTop: Sizing.spacer.micro, textDecorationLine: 'line-through' },
});
