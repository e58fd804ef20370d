import { useState } from 'react';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { ProfileAddress } from '@/core/store/profileRecords';
import { useDoubleTapGuard } from '@/ui/navigation/useDoubleTapGuard';
import { AddressManualEntry } from './AddressManualEntry';
import { AddressSearch } from './AddressSearch';

interface Props {
  title?: string;
  onFound: (address: ProfileAddress) => void;
  /** Without it, only an address of the register can be chosen. */
  onTyped?: (address: ProfileAddress) => void;
  /** A typed address is being sent. */
  loading?: boolean;
  onBack: () => void;
}

/** A search for an address, which leads to a form when nothing is found. */
export const AddressPicker = ({ title, onFound, onTyped, loading = false, onBack }: Props) => {
  const [isManual, setManual] = useState(false);
  useDoubleTapGuard(isManual);

  const enterManually = () => {
    registerMatomoEvent('Order new card', 'Enter contact address manually clicked');
    setManual(true);
  };

  return isManual && onTyped ? (
    <AddressManualEntry title={title} onConfirm={onTyped} loading={loading} onBack={onBack} />
  ) : (
    <AddressSearch
      title={title}
      onSelected={onFound}
      enterAddressManually={onTyped && enterManually}
      onBack={onBack}
    />
  );
};
