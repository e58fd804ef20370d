// One month of days to choose from.
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { addMonths, startOfMonth } from '@/core/dates';
import { useTranslation } from '@/i18n/useTranslation';
import { Path, Svg } from '@/platform/svg';
import { Pressable } from '@/ui/buttons/Pressable';
import { Text } from '@/ui/text/Text';
import { IS_NARROW, Sizing } from '@/ui/theme/sizing';
import { type ColorTokens, useTheme } from '@/ui/theme/theme';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';
import { weeksOfMonth } from './calendar';

/**
 * The order matters: `monthName` takes the month's number minus one as the index. Each key is also
 * the last part of a translation key.
 */
const monthKeys = [
  'january',
  'february',
  'march',
  'april',
  'may',
  'june',
  'july',
  'august',
  'september',
  'october',
  'november',
  'december',
] as const;
/**
 * Has to start on Monday, as the rows of `weeksOfMonth` do, or the names would stand over the
 * wrong columns. Also used as React keys for the names and the empty cells.
 */
const weekdayKeys = ['monday', 'tuesday', 'wednesday', 'thursday', 'friday', 'saturday', 'sunday'] as const;

/** The names of the months, January first, and of the weekdays, Monday first, in the user's language. */
export const useSetupCalendarMonthsAndDays = () => {
  const { t } = useTranslation();
  return {
    months: monthKeys.map((month) => t(`calendar.months.${month}`)),
    daysShort: weekdayKeys.map((weekday) => t(`calendar.daysShort.${weekday}`)),
  };
};

/**
 * Hidden from screen readers, since the button around it carries the name.
 */
const Arrow = ({ line }: { line: string }) => {
  const { colorThemeTokens } = useTheme();
  return (
    <Svg width={9} height={13} viewBox="0 0 9 13" fill="none" aria-hidden>
      <Path d={line} stroke={colorThemeTokens.textIconPrimary} strokeWidth={1.8} strokeLinecap="round" />
    </Svg>
  );
};

export const CalendarLeftArrowSvg = () => <Arrow line="M7.53846 1 2 6.5 8 12" />;
export const CalendarRightArrowSvg = () => <Arrow line="M1.46154 1 7 6.5 1 12" />;

/**
 * One day's cell. `MonthCalendar` works out the flags, so the cell compares no dates itself.
 */
interface DayProps {
  day: string;
  /** The accessible name. */
  name: string;
  isSelected: boolean;
  isToday: boolean;
  isDisabled: boolean;
  onPress: (day: string) => void;
}

/**
 * The order of the checks decides when several flags hold. A selected day is white even if it is
 * also disabled or today, as it stands on the blue circle. A disabled today looks disabled, not
 * interactive.
 */
const numberColor = (tokens: ColorTokens, { isSelected, isToday, isDisabled }: DayProps) => {
  if (isSelected) return tokens.backgroundWhiteDefault;
  if (isDisabled) return tokens.textIconDisabled;
  return isToday ? tokens.textIconInteractive : tokens.textIconPrimary;
};

const Day = (props: DayProps) => {
  const { day, name, isSelected, isToday, isDisabled, onPress } = props;
  const { colorThemeTokens } = useTheme();
  // Shared by the number and today's dot, so the dot stays visible on the blue circle too.
  const color = numberColor(colorThemeTokens, props);
  return (
    <Pressable
      role="radio"
      aria-label={name}
      aria-checked={isSelected}
      disabled={isDisabled}
      onPress={() => onPress(day)}
      style={({ pressed }) => [styles.place, pressed && styles.pressed]}
    >
      <View
        style={[styles.day, isSelected && { backgroundColor: colorThemeTokens.backgroundInteractiveBlue }]}
      >
        <Text style={{ color }}>{Number(day.slice(-2))}</Text>
        {isToday ? <View style={[styles.dot, { backgroundColor: color }]} /> : null}
      </View>
    </Pressable>
  );
};

/**
 * All days must have this zero-padded form with the year first, because they are compared as plain
 * strings and cut at fixed positions.
 */
interface Props {
  /** Days are strings such as "2026-05-15". */
  selectedDay: string;
  today: string;
  firstDay?: string;
  /**
   * Still selectable itself. Without it there is no upper limit.
   */
  lastDay?: string;
  onDayPressed: (day: string) => void;
}

