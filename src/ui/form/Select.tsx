// A picker for a short list, which reports the choice after it has closed.
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { testID } from '@/core/testID';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { Dialog } from '@/ui/modal/Dialog';
import { Text } from '@/ui/text/Text';
import { Checkbox } from './Checkbox';
import { ChoiceRow } from './ChoiceRow';

type OptionId = string | number | boolean;

export interface SelectOption<Data = unknown> {
  /**
   * Selection compares ids with ===, but the React key is the id as a string, so 1 and "1" must
   * not occur in one list.
   */
  id: OptionId;
  title?: string;
  subTitle?: string;
  details?: string;
  /**
   * Set on the option's texts, with a shared id as the fallback. It has no effect when renderRow
   * draws the option.
   */
  automationId?: string;
  /** Passed back with the option. */
  data?: Data;
}

interface RowLook<Data> {
  selectedId?: OptionId;
  titleRowNumberOfLines?: number;
  /** Renders an option in place of its texts. */
  renderRow?: (option: SelectOption<Data>) => ReactNode;
}

interface SelectListItemProps<Data> extends RowLook<Data> {
  item: SelectOption<Data>;
  onSelected: (option: SelectOption<Data>) => void;
}

const SelectListItem = <Data,>({
  item,
  selectedId,
  onSelected,
  renderRow,
  titleRowNumberOfLines = 1,
}: SelectListItemProps<Data>) => {
  const isSelected = item.id === selectedId;
  // The row and its checkbox share this handler. Should both fire for one press, the picker
  // ignores the second call.
  const select = () => onSelected(item);
  return (
    <ChoiceRow isSelected={isSelected} onPress={select} style={styles.row}>
      {renderRow ? (
        renderRow(item)
      ) : (
        <View style={styles.texts} {...testID(item.automationId ?? AutomationIds.selectable.option)}>
          <Text
            numberOfLines={titleRowNumberOfLines}
            style={styles.title}
            {...testID(AutomationIds.selectable.title)}
          >
            {item.title}
          </Text>
          {item.subTitle ? (
            <Text variant="P16Bold" {...testID(AutomationIds.selectable.subTitle)}>
              {item.subTitle}
            </Text>
          ) : null}
          {item.details ? (
            <Text variant="P12" tone="secondary">
              {item.details}
            </Text>
          ) : null}
        </View>
      )}
      <Checkbox isPartOfRow seablue onWhiteBackground checked={isSelected} onToggle={select} />
    </ChoiceRow>
  );
};

interface SelectProps<Data> extends RowLook<Data> {
  options: readonly SelectOption<Data>[];
  /** Receives the chosen option after the picker has slid away. */
  onSelect: (option: SelectOption<Data>) => void;
  visible: boolean;
  /** The picker has closed, with or without a choice. The parent then sets `visible` to false. */
  onClosed: () => void;
  title?: string;
}

/**
 * Choosing and reporting are two steps. A press stores the option and starts the closing; once the
 * dialog is hidden, the stored option goes to onSelect, followed by onClosed. A close without a
 * choice takes the same path with nothing stored.
 */
export const Select = <Data,>({
  options,
  onSelect,
  visible,
  onClosed,
  title,
  ...rowLook
}: SelectProps<Data>) => {
  const [wasVisible, setWasVisible] = useState(visible);
  // Kept apart from the visible prop so that the picker can start closing by itself while the
  // parent still says visible.
  const [isShown, setIsShown] = useState(visible);
  // A ref, since it is read only in handlers and is up to date at once, even for a second press
  // before the next render.
  const chosen = useRef<SelectOption<Data>>(undefined);

  // Adjusts state during rendering, so React renders again before showing the outdated state.
  // Remembering the new prop value is what ends the repetition.
  if (visible !== wasVisible) {
    setWasVisible(visible);
    setIsShown(visible);
  }

  // Each opening starts without a choice; a leftover one would make onChosen ignore every press.
  useEffect(() => {
    if (visible) chosen.current = undefined;
  }, [visible]);

  const onChosen = (option: SelectOption<Data>) => {
    // The first choice wins: the rows can still be pressed while the picker slides away.
    if (chosen.current) return;
    registerMatomoEvent('Select modal', 'Value selected from modal', option.title);
    chosen.current = option;
    setIsShown(false);
  };

  // The ref is emptied before the callbacks run, so a choice is handed over once. onSelect comes
  // before onClosed, so the parent knows the choice by the time it resets visible.
  const onHidden = () => {
    const option = chosen.current;
    chosen.current = undefined;
    if (option) onSelect(option);
    onClosed();
  };

  return (
    <Dialog visible={isShown} onClose={() => setIsShown(false)} onHidden={onHidden} title={title}>
      <View role="radiogroup">
        {options.map((option) => (
          <SelectListItem {...rowLook} key={String(option.id)} item={option} onSelected={onChosen} />
        ))}
      </View>
    </Dialog>
  );
};

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  texts: { flex: 1 },
  title: { maxWidth: '90%' },
});
