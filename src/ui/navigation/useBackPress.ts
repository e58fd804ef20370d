import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { addBackPressListener } from '@/platform/backButton';
import { isPressPaused } from './pressPause';

/** Handles the phone's back key and gesture while the screen is in front. `false` passes the press on. */
export const useBackPress = (onBackPress: () => boolean) => {
  const navigation = useNavigation();
  const handlePress = useEffectEvent(() => navigation.isFocused() && (isPressPaused() || onBackPress()));

  // The newest listener wins: subscribing only once keeps a re-render from overtaking an open modal.
  useEffect(() => {
    const subscription = addBackPressListener(() => handlePress());
    return () => subscription.remove();
  }, []);
};
