// A pushed biometric request.
import type { Action } from './store';

type RequestType = 'BIOMETRIC_AUTHENTICATION' | 'BIOMETRIC_SIGNING';

type BiometricPushState = {
  biometricPushOpen: boolean;
  biometricPush: { type: RequestType | null; personalCode: string; controlCode: string };
};

/**
 * The action's type is stored as the kind of request, so a new kind must be added to RequestType
 * and to the reducer's cases.
 */
export type BiometricPushAction = {
  type: RequestType;
  payload: { open: boolean; personalCode: string; controlCode: string };
};

const initialState: BiometricPushState = {
  biometricPushOpen: false,
  biometricPush: { type: null, personalCode: '', controlCode: '' },
};

export const biometricPushReducer = (state = initialState, action: Action): BiometricPushState => {
  switch (action.type) {
    case 'BIOMETRIC_AUTHENTICATION':
    case 'BIOMETRIC_SIGNING': {
      // Each request replaces the previous one whole. With open false the type and codes are still
      // stored, so biometricPushOpen alone tells whether it is open.
      const { open, personalCode, controlCode } = action.payload;
      return { biometricPushOpen: open, biometricPush: { type: action.type, personalCode, controlCode } };
    }
    case 'LOGOUT':
      return initialState;
    default:
      return state;
  }
};
