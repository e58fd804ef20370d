// The share options that a customer holds: a line on the home screen, a list, and the details of each.

import { useNavigation } from '@react-navigation/native';
import ChartLineIcon from 'lucide/dist/esm/icons/chart-line.mjs';
import { StyleSheet, View } from 'react-native';
import { Redirect } from '@/banking/navigation/Redirect';
import { calculateFontSizeForLargeBubble } from '@/banking/payments/amountText';
import { MoneyRow, RowAmount } from '@/banking/statements/MoneyRow';
import { formatDate, formatDateCloseRangeNamely } from '@/core/dates';
import { type Amount, formatDecimal, formatMoney } from '@/core/money/amount';
import { addAmounts, isDecimal } from '@/core/money/decimal';
import { capitalizeFirstLetter } from '@/core/names';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { StockOption } from '@/core/store/profileRecords';
import { useProfileOptionsSelector } from '@/core/store/selectors';
import { testID } from '@/core/testID';
import { uniqueKeys } from '@/core/values';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { Icon } from '@/ui/icons/Icon';
import { Screen } from '@/ui/layout/Screen';
import { LabelValue } from '@/ui/lists/LabelValue';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { Bubble, SmallBubble } from '@/ui/shapes/Bubble';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

/**
 * Both texts arrive ready to show: total is already formatted, and currency is a translated label.
 */
interface RowProps {
  details?: string;
  total: string;
  currency: string;
  onPress: () => void;
}

/**
 * Serves both callers: the home screen leaves details out and gets a single line of text, while
 * the list passes the month of the deadline as a second line.
 */
const OptionsRow = ({ details, total, currency, onPress }: RowProps) => {
  const { t } = useTranslation();
  return (
    <MoneyRow
      isCard
      icon={
        <SmallBubble>
          <Icon icon={ChartLineIcon} tone="interactive" />
        </SmallBubble>
      }
      amount={<RowAmount text={total} currency={currency} />}
      onPress={onPress}
    >
      <Text variant="P16Bold">{t('optionsOverview.title')}</Text>
      {details ? (
        <Text variant="L12Tight" tone="secondary">
          {details}
        </Text>
      ) : null}
    </MoneyRow>
  );
};

/**
 * Shows the total value of one option in a bubble, then its figures and dates as labelled rows. It
 * works from the stockOption it is given and loads nothing itself.
 */
export const OptionDetailsModal = ({ stockOption }: { stockOption: StockOption }) => {
  const { unitValue, unitCurrentValue, unitValueTotal, optionCount } = stockOption;
  const { backgroundPrimaryBlue } = useTheme().colorThemeTokens;
  const { t } = useTranslation();
  // The currency here is the translated label, as in the rows that open this dialog, and not
  // unitValueTotal's own currency. The finished text is kept because the font size in the bubble
  // is calculated from it.
  const total = formatMoney({ value: unitValueTotal.value, currency: t('optionsOverview.currency') });
  // Writes a price per option: the value with three decimals, its own currency, a slash and the
  // translated unit. The no-break space keeps the number and its currency on one line.
  const unitPrice = ({ value, currency }: Amount) =>
    `${formatDecimal(value, 3)}\u00a0${currency}/${t('optionsOverview.amount')}`;
  // The order here is the order on the screen. unitValue and unitCurrentValue may be missing; &&
  // then passes the missing value on instead of calling unitPrice with it, and the rendering below
  // leaves that row out.
  const rows = [
    ['optionDetails.numberOfOptions', `${formatDecimal(optionCount, 0)}\u00a0${t('optionsOverview.amount')}`],
    ['optionDetails.unitValue', unitValue && unitPrice(unitValue)],
    ['optionDetails.unitCurrentValue', unitCurrentValue && unitPrice(unitCurrentValue)],
    ['optionDetails.deadline', formatDate(stockOption.deadlineDate)],
    ['optionDetails.issuance', formatDate(stockOption.issuanceDate)],
    ['optionDetails.publish', formatDate(stockOption.publishDate)],
  ] as const;
  return (
    <View {...testID(AutomationIds.modal.window)}>
      <View style={styles.headline}>
        <Bubble sizeConstant={0.6} opacity={1} color={backgroundPrimaryBlue}>
          <Text
            allowFontScaling={false}
            variant="h2"
            tone="white"
            style={[styles.headlineText, { fontSize: calculateFontSizeForLargeBubble(total) }]}
          >
            {total}
          </Text>
        </Bubble>
      </View>
      {rows.map(([label, value]) =>
        value ? <LabelValue key={label} label={t(label)} value={value} /> : null,
      )}
    </View>
  );
};

/**
 * Returns the function that opens the dialog. The hooks thus run during rendering, and a press
 * handler only calls the result.
 */
const useOptionDetails = () => {
  const { showDialog } = useModalProvider();
  const { t } = useTranslation();
  return (stockOption: StockOption) => {
    void showDialog(() => <OptionDetailsModal stockOption={stockOption} />, {
      title: t('optionsOverview.title'),
    });
  };
};

export const OptionsInfo = () => {
  const options = useProfileOptionsSelector();
  const navigation = useNavigation();
  const showDetails = useOptionDetails();
  const { t } = useTranslation();
  // Without options, first is undefined and nothing is drawn. The hooks stand above this return
  // because React needs them called in the same order on each render.
  const [first, ...others] = options;
  if (!first) return null;

  const values = options.map(({ unitValueTotal }) => unitValueTotal.value);
  // Adds the values up only if each is a decimal number. With 100.00, 50.00 and one unreadable
  // value there is no sum, since 150.00 would pass for the complete total.
  const total = values.every(isDecimal) ? addAmounts(...values) : '';
  // A single option opens its details at once; two or more lead to the list, where one is picked.
  // The currency label below follows the same test.
  const open = () => {
    registerMatomoEvent('Overview', 'Options button click');
    if (others.length > 0) navigation.navigate('OptionsSelectView');
    else showDetails(first);
  };
  return (
    <OptionsRow
      total={formatDecimal(total)}
      currency={t(others.length > 0 ? 'optionsOverview.multiCurrency' : 'optionsOverview.currency')}
      onPress={open}
    />
  );
};

/**
 * Lists the options in the order of the selector. Each row opens its own details in a dialog, so
 * the list stays underneath.
 */
export const OptionsSelectView = () => {
  const options = useProfileOptionsSelector();
  const showDetails = useOptionDetails();
  const { t } = useTranslation();

  // Two identical options serialize to the same text, so the texts go through uniqueKeys before
  // they serve as React keys. The result is read by index and must stay parallel to options.
  const keys = uniqueKeys(options.map((option) => JSON.stringify(option)));

  // The list may be opened by navigation when there is nothing to show, or lose its last option
  // while open; both lead back to the overview tab.
  if (options.length === 0) return <Redirect to="overviewTab" />;
  return (
    <Screen title={t('optionsOverview.title')} contentStyle={styles.list}>
      {options.map((stockOption, index) => (
        <OptionsRow
          key={keys[index]}
          details={capitalizeFirstLetter(
            formatDateCloseRangeNamely(stockOption.deadlineDate, 'MMMM YYYY', undefined, true),
          )}
          total={formatDecimal(stockOption.unitValueTotal.value)}
          currency={t('optionsOverview.currency')}
          onPress={() => showDetails(stockOption)}
        />
      ))}
    </Screen>
  );
};

const styles = StyleSheet.create({
  headline: { alignItems: 'center', marginBottom: Sizing.spacer.largeBase },
  headlineText: { letterSpacing: 0.8 },
  list: { gap: Sizing.spacer.small },
});
