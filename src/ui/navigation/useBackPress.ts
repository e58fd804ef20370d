import { useNavigation } from '@react-navigation/native';
import { useEffectEvent, useLayoutEffect } from 'react';
import { addBackPressListener } from '@/platform/backButton';

/** Handles the phone's back key and gesture while the screen is in front. Returning false passes the press on. */
export const useBackPress = (onBackPress: () => boolean) => {
  const navigation = useNavigation();
  const handlePress = useEffectEvent(() => navigation.isFocused() && onBackPress());

  // The newest listener wins: subscribing once, and early, lets modals and flows on the screen go first.
  useLayoutEffect(() => {
    const subscription = addBackPressListener(() => handlePress());
    return () => subscription.remove();
  }, []);
};
