/*
 * Renders the ways to repay as a radio group and reports a press through `onSelected`; it keeps no
 * state of its own. The caller passes the modes to offer, the current choice and the typed amount,
 * and each mode takes its icon and test ID from `looks` and its sentence from `repaymentSentence`.
 * A new choice shows only once the caller passes it back as `selected`.
 */
import CalendarCheckIcon from 'lucide/dist/esm/icons/calendar-check.mjs';
import HandCoinsIcon from 'lucide/dist/esm/icons/hand-coins.mjs';
import RotateCcwIcon from 'lucide/dist/esm/icons/rotate-ccw.mjs';
import { StyleSheet, View } from 'react-native';
import { LoanRepaymentMode } from '@/core/enumerations';
import { testID } from '@/core/testID';
import { useTranslation } from '@/i18n/useTranslation';
import { Pressable } from '@/ui/buttons/Pressable';
import { Checkbox } from '@/ui/form/Checkbox';
import { ValueRow } from '@/ui/lists/ValueRow';
import { repaymentSentence } from './creditRules';
import { paneStyles } from './panes';

const TEXTS = 'creditCard.creditSettings.repaymentSettingsChange.modeSelect';

/**
 * The keys double as the type of the modes on offer and as the last part of the translation key,
 * so a new mode needs an entry here and a text under `TEXTS`.
 */
const looks = {
  FREE: { icon: HandCoinsIcon, automationId: 'free-bubble' },
  MONTHLYFIXED: { icon: CalendarCheckIcon, automationId: 'monthly-fixed-bubble' },
  USEDLIMIT: { icon: RotateCcwIcon, automationId: 'used-limit-bubble' },
} as const;

type OfferedMode = keyof typeof looks;

interface Props {
  modes: readonly OfferedMode[];
  /**
   * May be a mode without an entry in `looks`, or undefined; then no row is checked.
   */
  selected: LoanRepaymentMode | undefined;
  /** The fixed payment. */
  amount: string;
  disabled: boolean;
  onSelected: (mode: OfferedMode) => void;
}

export const RepaymentModeSelect = ({ modes, selected, amount, disabled, onSelected }: Props) => {
  const { t } = useTranslation();
  // The fixed payment's sentence quotes the amount, so it waits until that mode is chosen and has
  // one. With `amount` '75' the row is explained while MONTHLYFIXED is selected, but not while
  // FREE is.
  const isExplained = (mode: OfferedMode) =>
    mode !== LoanRepaymentMode.MONTHLYFIXED || (mode === selected && amount !== '');

  return (
    <View
      role="radiogroup"
      aria-label={t(`${TEXTS}.title`)}
      style={paneStyles.column}
      testID="repayments-sub-screen"
    >
      {modes.map((mode) => (
        <Pressable
          key={mode}
          role="radio"
          aria-checked={mode === selected}
          disabled={disabled}
          onPress={() => onSelected(mode)}
          style={({ pressed }) => pressed && styles.pressed}
          {...testID(looks[mode].automationId)}
        >
          <ValueRow
            icon={looks[mode].icon}
            value={t(`${TEXTS}.${mode}`)}
            hint={isExplained(mode) ? repaymentSentence(mode, amount, t) : undefined}
            right={
              <Checkbox
                isPartOfRow
                seablue
                checked={mode === selected}
                disabled={disabled}
                onToggle={() => onSelected(mode)}
              />
            }
          />
        </Pressable>
      ))}
    </View>
  );
};

const styles = StyleSheet.create({ pressed: { opacity: 0.6 } });
