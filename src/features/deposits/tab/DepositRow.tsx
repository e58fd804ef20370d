// One deposit of the list. A press opens it.
import { useNavigation } from '@react-navigation/native';
import PlusIcon from 'lucide/dist/esm/icons/plus.mjs';
import SparklesIcon from 'lucide/dist/esm/icons/sparkles.mjs';
import { StyleSheet, View } from 'react-native';
import {
  alertIcons,
  getDepositAlert,
  getDepositIcon,
  getDepositIconColor,
  getDepositTitle,
  getDepositTypeForMatomo,
  getDetailsText,
} from '@/banking/deposits/depositDisplay';
import {
  type DepositListEntry,
  DepositStateCode,
  DepositTypeCode,
  isClosed,
  isDepositType,
} from '@/banking/deposits/depositRecords';
import { decimalOf, formatMoney, formatRate, isPositive } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { testID } from '@/core/testID';
import type { Translate } from '@/i18n/keys';
import { useToday } from '@/i18n/useToday';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { Icon } from '@/ui/icons/Icon';
import { ListRow } from '@/ui/lists/ListRow';
import { SmallBubble } from '@/ui/shapes/Bubble';
import { ColorfulLabel, LabelSize } from '@/ui/text/ColorfulLabel';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

/**
 * Invites the customer to set a goal; DepositRow shows it in place of the goal when a saver has
 * none. It has no press handler of its own, so a press counts for the whole row.
 */
const DigitalSaverAddNameLabel = () => {
  const { backgroundGrapeLight } = useTheme().colorThemeTokens;
  const { t } = useTranslation();
  return (
    <View style={[styles.tag, { backgroundColor: backgroundGrapeLight }]}>
      <Icon icon={PlusIcon} size={14} tone="black" />
      <Text variant="P12Bold" tone="black">
        {t('deposits.addGoal')}
      </Text>
    </View>
  );
};

const isSaver = (deposit: DepositListEntry) => isDepositType(deposit, DepositTypeCode.DIGITAL_SAVER);

/** What a row shows in bold, and its label. */
export const getRowTexts = (deposit: DepositListEntry, t: Translate, isPartial?: boolean) => {
  const { depositBalance } = deposit;
  // In a partial answer a missing balance may be one that failed to load, so it isn't treated as
  // zero. In a complete answer a missing balance goes through decimalOf like any other.
  const isUnread = isPartial && !depositBalance;
  // An unread balance stays undefined all the way to formatMoney, which keeps the row from
  // claiming 0,00 EUR.
  const saved = isUnread ? undefined : { value: decimalOf(depositBalance), currency: systemCurrency };
  // For a saver the bold sum is the balance, because its depositAmount holds the goal; the other
  // kinds show depositAmount itself. An empty name falls back to the title of the type, just as a
  // missing one does.
  return {
    title: deposit.depositName || t(getDepositTitle(deposit.depositType)),
    amount: formatMoney(isSaver(deposit) ? saved : deposit.depositAmount),
    offer: deposit.specialOffer ? t('deposits.specialOffer') : undefined,
  };
};

/**
 * Both flags come from the list: one from how completely the query was answered, the other from
 * the room there is.
 */
interface Props {
  deposit: DepositListEntry;
  /** What is missing may only be unreadable. */
  isPartial?: boolean;
  /** The figures stand beside the texts, not below them. */
  hasColumns: boolean;
}

