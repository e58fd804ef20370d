/*
 * Edits the rights and limits of one account, or the defaults when no account is given. The values
 * come from the record in the props, and nothing is kept here: the dialog and the fields send
 * edits up through `onEdit`, and the block is rendered again with the result. The chosen right
 * decides whether limits are shown at all. Errors are worked out at each render from the current
 * limits.
 */
import { allowsPayments } from '@/banking/accounts/accountSelection';
import type { UserPermission } from '@/core/enumerations';
import { formatDecimal } from '@/core/money/amount';
import type { Authority, AuthorityAccount } from '@/core/store/limitsAndRights';
import { useIsCompany } from '@/core/store/selectors';
import { type LimitType, limitsToEdit } from '@/features/rights/authorityRules';
import { RightRow } from '@/features/rights/RightRow';
import { convertTransactionRightsToLocalizedString, limitNames } from '@/features/rights/rightsTexts';
import { Section } from '@/features/rights/Section';
import { track } from '@/features/rights/track';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { type AuthorityEdit, defaultsOf, limitError, limitField, withLimit, withRight } from './editorRules';
import { LimitField } from './LimitField';
import { RightsSelectModal } from './RightsSelectModal';
import type { useWrongLimits } from './useWrongLimits';

const ids = AutomationIds.limitsAndRights;
/**
 * Used for the defaults alone. The fields of an account get no id, as the same one would appear
 * once per account.
 */
const totalIds = {
  adaily: ids.dailyLimit,
  amonthly: ids.monthlyLimit,
  aadaily: ids.aDaily,
  aamonthly: ids.aMonthly,
};

interface Props {
  authority: Authority;
  /** Without it, the block holds the defaults of all accounts. */
  account?: AuthorityAccount;
  /**
   * Takes a function from the current record to the edited one, so an edit never carries a stale
   * copy of the other fields.
   */
  onEdit: (edit: AuthorityEdit) => void;
  wrong: ReturnType<typeof useWrongLimits>;
}

export const AccountLimitsAndRights = ({ authority, account, onEdit, wrong }: Props) => {
  const { t } = useTranslation();
  const { showDialog } = useModalProvider();
  const isCompany = useIsCompany();

  const { rights, limits } = account ?? defaultsOf(authority);
  // An account without a name is titled by its number. The number isn't repeated as details then.
  const title = account
    ? account.accountName || account.accountNumber
    : t('settings.limitsAndRights.allAccounts');
  // Without a right that allows payments there is nothing to limit, so no fields are shown.
  const shown = allowsPayments(rights) ? limitsToEdit(limits, isCompany) : [];

  // The defaults use their own texts, with `Total` at the end of the key. The first line break in
  // a text becomes a space, since the label is to read as one phrase.
  const labelOf = (type: LimitType) =>
    t(`settings.limitsAndRights.${limitNames[type]}${account ? '' : 'Total'}`).replace('\n', ' ');

  const errorOf = (type: LimitType) => {
    // An account that follows the defaults would only repeat their error.
    if (account && !account.hasSpecialRights) return undefined;
    // An account's limits are held against the totals only while the default rights allow
    // payments. Otherwise the total fields are hidden, and the user would get an error about
    // values that can't be seen. The defaults have no totals above them, so they are checked by
    // themselves.
    const hasTotals = account && allowsPayments(authority.rights.defaultAccountRights);
    const error = limitError(type, limits, hasTotals ? authority.limits : undefined);
    return error && t(`settings.limitsAndRights.${error}`);
  };

  // The maximum is shown at one field: the monthly limit of the defaults, for a profile that isn't
  // a company, and only if the record holds a value for it.
  const hintOf = (type: LimitType) =>
    type === 'amonthly' && !isCompany && !account && authority.limits.maxLimit?.value
      ? t('settings.limitsAndRights.maxLimit', { limit: formatDecimal(authority.limits.maxLimit.value) })
      : undefined;

  // The dialog starts from the right at the time of opening. On confirming, the edit is applied to
  // the record as it is by then and changes the right of this block.
  const openAccountRightsModal = () =>
    void showDialog(
      ({ onClose }) => {
        const confirm = (right: UserPermission) => {
          track('Account rights Confirm button clicked');
          onEdit((current) => withRight(current, account?.id, right));
          track('Account rights Close button clicked');
          onClose();
        };
        return <RightsSelectModal isAccountPermission initial={rights} onConfirm={confirm} />;
      },
      { title },
    );

  // Every field is registered in `wrong` under a name made from the limit type and the account id,
  // so the daily limits of two accounts are kept apart. The defaults pass no id.
  return (
    <Section isDivided title={title} details={account?.accountName ? account.accountNumber : undefined}>
      <RightRow
        title={t('settings.limitsAndRights.rights')}
        details={convertTransactionRightsToLocalizedString(rights, t)}
        onPress={openAccountRightsModal}
        automationId={ids.allAccounts}
      />
      {shown.map(({ type, amount }) => (
        <LimitField
          key={type}
          ref={wrong.at(limitField(type, account?.id)).ref}
          label={labelOf(type)}
          amount={amount}
          error={errorOf(type)}
          hint={hintOf(type)}
          onChange={(value, isTyping) =>
            onEdit((current) => withLimit(current, account?.id, { type, value, isTyping }))
          }
          automationId={account ? undefined : totalIds[type]}
        />
      ))}
    </Section>
  );
};
