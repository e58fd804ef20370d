// The selected customer's agreements of the donation programme.
import { createSlice, type SetAction } from './slice';

export type CharityAgreement = {
  partnerCode: string;
  agreementNumber: string;
  agreementDate: string;
  endDate: string | null;
  containerId: string | null;
};

/**
 * An empty list has two meanings: nothing was loaded yet, or the customer has no agreements. Only
 * agreementsLoaded tells them apart.
 */
type DonationState = {
  agreementsLoaded: boolean;
  agreementsLoading: boolean;
  agreements: CharityAgreement[];
};

const initialState: DonationState = {
  agreementsLoaded: false,
  agreementsLoading: false,
  agreements: [],
};
const setters = {
  SET_CHARITY_AGREEMENTS: 'agreements',
  SET_CHARITY_AGREEMENTS_LOADED: 'agreementsLoaded',
  SET_CHARITY_AGREEMENTS_LOADING: 'agreementsLoading',
} as const;
/**
 * The option covers the list and both flags together. If agreementsLoaded outlived the list, the
 * empty list would read as the next customer's answer.
 */
const { reducer, setter } = createSlice(initialState, setters, { resetOnProfileSwitch: true });

export type DonationAction = SetAction<DonationState, typeof setters>;

export const setCharityAgreements = setter('SET_CHARITY_AGREEMENTS');
/**
 * The payload is fixed at true, so callers can't lower the flag with it.
 */
export const setCharityAgreementsLoaded = () => setter('SET_CHARITY_AGREEMENTS_LOADED')(true);
export const setCharityAgreementsLoading = setter('SET_CHARITY_AGREEMENTS_LOADING');

export { reducer as donationReducer };
