// Observes every touch inside it, modal windows included, without consuming any.
import type { PropsWithChildren } from 'react';
import { StyleSheet, View } from 'react-native';

type Props = PropsWithChildren<{ onTouch: () => void }>;

export const TouchObserver = ({ onTouch, children }: Props) => {
  // Returning false declines the responder role, so the touched child still gets the gesture. It
  // is asked on moves too, so a long scroll keeps reporting.
  const letPass = () => {
    onTouch();
    return false;
  };
  return (
    <View
      style={styles.fill}
      onStartShouldSetResponderCapture={letPass}
      onMoveShouldSetResponderCapture={letPass}
    >
      {children}
    </View>
  );
};

const styles = StyleSheet.create({ fill: { flex: 1 } });
