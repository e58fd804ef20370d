// A single-day picker. The parent shows it in a modal.
import { useState } from 'react';
import { addDays, type CalendarDay, nowInModelFormat } from '@/core/dates';
import { MonthCalendar } from './MonthCalendar';

interface Props {
  /** The initially selected day. Defaults to today. */
  value?: CalendarDay;
  /** The earliest selectable day. Defaults to today. */
  minDate?: CalendarDay;
  /** How many days from today can be chosen. No limit when absent or 0. */
  maxDaysInFuture?: number;
  onChange: (day: CalendarDay) => void;
  onClose: () => void;
}

export const DateSelector = ({ value, minDate, maxDaysInFuture, onChange, onClose }: Props) => {
  const today = nowInModelFormat();
  const givenDay = value || today;
  const [lastGivenDay, setLastGivenDay] = useState(givenDay);
  const [chosenDay, setChosenDay] = useState(givenDay);

  if (givenDay !== lastGivenDay) {
    setLastGivenDay(givenDay);
    setChosenDay(givenDay);
  }

  const onDayPressed = (day: CalendarDay) => {
    setChosenDay(day);
    onChange(day);
    onClose();
  };

  return (
    <MonthCalendar
      key={lastGivenDay}
      selectedDay={chosenDay}
      today={today}
      firstDay={minDate || today}
      lastDay={maxDaysInFuture ? addDays(today, maxDaysInFuture) : undefined}
      onDayPressed={onDayPressed}
    />
  );
};
