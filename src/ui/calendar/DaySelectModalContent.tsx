import { StyleSheet, View } from 'react-native';
import { addDays, type CalendarDay, nowInModelFormat, startOfMonth } from '@/core/dates';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { MonthCalendar } from './MonthCalendar';

interface Props {
  selected: CalendarDay;
  /** The first and last selectable day of the current month. A number past its length runs on into the next. */
  start: number;
  end: number;
  details?: string;
  onSelect: (day: CalendarDay) => void;
  onClose: () => void;
}

export const DaySelectModalContent = ({ selected, start, end, details, onSelect, onClose }: Props) => {
  const today = nowInModelFormat();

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
        today={today}
        firstDay={addDays(startOfMonth(today), start - 1)}
        lastDay={addDays(startOfMonth(today), end - 1)}
        onDayPressed={choose}
      />
    </View>
  );
};

const styles = StyleSheet.create({ content: { gap: Sizing.spacer.small } });
