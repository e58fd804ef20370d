import { ProfileList } from './ProfileList';
import { useSelectProfile } from './profileSwitching';

/** A dialog's content. */
export const ProfilePicker = ({ onClose }: { onClose: () => void }) => (
  <ProfileList isDialog switching={useSelectProfile(onClose)} />
);
