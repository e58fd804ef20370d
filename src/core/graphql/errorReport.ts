// Reports the errors that remain after all retries, and passes them on unchanged.
import { expoVersion } from '@/core/device/device';
import { nativeVersion } from '@/platform/application';
import { addBreadcrumb, captureMessage } from '@/platform/errorReports';
import type { Stage } from './stages';

/**
 * The device id is fixed when the stage is created, while the name and the request id are read
 * anew for each operation.
 */
export const reportErrors =
  (deviceId: string): Stage =>
  (send) =>
  async (operation) => {
    const { name } = operation.document.__meta__;
    const details = {
      XRequestID: operation.headers.XRequestID,
      expoVersion,
      nativeVersion,
      deviceId,
      requestName: name,
      'device-os-type': 'android',
    };
    const addErrorBreadcrumb = () =>
      addBreadcrumb({
        category: 'Apollo',
        message: `Apollo client @ errorLink - ${name}`,
        level: 'info',
      });

    try {
      // Awaited inside the `try`: if the promise were returned as it is, its rejection would
      // bypass the `catch`.
      const response = await send(operation);
      if (response.errors) addErrorBreadcrumb();
      // GraphQL errors arrive within a response, so they throw nothing, and the caller still gets
      // any data beside them.
      for (const { message, extensions } of response.errors ?? []) {
        const level = extensions?.classification === 'ValidationError' ? 'info' : 'error';
        captureMessage(message, level, details);
      }
      return response;
    } catch (error) {
      addErrorBreadcrumb();
      captureMessage(`Network error in ${name}`, undefined, details);
      // Without this, the caller would take a failed request for one that resolved with undefined.
      throw error;
    }
  };
