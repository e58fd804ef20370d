// A form's date field. A press opens the calendar.
import CalendarIcon from 'lucide-react-native/icons/calendar';
import { type CalendarDay, formatDate } from '@/core/dates';
import { PickerRow } from '@/ui/form/PickerRow';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { DateSelector } from './DateSelector';

interface Props {
  label: string;
  /** The calendar's title. Defaults to the label. */
  title?: string;
  value: CalendarDay | undefined;
  maxDaysInFuture?: number;
  onChange: (day: CalendarDay) => void;
  /** Replaces opening the calendar. */
  onPress?: () => void;
}

export const DateInput = ({ label, title = label, onPress, ...calendar }: Props) => {
  const { showDialog } = useModalProvider();
  const openCalendar = () =>
    void showDialog(({ onClose }) => <DateSelector {...calendar} onClose={onClose} />, { title });

  return (
    <PickerRow
      label={label}
      value={calendar.value ? formatDate(calendar.value) : '-'}
      icon={CalendarIcon}
      onPress={onPress ?? openCalendar}
    />
  );
};
