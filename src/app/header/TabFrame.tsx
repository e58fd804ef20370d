// The frame of each tab's first screen: the header with the customer's name, and the customer-data reminder,
// which replaces the content.
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from '@/core/store/store';
import { testID } from '@/core/testID';
import { ClientDetailsUpdatePanel } from '@/features/profiles/clientData/ClientDetailsUpdatePanel';
import { HeaderTitle } from '@/features/profiles/ProfileSelectHeader';
import type { PlainTextKey } from '@/i18n/keys';
import { useTranslation } from '@/i18n/useTranslation';
import { globalStyles } from '@/ui/theme/palette';
import { useTheme } from '@/ui/theme/theme';
import { MainHeader } from './MainHeader';

interface Props extends Pick<ComponentProps<typeof MainHeader>, 'onAccountSelect'> {
  /** The name of the tab. */
  details?: PlainTextKey;
  automationId?: string;
  children: ReactNode;
}

export const TabFrame = ({ details, onAccountSelect, automationId, children }: Props) => {
  const awaitsClientData = useSelector(({ profile }) => profile.showClientDetailsUpdate);
  const { backgroundChampDefault } = useTheme().colorThemeTokens;
  const { t } = useTranslation();
  return (
    <View style={[styles.frame, { backgroundColor: backgroundChampDefault }]} {...testID(automationId)}>
      <View style={globalStyles.flex}>{awaitsClientData ? <ClientDetailsUpdatePanel /> : children}</View>
      <MainHeader
        titleElement={<HeaderTitle details={details && t(details)} />}
        onAccountSelect={onAccountSelect}
      />
    </View>
  );
};

const styles = StyleSheet.create({
  // A screen reader reaches the content first, and the header after it.
  frame: { flex: 1, flexDirection: 'column-reverse' },
});
