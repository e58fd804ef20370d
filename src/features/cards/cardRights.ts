// What the selected profile may see of cards.
import type { CardList } from '@/banking/cards/mergeCards';
import { CardClass, UserPermission } from '@/core/enumerations';
import type { Card } from '@/core/store/cardRecords';
import { isCompany, type Profile } from '@/core/store/profileRecords';

type Rights = Pick<Profile['rights'], 'debitCard' | 'loanAgreement'>;

/** An additional card is seen by its holder without any right. */
export const hasNoCardRights = ({ debitCard, loanAgreement }: Rights, cards: readonly Card[]) =>
  debitCard === UserPermission.NONE &&
  loanAgreement === UserPermission.NONE &&
  !cards.some(({ isAdditionalCard, cardClass }) => isAdditionalCard && cardClass !== CardClass.OV);

/** Whether the person's own loyalty cards take the place of the bank's list. */
export const hasLoyaltyCardsOnly = (profile: Profile, isOwnProfile: boolean, list: CardList | undefined) => {
  if (profile.isFakeVarnelProfile) return true;
  if (!list || !isOwnProfile || isCompany(profile)) return false;
  return hasNoCardRights(profile.rights, list.cards);
};
