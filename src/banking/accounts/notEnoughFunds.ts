import { t } from '@/i18n/i18n';

/** Why `useMissing` can't send an amount. Money may have come since, so a press on "Pay" reads what there is anew. */
export const notEnoughFunds = (readAnew: () => unknown) => ({
  text: t('formFieldValidation.notEnoughFunds'),
  readAnew,
});
