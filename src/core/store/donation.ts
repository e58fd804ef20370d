// The agreements of the donation programme, one per card that takes part.
import { createSlice, type SetAction } from './slice';

export type CharityAgreement = {
  partnerCode: string;
  agreementNumber: string;
  agreementDate: string;
  endDate: string | null;
  containerId: string | null;
};

type DonationState = {
  signingActive: boolean;
  agreementsLoaded: boolean;
  agreementsLoading: boolean;
  agreements: CharityAgreement[];
};

const initialState: DonationState = {
  signingActive: false,
  agreementsLoaded: false,
  agreementsLoading: false,
  agreements: [],
};
const setters = {
  SET_ZORM_AGREEMENT_SIGNING_ACTIVE: 'signingActive',
  SET_CHARITY_AGREEMENTS: 'agreements',
  SET_CHARITY_AGREEMENTS_LOADED: 'agreementsLoaded',
  SET_CHARITY_AGREEMENTS_LOADING: 'agreementsLoading',
} as const;
const { reducer, setter } = createSlice(initialState, setters, { resetOnProfileSwitch: true });

export type DonationAction = SetAction<DonationState, typeof setters>;

export const setZormAgreementSigningActive = setter('SET_ZORM_AGREEMENT_SIGNING_ACTIVE');
export const setCharityAgreements = setter('SET_CHARITY_AGREEMENTS');
export const setCharityAgreementsLoaded = () => setter('SET_CHARITY_AGREEMENTS_LOADED')(true);
export const setCharityAgreementsLoading = setter('SET_CHARITY_AGREEMENTS_LOADING');

export { reducer as donationReducer };
