// A form's date field. A press opens the calendar.
import CalendarIcon from 'lucide/dist/esm/icons/calendar.mjs';
import { type CalendarDay, formatDate } from '@/core/dates';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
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
  /** The way back to no day, once one is chosen. */
  none?: { title: string; onPress: () => void };
  /** Replaces opening the calendar. */
  onPress?: () => void;
}

export const DateInput = ({ label, title = label, onPress, none, ...calendar }: Props) => {
  const { showDialog } = useModalProvider();
  const openCalendar = () =>
    void showDialog(
      ({ onClose }) => (
        <>
          <DateSelector {...calendar} onClose={onClose} />
          {none && calendar.value ? (
            <TransparentButton
              title={none.title}
              handleClick={() => {
                none.onPress();
                onClose();
              }}
            />
          ) : null}
        </>
      ),
      { title },
    );

  return (
    <PickerRow
      label={label}
      value={calendar.value ? formatDate(calendar.value) : '-'}
      icon={CalendarIcon}
      onPress={onPress ?? openCalendar}
    />
  );
};
