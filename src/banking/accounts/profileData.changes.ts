import { Events } from '@/core/events';
import { declareChange, sets } from '@/core/graphql/change';
import { SetProfileDataDocument } from './profileData.generated';

/** Makes the profile the default one, or an account the default one of its profile. */
export const setProfileData = declareChange(SetProfileDataDocument, {
  means: (chosen) => sets('profile data', chosen),
  touches: [Events.RELOAD_PROFILE],
});
