// Stamps every operation with what the bank wants to know about the application.
import { ApolloLink } from '@apollo/client';
import { expoVersion, timeZoneOffset } from '@/core/device/device';
import { developmentFeatures } from '@/core/network/endpoints';
import { omitTypename } from '@/core/values';
import { randomUUID } from '@/platform/cryptography';
import { model, osVersion } from '@/platform/device';
import { addBreadcrumb } from '@/platform/errorReports';
import { manifest } from '@/platform/manifest';

export type ClientIdentity = {
  deviceId: string;
  language: string;
  profileCustomerNumber: string;
  /** Names this run of the application to a development back end. */
  debugId: string;
};

/** What a repeated request states anew. */
export const versionHeaders = (deviceId: string) => ({
  timeZoneOffset,
  expoversion: expoVersion,
  nativeVersion: manifest.runtimeVersion,
  deviceId,
});

export const createHeaderLink = ({ deviceId, language, profileCustomerNumber, debugId }: ClientIdentity) => {
  const commonHeaders = {
    ...versionHeaders(deviceId),
    language,
    device: model,
    operationSystem: osVersion,
    'device-os-type': 'android',
    ProfileCustomerNumber: profileCustomerNumber,
    ...(developmentFeatures && debugId && { logWholeRequest: 'true', debugId }),
  };

  return new ApolloLink((operation, forward) => {
    const { operationName, variables } = operation;
    addBreadcrumb({ category: 'Apollo', message: `Apollo client @ authLink - ${operationName}` });
    operation.setContext({
      headers: {
        ...commonHeaders,
        XRequestID: randomUUID(),
        ...(operationName && { QueryName: operationName }),
      },
    });
    // Records from earlier answers can be sent back as they are.
    operation.variables = JSON.parse(JSON.stringify(variables), omitTypename);
    return forward(operation);
  });
};
