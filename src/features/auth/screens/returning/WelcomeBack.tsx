// A returning user's first screen, shown while the rest of the application loads. It has no part in that.
import { useState } from 'react';
import { type KnownUserPress, sendEarlyPress } from './earlyPresses';
import { KnownUserScreen } from './KnownUserScreen';

export const WelcomeBack = () => {
  const [isWaiting, setIsWaiting] = useState(false);
  const onPress = (press: KnownUserPress) => {
    setIsWaiting(press === 'logIn');
    sendEarlyPress(press);
  };
  return <KnownUserScreen onPress={onPress} isWaiting={isWaiting} />;
};
