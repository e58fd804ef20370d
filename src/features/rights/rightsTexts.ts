/*
 * Supplies translated texts for permission levels and roles, and the key names for limits. Two
 * tables word the same levels differently, one in general and one for account transactions, and a
 * level absent from the table in use is returned unchanged.
 */
import { UserPermission } from '@/core/enumerations';
import type { Authority } from '@/core/store/limitsAndRights';
import type { Translate } from '@/i18n/keys';
import { isOwner, type LimitType } from './authorityRules';

const levelNames = {
  [UserPermission.NONE]: 'noRights',
  [UserPermission.VIEW]: 'viewRights',
  [UserPermission.FULL]: 'editRights',
  [UserPermission.CONSOLIDATED_PAYMENT]: 'jointPaymentsRights',
} as const;

const accountRightNames = {
  [UserPermission.NONE]: 'noTransactionRights',
  [UserPermission.VIEW]: 'viewTransactionRights',
  [UserPermission.FULL]: 'editTransactionRights',
  [UserPermission.CONSOLIDATED_PAYMENT]: 'editTransactionPlus',
} as const;

export const limitNames = {
  adaily: 'dailyLimit',
  amonthly: 'monthlyLimit',
  aadaily: 'dailyAALimit',
  aamonthly: 'monthlyAALimit',
} as const satisfies Record<LimitType, string>;

/** A right that the bank has added is shown by the bank's own name for it. */
export const convertRightsToLocalizedString = (
  level: UserPermission,
  t: Translate,
  isAccountRight = false,
) => {
  // Only FULL is worded differently for an account; VIEW, for example, still reads as the general
  // viewRights.
  if (isAccountRight && level === UserPermission.FULL)
    return t('settings.limitsAndRights.editTransactionRights');
  return level in levelNames ? t(`settings.limitsAndRights.${levelNames[level]}`) : level;
};

export const convertTransactionRightsToLocalizedString = (right: UserPermission, t: Translate) =>
  right in accountRightNames ? t(`settings.limitsAndRights.${accountRightNames[right]}`) : right;

/**
 * An owner who is an administrator gets the plain role name, while another administrator reads,
 * for example, 'Board member (Administrator)'.
 */
export const roleText = (authority: Authority, t: Translate) =>
  authority.isAdmin && !isOwner(authority)
    ? `${authority.profileTypeTranslation} (${t('settings.limitsAndRights.administrator')})`
    : authority.profileTypeTranslation;
