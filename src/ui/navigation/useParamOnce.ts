import { CommonActions, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

/** Acts on a route parameter once, then clears it. Pass no parameters to wait until the screen is ready. */
export const useParamOnce = <Params extends object, Name extends keyof Params & string>(
  params: Params | undefined,
  name: Name,
  act: (value: NonNullable<Params[Name]>) => void,
) => {
  const navigation = useNavigation();
  const value = params?.[name];
  const onValue = useEffectEvent(act);

  useEffect(() => {
    if (!value) return;
    navigation.dispatch(CommonActions.setParams({ [name]: undefined }));
    onValue(value);
  }, [navigation, name, value]);
};
