// The credit-card offer and the initial credit-limit offer that are shown beside the cards.
import type { Amount } from '@/core/money/amount';
import { createSlice, type SetAction } from './slice';

type OfferAccount = { account: string; currency: string; iban: string };

/** The private or business offer; the response may omit any field. */
export type CreditCardOffer = {
  caseStatus?: string;
  cardDesign?: string;
  applicationId?: string;
  offeredMinLimit?: Amount;
  offeredMaxLimit?: Amount;
  selectedLimit?: Amount;
  offerValidTo?: string;
  selectedAccount?: OfferAccount;
  accounts?: OfferAccount[];
  repaymentMethod?: string;
  monthlyPaymentAmount?: Amount;
  creditCardType?: string;
  campaignProperties?: { language: string; description: string }[];
};

type CreditCardOfferState = {
  ccOffer: CreditCardOffer;
  /** An empty id means no offer. */
  initialCcOffer: { externalId: string; offeredLimit: number };
};

const initialState: CreditCardOfferState = {
  ccOffer: {},
  initialCcOffer: { externalId: '', offeredLimit: 0 },
};
const setters = { SET_OFFER: 'ccOffer', SET_INITIAL_CC_OFFER: 'initialCcOffer' } as const;
const { reducer, setter } = createSlice(initialState, setters, { resetOnProfileSwitch: true });

export type CreditCardOfferAction = SetAction<CreditCardOfferState, typeof setters>;

export const setOffers = setter('SET_OFFER');
export const setInitialCCOffer = setter('SET_INITIAL_CC_OFFER');

export { reducer as ccOfferReducer };
