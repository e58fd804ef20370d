// Shows the first screen, and mounts the rest of the application hidden behind it.
import { type PropsWithChildren, startTransition, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gallery } from '@/app/gallery';
import { getConfiguration } from '@/core/configuration/configurationRecord';
import { Events, useEventListener } from '@/core/events';
import { onAction } from '@/core/store/onAction';
import { log } from '@/core/values';
import { MainView } from '@/features/auth/screens/intro/MainView';
import { WelcomeBack } from '@/features/auth/screens/returning/WelcomeBack';
import { setLanguageFromStorage } from '@/i18n/languages';
import { ShownTree } from '@/ui/modal/shownTree';
import { DoubleTapGuard } from '@/ui/navigation/DoubleTapGuard';
import { useDecision } from '@/ui/navigation/decisions';
import { useDoubleTapGuard } from '@/ui/navigation/useDoubleTapGuard';
import { globalStyles } from '@/ui/theme/palette';
import { findFirstScreen } from './firstScreen';
import { PressTracker } from './PressTracker';

/** How long the first screen renders alone before the rest mounts, in milliseconds. */
const HEAD_START = 300;

/** Android may open the window anew while somebody is signed in. The store, which knows it, loads after this screen. */
let isSignedIn = false;
onAction(({ type }) => {
  if (type === 'AUTH_SUCCESS' || type === 'LOGOUT') isSignedIn = type === 'AUTH_SUCCESS';
});

type Props = PropsWithChildren<{ hasLongSession: boolean }>;

/** While it is rendered, nothing opens by itself. Its end uncovers what lies under the finger. */
const Decision = () => {
  useDecision();
  useDoubleTapGuard();
  return null;
};

export const WithFirstScreen = ({ hasLongSession, children }: Props) => {
  const [shown, setShown] = useState(() =>
    Gallery || isSignedIn ? undefined : findFirstScreen(getConfiguration(), hasLongSession),
  );
  const [isAlone, setIsAlone] = useState(shown !== undefined);
  const [isReplaced, setIsReplaced] = useState(false);
  const [isPressed, setIsPressed] = useState(false);
  // A press is lost if its button goes before the finger does.
  const isOpen = shown !== undefined && (!isReplaced || isPressed);

  useEffect(() => {
    const timer = setTimeout(() => {
      setLanguageFromStorage().catch(log);
      startTransition(() => setIsAlone(false));
    }, HEAD_START);
    return () => clearTimeout(timer);
  }, []);

  useEffect(
    () =>
      onAction(({ type }) => {
        if (type === 'AUTH_SUCCESS') setShown(undefined);
      }),
    [],
  );

  // The application has reached its own first screen, which for a returning user looks the same.
  useEventListener(Events.SCREEN_CHANGED, () => {
    if (shown === 'welcomeBack') setIsReplaced(true);
  });

  return (
    <>
      {isOpen ? (
        <DoubleTapGuard>
          {shown === 'intro' ? (
            <MainView onLeave={() => setShown(undefined)} />
          ) : (
            <PressTracker onChange={setIsPressed}>
              <WelcomeBack />
            </PressTracker>
          )}
          <Decision />
        </DoubleTapGuard>
      ) : null}
      {isOpen && isAlone ? null : (
        <ShownTree value={!isOpen}>
          <View style={isOpen ? styles.hidden : globalStyles.flex}>{children}</View>
        </ShownTree>
      )}
    </>
  );
};

const styles = StyleSheet.create({ hidden: { display: 'none' } });
