// The two tiles at the top of a saver: what it is for, and how far it has come.
import PiggyBankIcon from 'lucide/dist/esm/icons/piggy-bank.mjs';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { TILE_GAP, TileRow } from '@/banking/cards/tiles/CardButton';
import type { DepositAgreement } from '@/banking/deposits/depositRecords';
import { useCanChangeDeposits } from '@/banking/deposits/useCanChangeDeposits';
import { LimitIndicator } from '@/banking/limits/LimitIndicator';
import { formatDecimal } from '@/core/money/amount';
import { testID } from '@/core/testID';
import { track } from '@/features/saver/track';
import type { Translate } from '@/i18n/keys';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { Pressable } from '@/ui/buttons/Pressable';
import { Icon } from '@/ui/icons/Icon';
import { SmallBubble } from '@/ui/shapes/Bubble';
import { Text } from '@/ui/text/Text';
import { Colors } from '@/ui/theme/palette';
import { SCREEN_WIDTH, Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { getProgress, hasGoal } from './goalRules';

/**
 * Half of what the side margins and the gap leave of the screen. With a screen of 390, margins of
 * 16 and a gap of 8, it would be (390 - 32 - 8) / 2 = 175. The ring below is sized from it: with a
 * padding of 12, 2 * floor(87.5 - 12) = 150.
 */
const PAPER_BUTTON_WIDTH = (SCREEN_WIDTH - 2 * Sizing.spacer.base - TILE_GAP) / 2;
/** Even: half pixels leave a seam between the ring's halves. */
const RING_SIZE = 2 * Math.floor(PAPER_BUTTON_WIDTH / 2 - Sizing.spacer.medium);
/** In per cent: the ring of a saver that isn't open yet. */
const SLIVER = 0.2;

type TileProps = { onPress?: () => void; disabled?: boolean; automationId?: string; children: ReactNode };

/**
 * Without `onPress` the tile is a plain view, so it isn't announced as a button, and `disabled`
 * has no effect.
 */
const Tile = ({ onPress, disabled, automationId, children }: TileProps) => {
  // The theme is read before the early return, because hooks have to run in the same order on each
  // render.
  const surface = [styles.tile, { backgroundColor: useTheme().colorThemeTokens.backgroundWhiteDefault }];
  if (!onPress)
    return (
      <View style={surface} {...testID(automationId)}>
        {children}
      </View>
    );
  return (
    <Pressable
      role="button"
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [surface, pressed && styles.pressed]}
      {...testID(automationId)}
    >
      {children}
    </Pressable>
  );
};

/**
 * Covers four cases. With a goal and a name it gives the goal alone; with a goal only, a second
 * line invites the user to add a name. Without a goal it invites them to add one, together with
 * the name if that is absent too.
 */
const describeGoal = (agreement: DepositAgreement, t: Translate) => {
  const { depositName, depositAmount, depositCurrency: currency } = agreement;
  if (!hasGoal(agreement))
    return depositName ? t('digitalSaver.register.addGoal') : t('digitalSaver.register.addNameAndGoal');
  const goal = t('digitalSaver.register.goal', {
    amount: formatDecimal(depositAmount.value),
    currency,
  });
  return depositName ? goal : `${goal}\n${t('digitalSaver.register.addName')}`;
};

/**
 * Shared by both tiles, though the doughnut doesn't use `disabled`.
 */
type Props = { agreement: DepositAgreement; onPress?: () => void; disabled?: boolean };

/**
 * The goal's text doubles as the label of the button, so it is left out when the tile can't be
 * pressed. A read-only user sees the icon and, if there is one, the name.
 */
const OverviewGoal = ({ agreement, onPress, disabled }: Props) => {
  const { t } = useTranslation();
  return (
    <Tile onPress={onPress} disabled={disabled} automationId="card-number-btn">
      <SmallBubble diameter={56} color={Colors.secondary.purple}>
        <Icon icon={PiggyBankIcon} size={28} tone="black" />
      </SmallBubble>
      <View style={styles.texts}>
        {agreement.depositName ? (
          <Text variant="P16Bold" align="center">
            {agreement.depositName}
          </Text>
        ) : null}
        {onPress ? (
          <Text variant="L13" tone="interactive" align="center">
            {describeGoal(agreement, t)}
          </Text>
        ) : null}
      </View>
    </Tile>
  );
};

/**
 * `onPress` also tells whether the saver is open. Without it the real progress is ignored, and a
 * grey sliver with a grey amount is drawn instead.
 */
const OverviewDoughnut = ({ agreement, onPress }: Props) => {
  const { successContent, backgroundInteractiveBlue, textIconSecondary } = useTheme().colorThemeTokens;
  const { t } = useTranslation();
  const { percentage, isReached } = getProgress(agreement);
  // An open saver changes colour once its goal is reached.
  const look = onPress
    ? { usedPercentage: percentage, tintColor: isReached ? successContent : backgroundInteractiveBlue }
    : { usedPercentage: SLIVER, tintColor: textIconSecondary, amountColor: textIconSecondary };
  return (
    <Tile onPress={onPress}>
      <LimitIndicator
        {...look}
        smallSize
        size={RING_SIZE}
        lineWidth={12}
        upperCenterText={t('digitalSaver.transactionsDetails.summary')}
        centerAmount={agreement.depositBalanceAmount}
        bottomText={agreement.depositCurrency}
        centerAutomationId={AutomationIds.coinvale.savedSum}
      />
      {onPress ? (
        <Text variant="L13" tone="interactive" align="center">
          {t('digitalSaver.overview.showTransactions')}
        </Text>
      ) : null}
    </Tile>
  );
};

interface TilesProps {
  agreement: DepositAgreement;
  onEdit: () => void;
  /** Nothing can be edited now. */
  disabled?: boolean;
  /** Absent until the saver is open. */
  onShowTransactions?: () => void;
}

/**
 * A missing right and a passing block are kept apart: without the right the goal tile is no button
 * at all, while `disabled` leaves it a button that can't be pressed for now.
 */
export const GoalTiles = ({ agreement, onEdit, disabled, onShowTransactions }: TilesProps) => {
  const canChange = useCanChangeDeposits();
  // Tracks the press first, then hands over to the parent, which owns whatever editing opens.
  const edit = () => {
    track('button clicked');
    onEdit();
  };
  // `disabled` goes to the goal tile alone, so the transactions stay within reach while nothing
  // can be edited.
  return (
    <TileRow>
      <OverviewGoal agreement={agreement} onPress={canChange ? edit : undefined} disabled={disabled} />
      <OverviewDoughnut agreement={agreement} onPress={onShowTransactions} />
    </TileRow>
  );
};

/**
 * `flex: 1` gives both tiles an equal share of the row, the width that the size of the ring is
 * calculated from.
 */
const styles = StyleSheet.create({
  tile: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: Sizing.spacer.small,
    padding: Sizing.spacer.medium,
    borderRadius: Sizing.borderRadius.base,
  },
  texts: { alignSelf: 'stretch' },
  pressed: { opacity: 0.6 },
});
