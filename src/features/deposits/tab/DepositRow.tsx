// One deposit of the list. A press opens it.
import { useNavigation } from '@react-navigation/native';
import PlusIcon from 'lucide-react-native/icons/plus';
import SparklesIcon from 'lucide-react-native/icons/sparkles';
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
import { formatMoney, formatRate, isPositiveAmount } from '@/core/money/amount';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { testID } from '@/core/testID';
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

export const DepositRow = ({ deposit }: { deposit: DepositListEntry }) => {
  const navigation = useNavigation();
  const { colorThemeTokens } = useTheme();
  const { t } = useTranslation();

  const { depositId, depositType, depositState, depositAmount } = deposit;
  const isSaver = isDepositType(deposit, DepositTypeCode.DIGITAL_SAVER);
  const hasEnded = isClosed(deposit);
  const isEndedSaver = isSaver && (hasEnded || depositState === DepositStateCode.TERMINATION_ORDERED);
  const showsGoal = isSaver && !isEndedSaver && depositState !== DepositStateCode.WAITING_FOR_SIGNATURE;
  const kindTitle = getDepositTitle(depositType);
  const alert = getDepositAlert(deposit, useToday());

  const open = () => {
    registerMatomoEvent(
      isSaver ? 'Savings' : 'Deposits',
      `${getDepositTypeForMatomo(depositType)} agreement clicked`,
    );
    if (isSaver) navigation.navigate('DigitalSaverOverview', { agreementId: depositId });
    else if (
      isDepositType(deposit, DepositTypeCode.CHILD) &&
      depositState !== DepositStateCode.CHILD_IN_APPROVAL &&
      !hasEnded
    )
      navigation.navigate('ChildDepositDetailsView', { id: depositId });
    else navigation.navigate('DepositDetailsView', { agreementId: depositId });
  };

  return (
    <ListRow onPress={isEndedSaver ? undefined : open}>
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
        <View style={styles.texts}>
          <Text variant="P14Bold" {...testID(AutomationIds.term.depositType)}>
            {deposit.depositName || (kindTitle && t(kindTitle))}
          </Text>
          {showsGoal && !isPositiveAmount(depositAmount.value) ? (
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
        <View style={styles.figures}>
          <Text variant="P14Bold">{formatMoney(isSaver ? deposit.depositBalance : depositAmount)}</Text>
          {deposit.specialOffer ? (
            <View>
              <ColorfulLabel
                size={LabelSize.SMALL}
                title={t('deposits.specialOffer')}
                icon={<Icon icon={SparklesIcon} size={12} tone="inverse" />}
              />
            </View>
          ) : (
            <Text variant="P12" tone="secondary">
              {formatRate(deposit.interestRate)}
            </Text>
          )}
        </View>
      </View>
    </ListRow>
  );
};

/** In points: the dates, and the titles in any language. */
const LONGEST_WORD = 130;

const styles = StyleSheet.create({
  /** On a narrow phone, the figures go below the texts. */
  content: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: Sizing.spacer.small,
  },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: LONGEST_WORD, gap: Sizing.spacer.micro },
  figures: { alignItems: 'flex-end', marginLeft: 'auto', gap: Sizing.spacer.micro },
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
