// A picker for a short list: a card that slides up, and reports the choice after it has closed.
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { testID } from '@/core/testID';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { PaperWithTitleAndButton } from '@/ui/layout/PaperWithTitleAndButton';
import { AnimatedModal } from '@/ui/modal/AnimatedModal';
import { Text } from '@/ui/text/Text';
import { SCREEN_HEIGHT, Sizing } from '@/ui/theme/sizing';
import { Checkbox } from './Checkbox';
import { ChoiceRow } from './ChoiceRow';

type OptionId = string | number | boolean;

export interface SelectOption<Data = unknown> {
  id: OptionId;
  title?: string;
  subTitle?: string;
  details?: string;
  automationId?: string;
  /** Passed back with the option. */
  data?: Data;
}

interface RowLook<Data> {
  selectedId?: OptionId;
  titleRowNumberOfLines?: number;
  subTitleStyle?: StyleProp<TextStyle>;
  /** Renders an option in place of its texts. */
  renderRow?: (option: SelectOption<Data>) => ReactNode;
}

interface SelectListItemProps<Data> extends RowLook<Data> {
  item: SelectOption<Data>;
  onSelected: (option: SelectOption<Data>) => void;
}

export const SelectListItem = <Data,>({
  item,
  selectedId,
  onSelected,
  renderRow,
  titleRowNumberOfLines = 1,
  subTitleStyle,
}: SelectListItemProps<Data>) => {
  const isSelected = item.id === selectedId;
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
            <Text variant="P16Bold" style={subTitleStyle} {...testID(AutomationIds.selectable.subTitle)}>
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
  /** A short drag closes the picker. */
  smallSize?: boolean;
  title?: ReactNode;
}

const SHORT_DRAG = 150;

export const Select = <Data,>({
  options,
  onSelect,
  visible,
  onClosed,
  smallSize = false,
  title = '',
  ...rowLook
}: SelectProps<Data>) => {
  const [wasVisible, setWasVisible] = useState(visible);
  const [isShown, setIsShown] = useState(visible);
  const chosen = useRef<SelectOption<Data>>(undefined);

  if (visible !== wasVisible) {
    setWasVisible(visible);
    setIsShown(visible);
  }

  useEffect(() => {
    if (visible) chosen.current = undefined;
  }, [visible]);

  const onChosen = (option: SelectOption<Data>) => {
    if (chosen.current) return;
    registerMatomoEvent('Select modal', 'Value selected from modal', option.title);
    chosen.current = option;
    setIsShown(false);
  };

  const onHidden = () => {
    const option = chosen.current;
    chosen.current = undefined;
    if (option) onSelect(option);
    onClosed();
  };

  return (
    <AnimatedModal
      visible={isShown}
      onHidden={onHidden}
      name={typeof title === 'string' ? title : undefined}
      customPanChangeLimit={smallSize ? SHORT_DRAG : undefined}
    >
      <View style={styles.holder} {...testID(AutomationIds.modal.window)}>
        <PaperWithTitleAndButton title={title} onClose={() => setIsShown(false)}>
          <View role="radiogroup" style={styles.options}>
            {options.map((option) => (
              <SelectListItem {...rowLook} key={String(option.id)} item={option} onSelected={onChosen} />
            ))}
          </View>
        </PaperWithTitleAndButton>
      </View>
    </AnimatedModal>
  );
};

const styles = StyleSheet.create({
  holder: {
    position: 'absolute',
    bottom: Sizing.spacer.large,
    left: Sizing.spacer.base,
    right: Sizing.spacer.base,
    maxHeight: SCREEN_HEIGHT * 0.8,
  },
  options: { paddingTop: Sizing.spacer.small, paddingHorizontal: Sizing.spacer.medium },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  texts: { flex: 1 },
  title: { maxWidth: '90%' },
});
