// Shows the intro on a first start, and mounts the rest of the application hidden behind it.
import { type PropsWithChildren, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gallery } from '@/app/gallery';
import { useConfiguration } from '@/core/configuration/ConfigurationProvider';
import { useSelector } from '@/core/store/store';
import { MainView } from '@/features/auth/screens/intro/MainView';
import { globalStyles } from '@/ui/theme/palette';

/** How long the intro renders alone before the rest mounts, in milliseconds. */
const HEAD_START = 300;

export const WithIntro = ({ children }: PropsWithChildren) => {
  const { tourHasShown } = useConfiguration().state;
  const isSignedIn = useSelector(({ authentication }) => authentication.authenticated);
  // The intro is marked as seen on its first page, but stays open.
  const [isUnread, setIsUnread] = useState(!tourHasShown && !Gallery);
  const [isAlone, setIsAlone] = useState(isUnread);
  const isOpen = isUnread && !isSignedIn;

  useEffect(() => {
    const timer = setTimeout(() => setIsAlone(false), HEAD_START);
    return () => clearTimeout(timer);
  }, []);

  return (
    <>
      {isOpen ? <MainView onLeave={() => setIsUnread(false)} /> : null}
      {isOpen && isAlone ? null : <View style={isOpen ? styles.hidden : globalStyles.flex}>{children}</View>}
    </>
  );
};

const styles = StyleSheet.create({ hidden: { display: 'none' } });
