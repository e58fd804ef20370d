// The progress of a sign-in, or of a re-authentication before a sensitive view.
import type { Action } from './store';

export type AuthenticationState = {
  /** The control code of the running sign-in; dots until it arrives. */
  verificationCode: string;
  /** The code returned by the last re-authentication. */
  authenticationCode: string;
  inProgress: boolean;
  bioInProgress: boolean;
  /** The returning user's screen may start the biometric sign-in automatically. */
  allowBioAuth: boolean;
  authenticated: boolean;
  reauthenticated: boolean;
  reauthenticationActive: boolean;
  biometricCancelled: boolean;
  /** The user was signed out during this run of the application. */
  userLoggedOut: boolean;
  /** A card payment announced before sign-in may be approved without re-authentication. */
  masterCardAuth: boolean;
  /** False from the start of a sign-in until it has failed or ended. */
  cancellationFinished: boolean;
};

export type AuthenticationAction =
  | { type: 'AUTH_STARTED' }
  | { type: 'BIO_AUTH_STARTED' }
  | { type: 'CODE_RECEIVED'; payload: string }
  | { type: 'CANCEL_LOGIN' }
  | { type: 'SET_CANCELLATION_FINISHED'; payload: boolean }
  | { type: typeof ALLOW_BIO_AUTH }
  | { type: 'SET_REAUTHENTICATE' }
  | { type: 'AUTH_SUCCESS' }
  | { type: 'REAUTH_SUCCESS'; payload: string }
  | { type: 'AUTH_FAILED' }
  | { type: 'AUTH_BIO_CANCELLED' }
  | { type: 'AUTH_MASTERCARD_FLOW'; payload: { masterCardAuth: boolean } }
  | { type: 'LOGOUT' /** Without the user's request. */; isAutomatic?: true };

export const ALLOW_BIO_AUTH = 'ALLOW_BIO_AUTH';

/** Resets every slice that holds the user's data. */
export const logout = () => ({ type: 'LOGOUT' }) as const;

const initialState: AuthenticationState = {
  verificationCode: '',
  authenticationCode: '',
  inProgress: false,
  bioInProgress: false,
  allowBioAuth: false,
  authenticated: false,
  reauthenticated: false,
  reauthenticationActive: false,
  biometricCancelled: false,
  userLoggedOut: false,
  masterCardAuth: false,
  cancellationFinished: true,
};

const ended = { inProgress: false, bioInProgress: false };
const succeeded = { ...ended, authenticated: true, reauthenticated: true };

export const authReducer = (state = initialState, action: Action): AuthenticationState => {
  switch (action.type) {
    case 'AUTH_STARTED':
      return { ...state, inProgress: true, verificationCode: '....', userLoggedOut: false };
    case 'BIO_AUTH_STARTED':
      return { ...state, bioInProgress: true, userLoggedOut: false };
    case 'CODE_RECEIVED':
      return { ...state, verificationCode: action.payload };
    case 'CANCEL_LOGIN':
      return { ...state, ...ended };
    case 'SET_CANCELLATION_FINISHED':
      return { ...state, cancellationFinished: action.payload };
    case ALLOW_BIO_AUTH:
      return { ...state, allowBioAuth: true };
    case 'SET_REAUTHENTICATE':
      return { ...state, reauthenticated: false, reauthenticationActive: true };
    case 'AUTH_SUCCESS':
      return { ...state, ...succeeded };
    case 'REAUTH_SUCCESS':
      return { ...state, ...succeeded, authenticationCode: action.payload };
    case 'AUTH_FAILED':
      return state.reauthenticationActive
        ? { ...state, ...ended, reauthenticationActive: false, biometricCancelled: true }
        : { ...state, ...ended };
    case 'AUTH_BIO_CANCELLED':
      return { ...state, ...ended, biometricCancelled: true };
    case 'AUTH_MASTERCARD_FLOW':
      return { ...state, masterCardAuth: action.payload.masterCardAuth };
    case 'LOGOUT':
      return { ...initialState, userLoggedOut: true, allowBioAuth: true };
    default:
      return state;
  }
};
