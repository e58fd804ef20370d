/*
 * Shows the right and the limits of one account, or of all accounts together, as label and value
 * rows. `limitsToShow` picks the limits from the right, the amounts and the customer type, and
 * each row may add what is still available.
 */
import { formatMoney, moneyValues } from '@/core/money/amount';
import type { AuthorityAccount } from '@/core/store/limitsAndRights';
import { useIsCompany } from '@/core/store/selectors';
import { limitsToShow } from '@/features/rights/authorityRules';
import { convertTransactionRightsToLocalizedString, limitNames } from '@/features/rights/rightsTexts';
import { useTranslation } from '@/i18n/useTranslation';
import { LabelValue } from '@/ui/lists/LabelValue';
import { Text } from '@/ui/text/Text';

/**
 * Holds just what the rows need, so that the defaults of an authority, which have no account name,
 * fit as well as an account.
 */
export type AccountInfo = Pick<AuthorityAccount, 'rights' | 'limits' | 'availableLimits'> & {
  accountName?: string;
};

export const LimitsAndRightsAccountInfoModal = ({
  rights,
  limits,
  availableLimits,
  accountName,
}: AccountInfo) => {
  const { t } = useTranslation();
  const isCompany = useIsCompany();

  // The available amount is shown when its value is a non-empty text: "0.00" still appears, while
  // null limits or an empty value leave the detail out.
  return (
    <>
      {accountName ? <Text tone="secondary">{accountName}</Text> : null}
      <LabelValue
        label={t('settings.limitsAndRights.rights')}
        value={convertTransactionRightsToLocalizedString(rights, t)}
      />
      {limitsToShow({ rights, limits }, isCompany).map(({ type, amount }) => (
        <LabelValue
          key={type}
          label={t(`settings.limitsAndRights.${limitNames[type]}`)}
          value={formatMoney(amount)}
          valueDetail={
            availableLimits?.[type]?.value
              ? t('settings.limitsAndRights.available', moneyValues(availableLimits[type]))
              : undefined
          }
        />
      ))}
    </>
  );
};
