// The one place where the application shows an error.
import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Events, useEventListener } from '@/core/events';
import { onSignOut } from '@/core/store/onSignOut';
import { Toasts } from '@/ui/feedback/Toasts';
import { useOnReconnect } from '@/ui/feedback/useOnReconnect';
import { useTheme } from '@/ui/theme/theme';
import { createErrorService } from './errorService';

type ErrorOperations = ReturnType<typeof createErrorService>['operations'];

const outsideProvider = () => {
  throw 'Error';
};

/**
 * The defaults throw, so that an error reported outside the provider isn't lost silently.
 */
export const ErrorMessageContext = createContext<ErrorOperations>({
  showErrorMessage: outsideProvider,
  showTechnicalError: outsideProvider,
});

export const useErrorMessages = () => useContext(ErrorMessageContext);

export const GlobalErrorViewProvider = ({ children }: { children: ReactNode }) => {
  const { colorThemeTokens } = useTheme();
  // React calls the function once, on the first render. The service, with the toasts and options
  // it holds, then lasts as long as the provider, and the context value keeps its identity, so a
  // new toast doesn't render the consumers again.
  const [service] = useState(createErrorService);
  useEventListener(Events.DISMISS_ERROR, service.dismissAll);
  useEventListener(Events.UNOPENED, () => service.operations.showErrorMessage('opensNowhere'));
  // The arrow passes on what onSignOut returns, which React takes as the effect's clean-up. Braces
  // around the body would lose it.
  useEffect(() => onSignOut(service.onSignOut), [service]);
  useOnReconnect(service.onReconnect);
  return (
    <View style={[styles.surface, { backgroundColor: colorThemeTokens.backgroundModalOverlay }]}>
      <Toasts service={service} />
      <ErrorMessageContext value={service.operations}>{children}</ErrorMessageContext>
    </View>
  );
};

const styles = StyleSheet.create({ surface: { flex: 1 } });
