// Reports what is left of an operation's errors after all retries. The caller gets them unchanged.
import { ApolloLink } from '@apollo/client';
import { tap } from 'rxjs';
import { expoVersion } from '@/core/device/device';
import { nativeVersion } from '@/platform/application';
import { addBreadcrumb, captureMessage } from '@/platform/errorReports';

export const createErrorReportLink = (deviceId: string) =>
  new ApolloLink((operation, forward) => {
    const { operationName } = operation;

    const addTrail = () =>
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
          addTrail();
          for (const { message, extensions } of errors) {
            const level = extensions?.classification === 'ValidationError' ? 'info' : 'error';
            captureMessage(message, level, describe());
          }
        },
        error: () => {
          addTrail();
          captureMessage(`Network error in ${operationName}`, undefined, describe());
        },
      }),
    );
  });
