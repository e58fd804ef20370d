/*
 * Shows an address as a plain row with a map pin, its place as the title and the rest beneath.
 */
import MapPinIcon from 'lucide/dist/esm/icons/map-pin.mjs';
import type { ProfileAddress } from '@/core/store/profileRecords';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { Icon } from '@/ui/icons/Icon';
import { StateWithIcon } from '@/ui/lists/StateWithIcon';

/**
 * Empty parts are dropped before joining: "Tartu" and "51007" give "Tartu, 51007", and without a
 * postal code just "Tartu", with no stray comma.
 */
export const AddressRow = ({ address }: { address: ProfileAddress }) => (
  <StateWithIcon
    icon={<Icon icon={MapPinIcon} size={20} />}
    bubbleDiameter={40}
    title={address.place}
    translateTitle={false}
    titleTextAutomationId={AutomationIds.cards.inputText}
    details={[address.location, address.postalCode].filter(Boolean).join(', ')}
    translateDetails={false}
    hideRightIcon
  />
);
