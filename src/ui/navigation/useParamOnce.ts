import { CommonActions, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

interface Options {
  /** It opens something, so it is skipped if the user has gone on before the screen was ready. */
  opens?: boolean;
}

/** Acts on a route parameter once, then clears it. Pass no parameters to wait until the screen is ready. */
export const useParamOnce = <Params extends object, Name extends keyof Params & string>(
  params: Params | undefined,
  name: Name,
  act: (value: NonNullable<Params[Name]>) => void,
  { opens = false }: Options = {},
) => {
  const navigation = useNavigation();
  const value = params?.[name];
  const onValue = useEffectEvent(act);

  useEffect(() => {
    if (!value) return;
    const isWanted = !opens || navigation.isFocused();
    navigation.dispatch(CommonActions.setParams({ [name]: undefined }));
    if (isWanted) onValue(value);
  }, [navigation, name, value, opens]);
};