export const DepositRow = ({ deposit, isPartial, hasColumns }: Props) => {
  const navigation = useNavigation();
  const { colorThemeTokens } = useTheme();
  const { t } = useTranslation();

  const { depositId, depositType, depositState, depositAmount } = deposit;
  const hasEnded = isClosed(deposit);
  // A saver counts as ended as soon as its termination is ordered, before it is closed. Such a row
  // shows no goal and can't be pressed.
  const isEndedSaver =
    isSaver(deposit) && (hasEnded || depositState === DepositStateCode.TERMINATION_ORDERED);
  // The goal line is for running savers only. In a partial answer a missing depositAmount could be
  // either an unset goal or an unread one, so neither the goal nor the invitation to add one is
  // shown, and the general details text takes their place.
  const showsGoal =
    isSaver(deposit) &&
    !isEndedSaver &&
    depositState !== DepositStateCode.WAITING_FOR_SIGNATURE &&
    !(isPartial && !depositAmount);
  const { title, amount, offer } = getRowTexts(deposit, t, isPartial);
  // When set, the alert replaces the icon, its tone and the bubble's colour, and makes the details
  // text bold in the same tone.
  const alert = getDepositAlert(deposit, useToday());

  // Tracks the press, then picks the screen by type. A child deposit has its own screen only once
  // approved and while not closed; before and after that it opens the general details, as the
  // remaining types do.
  const open = () => {
    registerMatomoEvent(
      isSaver(deposit) ? 'Savings' : 'Deposits',
      `${getDepositTypeForMatomo(depositType)} agreement clicked`,
    );
    if (isSaver(deposit)) navigation.navigate('DigitalSaverOverview', { agreementId: depositId });
    else if (
      isDepositType(deposit, DepositTypeCode.CHILD) &&
      depositState !== DepositStateCode.CHILD_IN_APPROVAL &&
      !hasEnded
    )
      navigation.navigate('ChildDepositDetailsView', { id: depositId });
    else navigation.navigate('DepositDetailsView', { agreementId: depositId });
  };

  const name = (
    <Text variant="P14Bold" style={styles.text} {...testID(AutomationIds.term.depositType)}>
      {title}
    </Text>
  );
  // There are three cases. A running saver without a positive goal gets the invitation; with a
  // goal of 1500 it reads "Goal 1 500,00 EUR"; anything else gets the text from getDetailsText.
  const details = (
    <View style={styles.text}>
      {showsGoal && !isPositive(depositAmount) ? (
        <DigitalSaverAddNameLabel />
      ) : (
        <Text
          variant={alert ? 'P12Bold' : 'P12'}
          tone={alert ?? 'secondary'}
          {...testID(AutomationIds.term.depositAgreementInfo)}
        >
          {showsGoal ? `${t('deposits.goal')} ${formatMoney(depositAmount)}` : getDetailsText(deposit, t)}
        </Text>
      )}
    </View>
  );
  const sum = <Text variant="P14Bold">{amount}</Text>;
  // A special offer takes the place of the interest rate, so the two are never shown together.
  const rate = offer ? (
    <ColorfulLabel
      size={LabelSize.SMALL}
      title={offer}
      icon={<Icon icon={SparklesIcon} size={12} tone="inverse" />}
    />
  ) : (
    <Text variant="P12" tone="secondary">
      {formatRate(deposit.interestRate)}
    </Text>
  );

  // The same four pieces are laid out in two ways. With columns, the sum stands beside the name
  // and the rate beside the details; without them, the sum and rate share a line below the texts,
  // which may wrap.
  return (
    <ListRow onPress={isEndedSaver ? undefined : open}>
      <View style={styles.row}>
        <SmallBubble
          diameter={40}
          color={alert ? colorThemeTokens[`${alert}Background`] : getDepositIconColor(depositType)}
        >
          <Icon
            icon={alert ? alertIcons[alert] : getDepositIcon(depositType)}
            size={20}
            tone={alert ?? 'black'}
          />
        </SmallBubble>
        <View style={styles.content}>
          {hasColumns ? (
            <>
              <View style={styles.line}>
                {name}
                {sum}
              </View>
              <View style={styles.line}>
                {details}
                {rate}
              </View>
            </>
          ) : (
            <>
              {name}
              {details}
              <View style={[styles.line, styles.wrapping]}>
                {sum}
                {rate}
              </View>
            </>
          )}
        </View>
      </View>
    </ListRow>
  );
};

/**
 * The content starts from a basis of 100 and grows to fill the line. When that much no longer fits
 * beside the icon, flexWrap moves it below. The texts grow too, which pushes the figures to the
 * far edge.
 */
const styles = StyleSheet.create({
  // In a zoomed page the texts go below the icon.
  row: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: Sizing.spacer.medium },
  content: { flexGrow: 1, flexShrink: 1, flexBasis: 100, gap: Sizing.spacer.micro },
  line: { flexDirection: 'row', alignItems: 'center', gap: Sizing.spacer.small },
  wrapping: { flexWrap: 'wrap', rowGap: 0 },
  text: { flexGrow: 1, flexShrink: 1 },
  tag: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.micro,
    paddingVertical: Sizing.spacer.micro,
    paddingHorizontal: Sizing.spacer.small,
    borderRadius: Sizing.borderRadius.max,
  },
});
