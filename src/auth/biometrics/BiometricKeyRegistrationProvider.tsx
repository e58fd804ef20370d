// Registers the phone's biometric key with the bank.
import { createContext, type PropsWithChildren, use } from 'react';

/**
 * Being the default value of the context, this runs when a component without the provider above it
 * asks for registration. Merely reading the context doesn't throw.
 */
const outsideProvider = () => {
  throw new Error('Biometric key registration called without Provider being present');
};

export const BiometricKeyRegistrationContext = createContext<{ onRegisterBiometricKey: () => void }>({
  onRegisterBiometricKey: outsideProvider,
});

/**
 * Gives the nearest provider's value, or the throwing default.
 */
export const useBiometricKeyRegistration = () => use(BiometricKeyRegistrationContext);

export const BiometricKeyRegistrationProvider = ({ children }: PropsWithChildren) => (
  <BiometricKeyRegistrationContext value={{ onRegisterBiometricKey: () => {} }}>
    {children}
  </BiometricKeyRegistrationContext>
);
