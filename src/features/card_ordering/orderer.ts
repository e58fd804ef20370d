// Who orders a card for which customer, and what that allows.
import { type CardHolder, emptyHolder } from '@/banking/cards/cardHolder';
import { CardClass, ProfileType, UserPermission } from '@/core/enumerations';
import { type BankAccount, isCompany, type Profile } from '@/core/store/profileRecords';
import {
  useAccountsEurSelector,
  useAgreementSelector,
  useIsLoggedInUser,
  useProfileSelector,
} from '@/core/store/selectors';
import { getAgeFromIdentityCode } from '@/core/validation/personalCode';
import { GooglePayModule } from '@/platform/wallet';

export interface Orderer {
  profile: Profile;
  /**
   * A company profile is `company` whoever is signed in. The other two tell whether the profile is
   * the signed-in person's own.
   */
  kind: 'own' | 'company' | 'represented';
  eurAccounts: readonly BankAccount[];
  /** The signed-in person. */
  user: CardHolder;
}

export const useOrderer = (): Orderer => {
  const profile = useProfileSelector();
  const agreement = useAgreementSelector();
  // Asked before the company test, because a hook must run on each render and not just in one
  // branch.
  const privateKind = useIsLoggedInUser() ? 'own' : 'represented';
  return {
    profile,
    kind: isCompany(profile) ? 'company' : privateKind,
    eurAccounts: useAccountsEurSelector(),
    user: agreement
      ? {
          firstName: agreement.firstName,
          lastName: agreement.lastName,
          identityCode: agreement.authenticatedUserCode,
        }
      : emptyHolder,
  };
};

/**
 * Both limits are inclusive. This one applies to represented customers, the next to the signed-in
 * person.
 */
const MIN_HOLDER_AGE = 6;
const MIN_WALLET_AGE = 16;

export const isBoardMember = ({ profile }: Orderer) =>
  profile.profileType === ProfileType.AUTHORITY_TYPE_BOARDMEMBER;

/** Whether the card may be for somebody other than the signed-in person. */
export const canChooseReceiver = (orderer: Orderer) => {
  if (orderer.kind === 'company') return isBoardMember(orderer);
  // For a represented customer the age is that of the profile and not of the signed-in person: a
  // parent gets the choice once the child is six.
  return orderer.kind === 'own' ? !orderer.profile.isUnderage : orderer.profile.age >= MIN_HOLDER_AGE;
};

/** Without a choice of receiver or account, the order skips that step. */
export const needsCardData = (orderer: Orderer) =>
  canChooseReceiver(orderer) || orderer.eurAccounts.length > 1;

/**
 * The customer whose profile is open, who for a represented profile differs from `user`.
 */
export const accountHolder = ({ profile }: Orderer): CardHolder => ({
  firstName: profile.customerFirstName,
  lastName: profile.customerLastName,
  identityCode: profile.personalCode,
});

/**
 * The holder must be the signed-in person, so a card for a child or a colleague is left out. After
 * that comparison the user's age is also the holder's.
 */
export const canUseWallet = (holder: CardHolder, { user }: Orderer) =>
  GooglePayModule.isLinked() &&
  holder.identityCode === user.identityCode &&
  getAgeFromIdentityCode(user.identityCode) >= MIN_WALLET_AGE;

/**
 * Credit and debit each depend on a right of their own. `OV` looks at no right, just at the
 * profile being the person's own, so a minor may order it too.
 */
const mayOrder = (cardClass: CardClass, { profile: { rights, isUnderage }, kind }: Orderer) => {
  const isMinor = kind === 'own' && isUnderage;
  switch (cardClass) {
    case CardClass.CREDIT:
      return kind !== 'represented' && !isMinor && rights.loanAgreement === UserPermission.FULL;
    case CardClass.DEBIT:
      return rights.debitCard === UserPermission.FULL;
    case CardClass.OV:
      return kind === 'own';
    default:
      return true;
  }
};

/** Why the card can't be ordered, if it can't. */
export const obstacleTo = (cardClass: CardClass, orderer: Orderer, hasCreditOffer: boolean) => {
  // The tests go from the broadest obstacle to the narrowest, and the first one found is the
  // answer. A profile with neither accounts nor rights gives `noAccount`. All accounts count here,
  // not just those in euros.
  if (orderer.profile.accounts.length === 0) return 'noAccount';
  if (!mayOrder(cardClass, orderer)) return 'noRight';
  // An open offer stands in the way of a credit card alone.
  return cardClass === CardClass.CREDIT && hasCreditOffer ? 'hasOffer' : undefined;
};

/**
 * An empty name on the card also falls back to the customer's name.
 */
export const ownerNameOf = ({ profile }: Orderer) => profile.customerNameOnCard || profile.customerName;

/** The label of the receiver that isn't the signed-in person. */
export const otherReceiverKey = ({ kind }: Orderer) =>
  kind === 'represented' ? 'ovCard.orderNew.accountOwner' : 'ovCard.orderNew.toSomeoneElse';
