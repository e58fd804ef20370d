/*
 * Lays out the app's buttons, labels and loaders side by side, so that their looks can be compared
 * on one page. Each `Specimen` names the components it holds and shows them in several states or
 * sizes. Handlers are `noop`, so a press changes nothing here, and the states are fixed by props
 * instead of being reached by use. The component keeps no state and takes from the theme just one
 * colour.
 */
import PlusIcon from 'lucide/dist/esm/icons/plus.mjs';
import SearchIcon from 'lucide/dist/esm/icons/search.mjs';
import { noop } from '@/core/values';
import { CloseButton } from '@/ui/buttons/CloseButton';
import { IconButton } from '@/ui/buttons/IconButton';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { SmallSideButton } from '@/ui/buttons/SmallSideButton';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { Icon } from '@/ui/icons/Icon';
import { ColorfulLabel, LabelSize } from '@/ui/text/ColorfulLabel';
import { useTheme } from '@/ui/theme/theme';
import { Specimen } from './Specimen';

/**
 * A new state of a button belongs in the specimen of that button, next to the plain one, with the
 * same title where possible: then only the state differs between the two. `incomplete` and
 * `disabled` are separate props of `PrimaryButton`, so each has its own example.
 */
export const Buttons = () => {
  // Needed for the "New" label alone, which passes a colour of its own; the other labels leave
  // `color` out and show the default.
  const { colorThemeTokens } = useTheme();
  return (
    <>
      <Specimen name="PrimaryButton">
        <PrimaryButton title="Pay" handleClick={noop} />
        <PrimaryButton title="Pay" handleClick={noop} disabled />
        <PrimaryButton title="Pay" handleClick={noop} incomplete />
        <PrimaryButton title="Pay" handleClick={noop} loading />
      </Specimen>
      <Specimen name="SecondaryButton">
        <SecondaryButton title="Save for later" handleClick={noop} />
        <SecondaryButton title="Save for later" handleClick={noop} disabled />
        <SecondaryButton title="Add" handleClick={noop} icon={<Icon icon={PlusIcon} size={18} />} />
      </Specimen>
      <Specimen name="TransparentButton">
        <TransparentButton title="Not now" handleClick={noop} />
        <TransparentButton title="Not now" handleClick={noop} brandedButton />
        <TransparentButton title="Not now" handleClick={noop} disabled />
      </Specimen>
      <Specimen name="SmallSideButton" inRow>
        <SmallSideButton title="Order new" onPress={noop} />
        <SmallSideButton title="Change" onPress={noop} disabled />
      </Specimen>
      <Specimen name="CloseButton, IconButton" inRow>
        <CloseButton onClose={noop} />
        <IconButton icon={SearchIcon} label="Search" onPress={noop} />
      </Specimen>
      <Specimen name="ColorfulLabel" inRow>
        <ColorfulLabel title="Virtual" />
        <ColorfulLabel title="Offer" size={LabelSize.SMALL} />
        <ColorfulLabel title="New" color={colorThemeTokens.backgroundInteractiveBlue} />
      </Specimen>
      <Specimen name="CustomLoader" inRow>
        <CustomLoader style={{ width: 46, height: 46 }} />
        <CustomLoader style={{ width: 100, height: 100 }} />
      </Specimen>
    </>
  );
};
