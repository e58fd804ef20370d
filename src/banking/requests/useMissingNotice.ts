import type { BankQuery } from '@/core/graphql/useBankQuery';
import { useTranslation } from '@/i18n/useTranslation';

/** For a list that may lack some of its records: a notice says so. */
export const useMissingNotice = <Value>(query: BankQuery<Value>): BankQuery<Value> => {
  const { t } = useTranslation();
  const missing = { kind: 'refused' as const, message: t('requestError.notAll') };
  return { ...query, error: query.error ?? (query.isPartial ? missing : undefined) };
};
