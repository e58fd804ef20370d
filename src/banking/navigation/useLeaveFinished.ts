import { useNavigation, useRoute } from '@react-navigation/native';
import { closeCovered } from './rootNavigation';

/**
 * Leaves the screen once its change is made. Where another one, such as a card payment to approve, has opened over it
 * meanwhile, that one stays and the finished screen closes under it. Then it returns false: a result without a name would
 * be taken for the other's.
 */
export const useLeaveFinished = () => {
  const navigation = useNavigation();
  const { key } = useRoute();
  return (leave: () => void, options?: Parameters<typeof closeCovered>[1]) => {
    const isInFront = navigation.isFocused();
    if (isInFront) leave();
    else closeCovered(key, options);
    return isInFront;
  };
};
