/*
 * Shows the parts that frame a screen: headers, a bottom bar, a loader that covers the content,
 * and the logo. The bar and the loader make sense only over something else, so each gets a small
 * mock screen with content of its own. That screen has a fixed height and clips what doesn't fit.
 * Handlers are `noop`, and nothing here keeps state.
 */
import ArrowLeftIcon from 'lucide/dist/esm/icons/arrow-left.mjs';
import WalletIcon from 'lucide/dist/esm/icons/wallet.mjs';
import { StyleSheet, View } from 'react-native';
import { noop } from '@/core/values';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { FullScreenLoader } from '@/ui/feedback/FullScreenLoader';
import { HeaderIconButton, HeaderRow } from '@/ui/headers/HeaderRow';
import { HeaderTitle } from '@/ui/headers/HeaderTitle';
import { Icon } from '@/ui/icons/Icon';
import { Logo } from '@/ui/icons/Logo';
import { BlurBottomWrapper } from '@/ui/layout/BlurBottomWrapper';
import { StateWithIcon } from '@/ui/lists/StateWithIcon';
import { Text } from '@/ui/text/Text';
import { useTheme } from '@/ui/theme/theme';
import { Specimen } from './Specimen';

/**
 * The names also serve as React keys, so they must differ from each other. They are shown as
 * written, which is why the rows get `translateTitle={false}`.
 */
const accounts = ['Everyday account', 'Savings', 'Travel', 'Holiday home', 'Rainy days'];

export const Frames = () => {
  // Only the logo needs the tokens, as it takes its two fills as props.
  const { colorThemeTokens } = useTheme();
  return (
    <>
      <Specimen name="HeaderRow, HeaderIconButton, HeaderTitle">
        <HeaderRow
          title="Settings"
          leftContent={
            <HeaderIconButton label="Back" onPress={noop}>
              <Icon icon={ArrowLeftIcon} />
            </HeaderIconButton>
          }
        />
        <HeaderTitle title="Everyday account" details="EE38 7777 1234 5678 9012" />
      </Specimen>
      <Specimen name="BlurBottomWrapper">
        <View style={styles.screen}>
          {accounts.map((name) => (
            <StateWithIcon key={name} title={name} translateTitle={false} icon={<Icon icon={WalletIcon} />} />
          ))}
          <BlurBottomWrapper>
            <PrimaryButton title="Open an account" handleClick={noop} />
          </BlurBottomWrapper>
        </View>
      </Specimen>
      <Specimen name="FullScreenLoader">
        <View style={styles.screen}>
          <Text>Covered while it loads</Text>
          <FullScreenLoader />
        </View>
      </Specimen>
      <Specimen name="Logo">
        <Logo brandFill={colorThemeTokens.backgroundLogo} bankFill={colorThemeTokens.textIconPrimary} />
      </Specimen>
    </>
  );
};

/**
 * Shared by the two mock screens. Without the height a screen would be as tall as its content, and
 * without `overflow` the rows that need more than 320 would run into the next specimen.
 */
const styles = StyleSheet.create({ screen: { height: 320, gap: 8, overflow: 'hidden' } });
