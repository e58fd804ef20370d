// Observes whatever its user does inside it, modal windows included, without consuming any of it.
import type { PropsWithChildren } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

type Props = PropsWithChildren<{ onActivity: () => void }>;

/** React Native hands these to every view, but names them only for some. */
type Observed = ViewProps & { onClickCapture: () => void; onChangeCapture: () => void };

/** Focus says nothing: an opening dialog moves it, too. */
export const ActivityObserver = ({ onActivity, children }: Props) => {
  const letPass = () => {
    onActivity();
    return false;
  };
  const observed: Observed = {
    onStartShouldSetResponderCapture: letPass,
    onMoveShouldSetResponderCapture: letPass,
    // A screen reader, a switch and the Enter key press without a touch.
    onClickCapture: onActivity,
    onChangeCapture: onActivity,
  };
  return (
    <View style={styles.fill} {...observed}>
      {children}
    </View>
  );
};

const styles = StyleSheet.create({ fill: { flex: 1 } });
