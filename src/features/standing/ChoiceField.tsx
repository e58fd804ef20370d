/*
 * Pairs a form row with a selection list and keeps only the open state itself, while the chosen id
 * belongs to the parent. Pressing the row opens the list, a pick goes up through `onSelect`, and
 * `onClosed` resets the state so that the row can open it again.
 */
import { type Ref, useState } from 'react';
import type { ViewInstance } from 'react-native';
import { PickerRow } from '@/ui/form/PickerRow';
import { Select } from '@/ui/form/Select';

interface Props<Id> {
  label: string;
  options: { id: Id; title: string }[];
  selected: Id;
  /** Defaults to the selected option's title. */
  value?: string;
  onSelect: (id: Id) => void;
  automationId: string;
  error?: string | false;
  ref?: Ref<ViewInstance>;
}

/** A form row that opens a short list. */
export const ChoiceField = <Id extends string>(props: Props<Id>) => {
  const { label, options, selected, value, onSelect, automationId, error, ref } = props;
  const [isOpen, setOpen] = useState(false);
  // An empty `value` still replaces the title, since `??` passes over only null and undefined. An
  // option with an empty id never reaches `onSelect`.
  return (
    <>
      <PickerRow
        label={label}
        value={value ?? options.find(({ id }) => id === selected)?.title}
        onPress={() => setOpen(true)}
        automationId={automationId}
        error={error}
        ref={ref}
      />
      <Select
        title={label}
        options={options.map((option) => ({ ...option, data: option.id }))}
        selectedId={selected}
        titleRowNumberOfLines={2}
        visible={isOpen}
        onSelect={({ data }) => data && onSelect(data)}
        onClosed={() => setOpen(false)}
      />
    </>
  );
};
