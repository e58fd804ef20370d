import { declareChange, sets } from '@/core/changes/change';
import { Events } from '@/core/events';
import { SetProfileDataDocument } from './profileData.generated';

/** Makes the profile the default one, or an account the default one of its profile. */
export const setProfileData = declareChange(SetProfileDataDocument, {
  means: (chosen) => sets('profile data', chosen),
  touches: [Events.RELOAD_PROFILE],
});
