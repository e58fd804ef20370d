// Hides the content once the session has expired in the background, and in a browser whenever its page is.
// On Android, `WindowProtectionPackage` keeps it out of the list of recent applications.
import { type PropsWithChildren, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { awaitsRenewal } from '@/core/network/tokens';
import { useAuthenticationTokenSelector } from '@/core/store/selectors';
import * as appState from '@/platform/appState';
import { Logo } from '@/ui/icons/Logo';
import { ModalWindow } from '@/ui/modal/ModalWindow';
import { Colors } from '@/ui/theme/palette';

const SecurityScreen = () => (
  <ModalWindow name="Ruvo Pank">
    <View style={styles.cover}>
      <Logo />
    </View>
  </ModalWindow>
);

export const WithSecurityScreen = ({ children }: PropsWithChildren) => {
  // The token's expiry is checked against the clock on every render.
  'use no memo';
  const tokens = useAuthenticationTokenSelector();
  const [state, setState] = useState(appState.currentState);

  useEffect(() => {
    const subscription = appState.addListener(setState);
    return () => subscription.remove();
  }, []);

  const isAway = appState.showsInBackground && state !== 'active';
  const isCovered = isAway || awaitsRenewal(tokens);
  return (
    <>
      {children}
      {isCovered ? <SecurityScreen /> : null}
    </>
  );
};

const styles = StyleSheet.create({
  cover: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: Colors.secondary.primaryBlue700,
  },
});
