// What has been entered into a credit-card application. It lives as long as the order sheet.
import type { CardHolder } from '@/banking/cards/cardHolder';
import { KestroRepaymentMethod } from '@/banking/offers/offerRecords';
import { capitalizeName } from '@/core/names';
import {
  type Agreement,
  type BankAccount,
  isCompany,
  type Profile,
  type ProfileAddress,
} from '@/core/store/profileRecords';
import type { BankOffice } from './contact/contactRules';
import type { Attachment } from './submission/attachments';

/** Amounts are texts as typed. */
export type CreditCardOrderState = {
  creditLimit: string;
  /** Sent even when the bank's check has refused it. */
  campaignCode: string;
  hasActiveCampaign: boolean;
  campaignCodeOpen: boolean;
  repaymentMode: KestroRepaymentMethod;
  repaymentModeAmount: string;
  email: string;
  phone: string;
  /** Another than the contact address, until the bank has taken it for that. */
  address?: ProfileAddress;
  // A private customer's.
  monthlyLiabilities: string;
  otherCreditLimits: string;
  // A company's.
  relatedAccount: BankAccount | null;
  addedCardUsers: CardHolder[];
  contactPersonName: string;
  isDeliveredByPost: boolean;
  office?: BankOffice;
  totalLiabilities: string;
  files: Attachment[];
};

export interface StepProps {
  state: CreditCardOrderState;
  update: (changes: Partial<CreditCardOrderState>) => void;
  isVirtual: boolean;
  onContinue: () => void;
}

type Applicant = {
  profile: Profile;
  /** The signed-in person's own profile, if they are a customer themselves. */
  ownProfile?: Profile;
  agreement?: Agreement;
  account: BankAccount | null;
};

export const initialCreditCardOrderState = ({
  profile,
  ownProfile,
  agreement,
  account,
}: Applicant): CreditCardOrderState => {
  const signedInPerson = {
    firstName: capitalizeName(ownProfile?.customerFirstName || agreement?.firstName || ''),
    lastName: capitalizeName(ownProfile?.customerLastName || agreement?.lastName || ''),
    identityCode: ownProfile?.personalCode || agreement?.authenticatedUserCode || '',
  };
  return {
    creditLimit: isCompany(profile) ? '2500' : '500',
    campaignCode: '',
    hasActiveCampaign: false,
    campaignCodeOpen: false,
    repaymentMode: isCompany(profile) ? KestroRepaymentMethod.FULL_REPAYMENT : KestroRepaymentMethod.NONE,
    repaymentModeAmount: '',
    email: '',
    phone: '',
    monthlyLiabilities: '',
    otherCreditLimits: '',
    relatedAccount: account,
    addedCardUsers: [signedInPerson],
    contactPersonName: ownProfile?.customerName ?? '',
    isDeliveredByPost: true,
    totalLiabilities: '',
    files: [],
  };
};
