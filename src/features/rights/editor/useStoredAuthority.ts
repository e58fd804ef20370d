import { useEffect, useState } from 'react';
import { type Authority, emptyAuthority, updateAuthoritry } from '@/core/store/limitsAndRights';
import { dispatch, useSelector } from '@/core/store/store';
import { returnToOverview } from '@/features/rights/returnToOverview';

export const storeAuthority = (authority: Authority) => {
  dispatch(updateAuthoritry(authority));
};

/** The authority that is being added or changed. A screen that opens without one leads to the overview. */
export const useStoredAuthority = () => {
  const authority = useSelector(({ limitsAndRights }) => limitsAndRights.authority);
  const [isMissing] = useState(authority === emptyAuthority);
  useEffect(() => {
    if (isMissing) returnToOverview();
  }, [isMissing]);
  return authority;
};
