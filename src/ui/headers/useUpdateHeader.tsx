// Lets a stack screen give itself a bar with a title and a back button.
import { useNavigation } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Events, emit } from '@/core/events';
import { Sizing } from '@/ui/theme/sizing';
import { BackButton } from './BackButton';
import { useHeaderWithBackButtonAndTitle } from './headerOptions';

/** With `reopenProfileSheet`, going back leads to the settings sheet that the screen was opened from. */
export const useUpdateHeader = (reopenProfileSheet: boolean, showBackButton = true) => {
  const navigation = useNavigation();
  const { headerWithBackButtonAndTitle } = useHeaderWithBackButtonAndTitle();

  const goBack = () => {
    navigation.goBack();
    if (reopenProfileSheet) emit(Events.OPEN_PROFILE_SETTINGS_SHEET);
  };

  const updateHeader = (title: ReactNode, customBack?: () => void) => {
    const options: NativeStackNavigationOptions = {
      ...headerWithBackButtonAndTitle(title),
      headerLeft: () =>
        showBackButton || customBack ? (
          <View style={{ marginLeft: Sizing.spacer.large }}>
            <BackButton handleCustomPress={customBack ?? goBack} />
          </View>
        ) : null,
    };
    navigation.setOptions(options);
  };

  return { updateHeader };
};
