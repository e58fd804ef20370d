// Which pages and kinds of deposit the tab offers to a profile.
import { DepositTypeCode, isDepositType } from '@/banking/deposits/depositRecords';
import { UserPermission } from '@/core/enumerations';
import { isCompany, type Profile } from '@/core/store/profileRecords';

/**
 * The limit is inclusive: the pension page appears at 18 itself.
 */
export const ADULT_AGE = 18;
/**
 * Inclusive as well: the child deposit is listed at 14 and no longer at 15.
 */
const OLDEST_CHILD_DEPOSITOR = 14;

export type Viewer = Pick<Profile, 'customerType' | 'age' | 'isUnderage'> & {
  rights: Pick<Profile['rights'], 'depositAgreement' | 'canViewAccounts'>;
  /** The profile is the signed-in person's own. */
  isOwn: boolean;
};

export type Page = 'list' | 'pension' | 'comparison';

/**
 * A company is answered first, so its age is never looked at. The pension page needs both an own
 * profile and an adult, so a person of 17, or an adult's profile opened by someone else, gets the
 * list and the comparison.
 */
export const getPages = (viewer: Viewer): Page[] => {
  if (isCompany(viewer)) return ['list'];
  return viewer.isOwn && viewer.age >= ADULT_AGE ? ['list', 'pension', 'comparison'] : ['list', 'comparison'];
};

/**
 * The values are parts of translation keys, as in deposits.termDeposit.title, and the keys make up
 * OpenableKind.
 */
export const kindTexts = {
  [DepositTypeCode.DIGITAL_SAVER]: 'digitalSaver',
  [DepositTypeCode.CHILD]: 'childDeposit',
  [DepositTypeCode.TERM]: 'termDeposit',
} as const;

/** A kind that can be opened in the application. */
export type OpenableKind = keyof typeof kindTexts;

type Typed = readonly { depositType: string }[];

export const includesKind = (records: Typed, kind: OpenableKind) =>
  records.some((record) => isDepositType(record, kind));

/** The kinds that are compared, and whether each one's card and description have an Open button. */
export const getComparedKinds = (viewer: Viewer, deposits: Typed, options: Typed) => {
  const { DIGITAL_SAVER, CHILD, TERM } = DepositTypeCode;
  const { depositAgreement, canViewAccounts } = viewer.rights;
  const isFull = depositAgreement === UserPermission.FULL;
  const isPrivate = !isCompany(viewer);
  // The bank must offer it and the profile must not hold one yet.
  const maySave = includesKind(options, DIGITAL_SAVER) && !includesKind(deposits, DIGITAL_SAVER);
  // Unlike the digital saver, this one doesn't depend on the options.
  const mayAddChild = isFull && !includesKind(deposits, CHILD);
  // True only for minors in their own profile. An adult who looks at a child's profile isn't
  // stopped by it.
  const isMinor = viewer.isOwn && viewer.isUnderage;
  // Each entry is worked out first and the unlisted ones are dropped at the end, which keeps this
  // order. A company is left with the term deposit alone, and a private profile of 15 with two
  // kinds.
  return [
    {
      kind: DIGITAL_SAVER,
      isListed: isPrivate,
      onCard: maySave && isFull,
      inDescription: maySave && isFull && canViewAccounts,
    },
    {
      kind: CHILD,
      isListed: isPrivate && viewer.age <= OLDEST_CHILD_DEPOSITOR,
      onCard: mayAddChild && !isMinor,
      inDescription: mayAddChild && canViewAccounts,
    },
    {
      kind: TERM,
      isListed: true,
      onCard: isFull && canViewAccounts,
      inDescription: isFull && canViewAccounts,
    },
  ].filter(({ isListed }) => isListed);
};
