import type { Authority } from '@/core/store/limitsAndRights';
import { useIsCompany } from '@/core/store/selectors';
import { useMissing } from '@/ui/form/useMissing';
import { editableLimits, isMistyped, isOverMonthly } from './editorRules';

/** Each field says by itself what is wrong with its limit; the form's button leads to the first. */
export const useWrongLimits = (authority: Authority | undefined) => {
  const isCompany = useIsCompany();
  const limits = authority ? editableLimits(authority, isCompany) : [];
  return useMissing<string>(
    Object.fromEntries(limits.map((limit) => [limit.field, isMistyped(limit) || isOverMonthly(limit)])),
  );
};
