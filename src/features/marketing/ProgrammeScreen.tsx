/*
 * Gives its children a titled screen with even spacing and, for visitors from the settings, a way
 * back that reopens the settings sheet.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Events, emit } from '@/core/events';
import { Screen } from '@/ui/layout/Screen';
import { Sizing } from '@/ui/theme/sizing';

interface Props {
  title: string;
  /** Going back reopens the settings sheet. */
  fromSettingsPane?: boolean;
  children: ReactNode;
}

/** The frame of the offers and donation screens. */
export const ProgrammeScreen = ({ title, fromSettingsPane, children }: Props) => {
  const navigation = useNavigation();
  // Goes back first, so that the sheet is asked for after this screen has been told to leave.
  const backToSettings = () => {
    navigation.goBack();
    emit(Events.OPEN_PROFILE_SETTINGS_SHEET);
  };
  return (
    <Screen
      title={title}
      onLeave={fromSettingsPane ? backToSettings : undefined}
      contentStyle={styles.content}
    >
      {children}
    </Screen>
  );
};

const styles = StyleSheet.create({
  content: { gap: Sizing.spacer.small },
});
