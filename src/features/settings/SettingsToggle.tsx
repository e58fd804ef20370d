import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { DecoratedToggle } from '@/ui/form/Toggle';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { Sizing } from '@/ui/theme/sizing';
import { Typography } from '@/ui/theme/typography';

type Props = Omit<ComponentProps<typeof DecoratedToggle>, 'image'> & { icon: IconSource };

/** A switch that lines up with the `SettingsRow`s around it. */
export const SettingsToggle = ({ icon, ...toggle }: Props) => (
  <DecoratedToggle
    image={<Icon icon={icon} />}
    style={styles.card}
    titleStyle={Typography.paragraphText.P16Bold}
    titleNumberOfLines={0}
    {...toggle}
  />
);

const styles = StyleSheet.create({ card: { paddingHorizontal: Sizing.spacer.mediumBase } });
