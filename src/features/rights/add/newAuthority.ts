import { type Authority, emptyAuthority, updateAuthoritry } from '@/core/store/limitsAndRights';
import { dispatch, getState, useSelector } from '@/core/store/store';
import type { AuthorityEdit } from '@/features/rights/editor/editorRules';

export const storeNewAuthority = (authority: Authority) => {
  dispatch(updateAuthoritry(authority));
};

export const editNewAuthority = (edit: AuthorityEdit) =>
  storeNewAuthority(edit(getState().limitsAndRights.authority));

/** What the steps have entered for the person who is being added, if there is one. */
export const useNewAuthority = () =>
  useSelector(({ limitsAndRights: { authority } }) => (authority === emptyAuthority ? undefined : authority));
