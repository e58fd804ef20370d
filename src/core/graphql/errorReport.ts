// Reports the errors that remain after all retries, and passes them on unchanged.
import { ApolloLink } from '@apollo/client';
import { tap } from 'rxjs';
import { expoVersion } from '@/core/device/device';
import { nativeVersion } from '@/platform/application';
import { addBreadcrumb, captureMessage } from '@/platform/errorReports';

export const createErrorReportLink = (deviceId: string) =>
  new ApolloLink((operation, forward) => {
    const { operationName } = operation;

    const addErrorBreadcrumb = () =>
      addBreadcrumb({
        category: 'Apollo',
        message: `Apollo client @ errorLink - ${operationName}`,
        level: 'info',
      });
    const describe = () => ({
      XRequestID: operation.getContext().headers?.XRequestID,
      expoVersion,
      nativeVersion,
      deviceId,
      requestName: operationName,
      'device-os-type': 'android',
    });

    return forward(operation).pipe(
      tap({
        next: ({ errors }) => {
          if (!errors) return;
          addErrorBreadcrumb();
          for (const { message, extensions } of errors) {
            const level = extensions?.classification === 'ValidationError' ? 'info' : 'error';
            captureMessage(message, level, describe());
          }
        },
        error: () => {
          addErrorBreadcrumb();
          captureMessage(`Network error in ${operationName}`, undefined, describe());
        },
      }),
    );
  });
