// The calendar in which a user picks a single day. Its host shows it in a modal.
import { useState } from 'react';
import { nowInModelFormat, parseDateFromModel } from '@/core/dates';
import { addDays, dayOf } from './calendar';
import { MonthCalendar } from './MonthCalendar';

interface Props {
  /** The day that is chosen at first. Today when absent. */
  value?: Date;
  /** The earliest day that can be chosen. Today when absent. */
  minDate?: Date;
  /** How many days from today can be chosen. No limit when absent or 0. */
  maxDaysInFuture?: number;
  /** Receives the chosen day as its midnight in universal time, which is how `value` and `minDate` are read, too. */
  onChange: (date: Date) => void;
  onClose: () => void;
}

export const DateSelector = ({ value, minDate, maxDaysInFuture, onChange, onClose }: Props) => {
  const today = nowInModelFormat();
  const givenDay = value ? dayOf(value) : today;
  const [lastGivenDay, setLastGivenDay] = useState(givenDay);
  const [chosenDay, setChosenDay] = useState(givenDay);

  if (givenDay !== lastGivenDay) {
    setLastGivenDay(givenDay);
    setChosenDay(givenDay);
  }

  const onDayPressed = (day: string) => {
    setChosenDay(day);
    onChange(parseDateFromModel(day));
    onClose();
  };

  return (
    <MonthCalendar
      key={lastGivenDay}
      selectedDay={chosenDay}
      today={today}
      firstDay={minDate ? dayOf(minDate) : today}
      lastDay={maxDaysInFuture ? addDays(today, maxDaysInFuture) : undefined}
      onDayPressed={onDayPressed}
    />
  );
};
