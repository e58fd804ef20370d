import { type Authority, emptyAuthority, updateAuthoritry } from '@/core/store/limitsAndRights';
import { dispatch, useSelector } from '@/core/store/store';

export const storeAuthority = (authority: Authority) => {
  dispatch(updateAuthoritry(authority));
};

/** The authority that is being added or changed, if there is one. */
export const useStoredAuthority = () =>
  useSelector(({ limitsAndRights: { authority } }) => (authority === emptyAuthority ? undefined : authority));
