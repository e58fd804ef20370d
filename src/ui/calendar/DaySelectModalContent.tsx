/*
 * Shows an optional line of text above a month calendar and closes as soon as a day is chosen. It
 * keeps no state: the parent owns the selected day and learns of a new one through `onSelect`.
 */
import { StyleSheet, View } from 'react-native';
import { type CalendarDay, nowInModelFormat } from '@/core/dates';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { MonthCalendar } from './MonthCalendar';

interface Props {
  selected: CalendarDay;
  /** The first and last selectable day. */
  firstDay: CalendarDay;
  lastDay: CalendarDay;
  /**
   * No text is rendered when this is absent or empty.
   */
  details?: string;
  onSelect: (day: CalendarDay) => void;
  onClose: () => void;
}

export const DaySelectModalContent = ({ selected, firstDay, lastDay, details, onSelect, onClose }: Props) => {
  // The parent gets the day first, and only then the request to close.
  const choose = (day: CalendarDay) => {
    onSelect(day);
    onClose();
  };

  return (
    <View style={styles.content}>
      {details ? (
        <Text variant="P14" tone="secondary">
          {details}
        </Text>
      ) : null}
      <MonthCalendar
        selectedDay={selected}
        today={nowInModelFormat()}
        firstDay={firstDay}
        lastDay={lastDay}
        onDayPressed={choose}
      />
    </View>
  );
};

const styles = StyleSheet.create({ content: { gap: Sizing.spacer.small } });
