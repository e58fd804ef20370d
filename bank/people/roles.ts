// In which capacity a person acts for a customer, and what that lets them do.
import type { ProfileType } from '../schema.generated.ts';
import type { Customer, Permission, Rights, Role } from './types.ts';

/**
 * Turns one permission into a full set of rights and wraps it in role makers. Only WRITE opens
 * securities and the adding of cards; READ still shows accounts and profile, and NO_PERMISSION
 * hides both.
 */
const everywhere = (permission: Permission): Rights => {
  const mayAct = permission === 'WRITE';
  return {
    directOrder: permission,
    regularPayment: permission,
    clientData: permission,
    debitCard: permission,
    loanAgreement: permission,
    depositAgreement: permission,
    security: mayAct ? permission : 'NO_PERMISSION',
    canViewAccounts: permission !== 'NO_PERMISSION',
    canViewProfile: permission !== 'NO_PERMISSION',
    canAddAdditionalCreditCard: mayAct,
    canAddAdditionalDebitCard: mayAct,
    canAddNewCreditCard: mayAct,
    canAddNewDebitCard: mayAct,
  };
};

/**
 * Called twice: first with the type and permission, then with the customer. The optional rights
 * are spread last, so a caller can loosen or tighten single entries, as outsider(club, {
 * canViewProfile: true }) does.
 */
const role =
  (type: ProfileType, permission: Permission) =>
  (customer: Customer, rights?: Partial<Rights>): Role => ({
    customer,
    type,
    rights: { ...everywhere(permission), ...rights },
  });

export const owner = role('AUTHORITY_TYPE_OWNER', 'WRITE');
export const parent = role('AUTHORITY_TYPE_PARENT', 'WRITE');
export const boardMember = role('AUTHORITY_TYPE_BOARDMEMBER', 'WRITE');
export const accountant = role('AUTHORITY_TYPE_REPRESENTATIVE', 'READ');
export const outsider = role('AUTHORITY_TYPE_REPRESENTATIVE', 'NO_PERMISSION');
