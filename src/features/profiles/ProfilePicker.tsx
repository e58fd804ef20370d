import { ErrorToast } from '@/ui/errors/ErrorToast';
import { ProfileList } from './ProfileList';
import { useSelectProfile } from './profileSwitching';

/** A dialog's content. */
export const ProfilePicker = ({ onClose }: { onClose: () => void }) => {
  const switching = useSelectProfile(onClose);
  return (
    <>
      <ErrorToast message={switching.error} onClose={() => switching.setError('')} />
      <ProfileList isDialog switching={switching} />
    </>
  );
};
