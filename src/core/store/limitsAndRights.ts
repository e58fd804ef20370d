// The authority (an authorised person's rights and limits) that is being created or edited.

import { nowInModelFormat } from '@/core/bankCalendar';
import { ProfileType, UserPermission } from '@/core/enumerations';
import type { Amount } from '@/core/money/amount';
import { emptyAmount } from '@/core/money/basics';
import { createSlice, type SetAction } from './slice';

type AuthorityState =
  | 'AUTHORITY_ACTIVE'
  | 'AUTHORITY_WAIT'
  | 'AUTHORITY_REVOKED'
  | 'AUTHORITY_NEEDCONFIRM'
  | 'AUTHORITY_NEEDF2FIDENTIFY';

export type AuthorityPerson = {
  firstName: string;
  lastName: string;
  customerNumber: string;
  name: string;
  code: string;
};

/** "A+A" limits are for payments that two persons make together. Null: there is no such limit. */
export type AuthorityLimits = {
  adaily: Amount | null;
  aadaily: Amount | null;
  amonthly: Amount | null;
  aamonthly: Amount | null;
  /** The largest monthly limit that may be given. */
  maxLimit?: Amount | null;
};

export type AuthorityRights = {
  depositAgreementRight: UserPermission;
  securityRight: UserPermission;
  regularPaymentRight: UserPermission;
  loanAgreementRight: UserPermission;
  directOrderRight: UserPermission;
  debitCardRight: UserPermission;
  clientDataRight: UserPermission;
  /** For every account without rights of its own. */
  defaultAccountRights: UserPermission;
  statementRight: boolean;
  cashDepositRight: boolean;
};

export type AuthorityAccount = {
  id: string;
  accountNumber: string;
  accountName: string;
  hasSpecialRights: boolean;
  rights: UserPermission;
  limits: AuthorityLimits;
  /** From before an edit took away the right to pay: another one may give it back. */
  ownLimits?: AuthorityLimits;
  /** Null where the bank can't tell. */
  availableLimits: AuthorityLimits | null;
};

export type Authority = {
  /** The bank couldn't read some fields that a change has to send back. */
  lacksTerms?: boolean;
  immutableHash: string;
  authorityId: number;
  /** The authority that this one derives from. */
  parentId: number;
  authorizer: AuthorityPerson;
  authorized: AuthorityPerson;
  dateOfStart: string;
  dateOfExpiry: string | null;
  state: AuthorityState;
  stateTranslation: string;
  profileType: ProfileType;
  profileTypeTranslation: string;
  channel: string;
  isAdmin: boolean;
  canChange: boolean;
  canRevoke: boolean;
  canAddAuthority: boolean;
  rights: AuthorityRights;
  limits: AuthorityLimits;
  /** Null where the bank can't tell. */
  availableLimits: AuthorityLimits | null;
  accounts: AuthorityAccount[];
  changeReasonET: string | null;
  changeReasonEN: string | null;
  changeReasonRU: string | null;
};

const nobody: AuthorityPerson = { firstName: '', lastName: '', customerNumber: '', name: '', code: '' };
const noLimits: AuthorityLimits = {
  adaily: emptyAmount,
  aadaily: emptyAmount,
  amonthly: emptyAmount,
  aamonthly: emptyAmount,
};

export const emptyAuthority: Authority = {
  immutableHash: '',
  authorityId: 0,
  parentId: 0,
  authorizer: nobody,
  authorized: nobody,
  dateOfStart: nowInModelFormat(),
  dateOfExpiry: nowInModelFormat(),
  state: 'AUTHORITY_ACTIVE',
  stateTranslation: '',
  profileType: ProfileType.AUTHORITY_TYPE_REPRESENTATIVE,
  profileTypeTranslation: '',
  channel: '',
  isAdmin: false,
  canChange: false,
  canRevoke: false,
  canAddAuthority: false,
  rights: {
    depositAgreementRight: UserPermission.NONE,
    securityRight: UserPermission.NONE,
    regularPaymentRight: UserPermission.NONE,
    loanAgreementRight: UserPermission.NONE,
    directOrderRight: UserPermission.NONE,
    debitCardRight: UserPermission.NONE,
    clientDataRight: UserPermission.NONE,
    defaultAccountRights: UserPermission.NONE,
    statementRight: false,
    cashDepositRight: false,
  },
  limits: noLimits,
  availableLimits: noLimits,
  accounts: [],
  changeReasonET: null,
  changeReasonEN: null,
  changeReasonRU: null,
};

type LimitsAndRightsState = { authority: Authority };

const initialState: LimitsAndRightsState = { authority: emptyAuthority };

const UPDATE_AUTHOTIRY = 'UPDATE_AUTHORITY';
const setters = { [UPDATE_AUTHOTIRY]: 'authority' } as const;
const { reducer, setter } = createSlice(initialState, setters, { resetOnProfileSwitch: true });

export type LimitsAndRightsAction = SetAction<LimitsAndRightsState, typeof setters>;

export const updateAuthoritry = setter(UPDATE_AUTHOTIRY);

export { reducer as limitsAndRightsReducer };
