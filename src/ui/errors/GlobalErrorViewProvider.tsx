// The one place where the application shows an error.
import { createContext, type ReactNode, useContext, useEffect, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { Events, useEventListener } from '@/core/events';
import { onSignOut } from '@/core/store/onSignOut';
import { useSelector } from '@/core/store/store';
import { Toast } from '@/ui/feedback/Toast';
import { useOnReconnect } from '@/ui/feedback/useOnReconnect';
import { useReadingTime } from '@/ui/feedback/useReadingTime';
import { useTheme } from '@/ui/theme/theme';
import { createErrorService } from './errorService';

type ErrorOperations = ReturnType<typeof createErrorService>['operations'];

const outsideProvider = () => {
  throw 'Error';
};

export const ErrorMessageContext = createContext<ErrorOperations>({
  showErrorMessage: outsideProvider,
  showTechnicalError: outsideProvider,
});

export const useErrorMessages = () => useContext(ErrorMessageContext);

export const GlobalErrorViewProvider = ({ children }: { children: ReactNode }) => {
  const { colorThemeTokens } = useTheme();
  const [service] = useState(createErrorService);
  const toasts = useSyncExternalStore(service.toasts.subscribe, service.toasts.current);
  const isWarningOpen = useSelector(({ misc }) => misc.appWarningMessageOpen);
  useEventListener(Events.SCREEN_CHANGED, service.onScreenChanged);
  useEventListener(Events.DISMISS_ERROR, service.dismissAll);
  useEventListener(Events.UNOPENED, () => service.operations.showErrorMessage('opensNowhere'));
  useEffect(() => onSignOut(service.onSignOut), [service]);
  useOnReconnect(service.onReconnect);
  // The service warning stays: only the message above it closes by itself.
  const passing = toasts.find(({ message, autoClose }) => isWarningOpen && message && autoClose);
  useReadingTime(passing && passing.autoCloseTimeout * 1000, service.dismissAll);
  return (
    <View style={[styles.surface, { backgroundColor: colorThemeTokens.backgroundModalOverlay }]}>
      {toasts.map(({ id, isLeaving, message, style, closeable, autoClose, autoCloseTimeout }) => (
        <Toast
          key={id}
          visible={!isLeaving}
          message={[message, isWarningOpen && service.getWarningText()].filter(Boolean).join('\n\n')}
          type={style}
          closeable={closeable}
          autoClose={autoClose && !isWarningOpen}
          autoCloseTimeout={autoCloseTimeout}
          onLeaving={() => service.toasts.dismiss((toast) => toast.id === id)}
          onHidden={() => service.onRemoved(id)}
        />
      ))}
      <ErrorMessageContext value={service.operations}>{children}</ErrorMessageContext>
    </View>
  );
};

const styles = StyleSheet.create({ surface: { flex: 1 } });
