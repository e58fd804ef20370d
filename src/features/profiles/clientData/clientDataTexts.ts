// The texts of the customer-data prompt, which depend on the user's right to update the data.
import { ProfileType, UserPermission } from '@/core/enumerations';
import { isCompany, type Profile } from '@/core/store/profileRecords';
import type { TextKey } from '@/i18n/keys';

/**
 * These types pick only the fields that the choice of text reads, so a caller, such as a test, can
 * pass a small object instead of a whole profile.
 */
type Holder = Pick<Profile, 'customerType' | 'profileType'>;
type Reader = Holder & { rights: Pick<Profile['rights'], 'clientData'> };
type Audience = 'company' | 'owner' | 'representative' | 'parent';

/**
 * Partial on purpose: an authority that is not listed has no audience, which leads to an empty
 * title and empty details.
 */
const audiences: Partial<Record<ProfileType, Audience>> = {
  [ProfileType.AUTHORITY_TYPE_OWNER]: 'owner',
  [ProfileType.AUTHORITY_TYPE_BANKRUPT]: 'representative',
  [ProfileType.AUTHORITY_TYPE_REPRESENTATIVE]: 'representative',
  [ProfileType.AUTHORITY_TYPE_BANK]: 'representative',
  [ProfileType.AUTHORITY_TYPE_PARENT]: 'parent',
};

/**
 * The authorities that are addressed as a company's when the customer is one. Any other authority
 * over a company falls back to `audiences`, so its owner still counts as 'owner'.
 */
const companyAuthorities: readonly ProfileType[] = [
  ProfileType.AUTHORITY_TYPE_BOARDMEMBER,
  ProfileType.AUTHORITY_TYPE_COURIER,
  ProfileType.AUTHORITY_TYPE_BANK,
  ProfileType.AUTHORITY_TYPE_BANKRUPT,
  ProfileType.AUTHORITY_TYPE_REPRESENTATIVE,
];

/**
 * The company check comes first because some authorities are in both tables. AUTHORITY_TYPE_BANK
 * gives 'company' for a company but 'representative' for a person. A board member of a customer
 * that is not a company is in neither case and gives undefined.
 */
const audienceOf = (holder: Holder) =>
  isCompany(holder) && companyAuthorities.includes(holder.profileType)
    ? 'company'
    : audiences[holder.profileType];

/**
 * Only the full right counts. Reading the data is not enough.
 */
export const mayUpdate = ({ rights: { clientData } }: Reader) => clientData === UserPermission.FULL;

type Text = Extract<TextKey, `clientDetails.${string}`>;

/**
 * Representatives and parents get the same title with or without the right. Both entries are still
 * filled in, so that the lookup needs no special case.
 */
const titles: Record<Audience, { forUpdater: Text; forOthers: Text }> = {
  company: {
    forUpdater: 'clientDetails.company.hasRightsTitle',
    forOthers: 'clientDetails.company.noRightsTitle',
  },
  owner: {
    forUpdater: 'clientDetails.owner.hasRightsTitle',
    forOthers: 'clientDetails.owner.noRightsTitle',
  },
  representative: {
    forUpdater: 'clientDetails.representative.title',
    forOthers: 'clientDetails.representative.title',
  },
  parent: { forUpdater: 'clientDetails.parent.title', forOthers: 'clientDetails.parent.title' },
};

/**
 * Gives an empty string, not a key, when there is no audience, so a caller must check the result
 * before translating it.
 */
export const getTitle = (profile: Reader): Text | '' => {
  const audience = audienceOf(profile);
  if (!audience) return '';
  return mayUpdate(profile) ? titles[audience].forUpdater : titles[audience].forOthers;
};

export const getUpdateButtonText = (profile: Reader): Text =>
  mayUpdate(profile) ? 'clientDetails.hasRightsUpdateButton' : 'clientDetails.noRightsUpdateButton';

/** A paragraph, then a sentence split around the deadline. */
type Details = { text?: Text; beforeDate?: Text; afterDate?: Text };

/**
 * While the update can wait, the texts are built around the deadline. Once it is overdue they are
 * a plain paragraph without a date.
 */
type Explanation = { canWait: Details; isOverdue: Details };

/**
 * Kept apart from the audiences because it depends on the owner's age and not on the authority.
 */
const underage: Explanation = {
  canWait: {
    beforeDate: 'clientDetails.owner.preventiveUnderageDetailsPrefix',
    afterDate: 'clientDetails.owner.preventiveUnderageDetailsSuffix',
  },
  isOverdue: { text: 'clientDetails.owner.underageDetails' },
};

/**
 * Read only for a user without the full right, after `getDetails` has ruled out the underage
 * owner.
 */
const whoMayUpdate: Record<Audience, Explanation> = {
  company: {
    canWait: {
      beforeDate: 'clientDetails.company.preventiveNoRightsDetailsPrefix',
      afterDate: 'clientDetails.company.preventiveNoRightsDetailsSuffix',
    },
    isOverdue: { text: 'clientDetails.company.noRightsDetails' },
  },
  owner: {
    canWait: {
      beforeDate: 'clientDetails.owner.preventiveNoRightsDetailsPrefix',
      afterDate: 'clientDetails.owner.preventiveNoRightsDetailsSuffix',
    },
    isOverdue: { text: 'clientDetails.owner.noRightsDetails' },
  },
  representative: {
    canWait: {
      beforeDate: 'clientDetails.representative.preventiveDetailsPrefix',
      afterDate: 'clientDetails.representative.preventiveDetailsSuffix',
    },
    isOverdue: { text: 'clientDetails.representative.noRightsDetails' },
  },
  parent: {
    canWait: {
      beforeDate: 'clientDetails.parent.preventiveDetailsPrefix',
      afterDate: 'clientDetails.parent.preventiveDetailsSuffix',
    },
    isOverdue: { text: 'clientDetails.parent.details' },
  },
};

/**
 * The order of the checks matters. An underage owner is recognised before the right is looked at,
 * and so gets the underage text even with the full right. Next, a missing audience gives no
 * details, which also makes the lookup in `whoMayUpdate` possible. A user with the full right
 * reaches the last return, which is the same for every audience and does not depend on `canWait`.
 */
export const getDetails = (profile: Reader & Pick<Profile, 'isUnderage'>, canWait: boolean): Details => {
  const choose = (explanation: Explanation) => (canWait ? explanation.canWait : explanation.isOverdue);
  const audience = audienceOf(profile);
  if (audience === 'owner' && profile.isUnderage) return choose(underage);
  if (!audience) return {};
  if (!mayUpdate(profile)) return choose(whoMayUpdate[audience]);
  return {
    text: 'clientDetails.owner.preventiveDetails',
    beforeDate: 'clientDetails.owner.bottomDetailsPrefix',
    afterDate: 'clientDetails.owner.bottomDetailsSuffix',
  };
};
