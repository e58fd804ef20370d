import { nowInModelFormat } from '@/core/dates';
import { type Authority, emptyAuthority, updateAuthoritry } from '@/core/store/limitsAndRights';
import { dispatch, getState, useSelector } from '@/core/store/store';
import type { AuthorityEdit } from '@/features/rights/editor/editorRules';

const storeNewAuthority = (authority: Authority) => {
  dispatch(updateAuthoritry(authority));
};

export const editNewAuthority = (edit: AuthorityEdit) =>
  storeNewAuthority(edit(getState().limitsAndRights.authority));

/** An addition begins without what an earlier one has entered. */
export const forgetNewAuthority = () => storeNewAuthority(emptyAuthority);

/** Takes the bank's record of the person. What has been entered stays, unless it was for somebody else. */
export const identifyNewAuthority = (record: Authority) =>
  editNewAuthority(({ authorized, dateOfStart, dateOfExpiry, rights, limits, accounts }) =>
    authorized.code === record.authorized.code
      ? { ...record, dateOfStart, dateOfExpiry, rights, limits, accounts }
      : { ...record, dateOfStart: nowInModelFormat(), dateOfExpiry: null },
  );

/** What the steps have entered for the person who is being added, if there is one. */
export const useNewAuthority = () =>
  useSelector(({ limitsAndRights: { authority } }) => (authority === emptyAuthority ? undefined : authority));