/**
 * Keeps only the month in view. The selection belongs to the parent: a press on a day calls
 * `onDayPressed`, and the highlight moves once a new `selectedDay` comes back. The arrows are not
 * bound by `firstDay` and `lastDay`, so months out of range can be looked at, with their days
 * disabled.
 */
export const MonthCalendar = ({ selectedDay, today, firstDay = '', lastDay, onDayPressed }: Props) => {
  const { colorThemeTokens } = useTheme();
  const { months, daysShort } = useSetupCalendarMonthsAndDays();
  // Only its month and year matter. `selectedDay` is read once, on mount, so a later selection in
  // another month does not turn the page. A parent that needs this remounts the calendar with a
  // new `key`, as `DateSelector` does.
  const [shownDay, setShownDay] = useState(selectedDay);

  // For "2026-05-15", "05" gives index 4, May, and the result is "May 2026" in English. It works
  // on the string without a `Date`, so no time zone can shift it.
  const monthName = (day: string) => `${months[Number(day.slice(5, 7)) - 1]} ${day.slice(0, 4)}`;

  // The button is named after the month it leads to, so a screen reader tells the destination and
  // not just a direction.
  const monthButton = (distance: 1 | -1) => {
    // Goes to the first of the month before moving, since a day such as 31 January has no
    // counterpart in February.
    const month = addMonths(startOfMonth(shownDay), distance);
    return (
      <Pressable
        role="button"
        aria-label={monthName(month)}
        onPress={() => setShownDay(month)}
        style={({ pressed }) => [styles.arrow, pressed && styles.pressed]}
      >
        {distance > 0 ? <CalendarRightArrowSvg /> : <CalendarLeftArrowSvg />}
      </Pressable>
    );
  };

  // The live region announces the new month after an arrow press. A week's key is its first real
  // day, because leading cells may be empty: the first week of March 2026 gets "2026-03-01".
  return (
    <View style={{ backgroundColor: colorThemeTokens.backgroundWhiteDefault }}>
      <View style={styles.header}>
        {monthButton(-1)}
        <View aria-live="polite">
          <Text variant="P16Bold">{monthName(shownDay)}</Text>
        </View>
        {monthButton(1)}
      </View>
      <View aria-hidden style={styles.week}>
        {daysShort.map((name, index) => (
          <Text key={weekdayKeys[index]} variant="L12" align="center" style={styles.weekday}>
            {name}
          </Text>
        ))}
      </View>
      <View role="radiogroup" aria-label={monthName(shownDay)} style={styles.weeks}>
        {weeksOfMonth(shownDay).map((week) => (
          <View key={week.find(Boolean)} style={styles.week}>
            {week.map((day, index) =>
              day ? (
                <Day
                  key={day}
                  day={day}
                  name={`${Number(day.slice(-2))} ${monthName(day)}`}
                  isSelected={day === selectedDay}
                  isToday={day === today}
                  isDisabled={day < firstDay || (lastDay !== undefined && day > lastDay)}
                  onPress={onDayPressed}
                />
              ) : (
                <View key={weekdayKeys[index]} style={styles.place} />
              ),
            )}
          </View>
        ))}
      </View>
    </View>
  );
};

/**
 * At most six empty places come before the first day, and 6 + 31 = 37 cells need six rows.
 */
const MOST_WEEKS = 6;

/** Seven days must fit a modal's width. */
const DAY = IS_NARROW ? 34 : 38;

/**
 * Weekday names, days and empty cells all take `flex: 1`, which keeps the seven columns aligned.
 */
const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  arrow: { width: MIN_TOUCH_SIZE, height: MIN_TOUCH_SIZE, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.5 },
  /** Whatever the month, so that its arrows stay under the finger. */
  weeks: { minHeight: MOST_WEEKS * MIN_TOUCH_SIZE },
  week: { flexDirection: 'row' },
  weekday: { flex: 1, paddingVertical: Sizing.spacer.small },
  place: { flex: 1, height: MIN_TOUCH_SIZE, alignItems: 'center', justifyContent: 'center' },
  day: { width: DAY, height: DAY, borderRadius: DAY / 2, alignItems: 'center', justifyContent: 'center' },
  dot: { position: 'absolute', bottom: 4, width: 4, height: 4, borderRadius: 2 },
});
