// A row that expands and collapses its details.

import ChevronDownIcon from 'lucide/dist/esm/icons/chevron-down.mjs';
import ChevronUpIcon from 'lucide/dist/esm/icons/chevron-up.mjs';
import { type ReactNode, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Pressable } from '@/ui/buttons/Pressable';
import { Icon } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { StateWithIcon } from '@/ui/lists/StateWithIcon';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { Typography } from '@/ui/theme/typography';

interface Props {
  title?: ReactNode;
  titleAutomationId?: string;
  titleTextAutomationId?: string;
  /**
   * Shown rather than subTitle when both have text. Any subTitle still changes the title's
   * typography.
   */
  smallDetails?: string;
  /** In place of the small details. */
  subTitle?: string;
  extraDetails?: string;
  extraDetailsAutomationId?: string;
  /** The expanded content. */
  details?: ReactNode;
  icon?: ReactNode;
  bubbleDiameter?: number;
  /**
   * Only an explicit false counts as a row without an icon when the details are placed; left out,
   * they are drawn up towards the row.
   */
  showLeftIcon?: boolean;
  showRightIcon?: boolean;
  /** The initial state. */
  isOpen?: boolean;
  /** Something in it has to be corrected, so it can't be collapsed. */
  staysOpen?: boolean;
  /**
   * Runs on the press that opens the row, before the state changes. A row that is open from the
   * start doesn't call it.
   */
  openEvent?: () => void;
  closeEvent?: () => void;
  /** A pressable parent handles the presses. */
  withPressableWrapper?: boolean;
  innerStyle?: StyleProp<ViewStyle>;
}

interface InnerWrapperProps {
  children: ReactNode;
  withPressableWrapper: boolean;
  isOpen: boolean;
  onPress: () => void;
}

/**
 * Under a pressable parent the row is a plain view, so that one press isn't claimed by two nested
 * controls. onPress and isOpen then go unused here, and the parent has to supply the role and the
 * expanded state.
 */
const InnerWrapper = ({ children, withPressableWrapper, isOpen, onPress }: InnerWrapperProps) =>
  withPressableWrapper ? (
    <View>{children}</View>
  ) : (
    <Pressable
      role="button"
      aria-expanded={isOpen}
      onPress={onPress}
      style={({ pressed }) => pressed && styles.pressed}
    >
      {children}
    </Pressable>
  );

/**
 * The arrow has no label; on a row that handles its own presses, aria-expanded carries the state.
 */
export const AccordionArrow = ({ isOpen }: { isOpen: boolean }) => (
  <View>
    <Icon icon={isOpen ? ChevronUpIcon : ChevronDownIcon} size={18} />
  </View>
);

export const AccordionButton = (props: Props) => {
  const { details, subTitle, showRightIcon = true, withPressableWrapper = false } = props;
  // The prop is read on the first render only. Changing it later neither opens nor closes the row;
  // a new key, which mounts the row again, does.
  const [isOpen, setOpen] = useState(props.isOpen ?? false);

  // Reached only from InnerWrapper's own pressable. With withPressableWrapper nothing calls it, so
  // the row stays as it was mounted.
  const onRowPressed = () => {
    // Blocks collapsing only: a closed row with staysOpen can still be opened, and is then held
    // open. It returns before closeEvent, so the parent isn't told of a close that didn't happen.
    if (isOpen && props.staysOpen) return;
    // The state before the press chooses the event: an open row reports a close, a closed one an
    // open.
    if (isOpen) props.closeEvent?.();
    else props.openEvent?.();
    // Details are mounted only while the row is open, so any state inside them is lost on
    // collapse. A row without details still turns its arrow and sends its events.
    setOpen(!isOpen);
  };

  return (
    <Paper>
      <InnerWrapper withPressableWrapper={withPressableWrapper} isOpen={isOpen} onPress={onRowPressed}>
        <StateWithIcon
          title={props.title}
          titleStyle={Boolean(subTitle) && Typography.label.L16}
          titleAutomationId={props.titleAutomationId}
          titleTextAutomationId={props.titleTextAutomationId}
          icon={props.icon}
          style={[styles.inner, props.innerStyle]}
          details={props.smallDetails || subTitle}
          extraDetails={props.extraDetails}
          extraDetailsAutomationId={props.extraDetailsAutomationId}
          bubbleDiameter={props.bubbleDiameter}
          showLeftIcon={props.showLeftIcon}
          hideRightIcon
          rightSideElement={showRightIcon ? <AccordionArrow isOpen={isOpen} /> : null}
        />
      </InnerWrapper>
      {isOpen && details ? (
        <View style={[styles.details, props.showLeftIcon !== false && styles.drawnUp]}>
          {typeof details === 'string' ? <Text variant="P14">{details}</Text> : details}
        </View>
      ) : null}
    </Paper>
  );
};

const styles = StyleSheet.create({
  pressed: { opacity: 0.5 },
  inner: { borderRadius: 26 },
  details: { marginHorizontal: Sizing.spacer.mediumBase, paddingBottom: Sizing.spacer.base },
  /** A row without an icon is compact already. */
  drawnUp: { marginTop: -Sizing.spacer.small },
});
