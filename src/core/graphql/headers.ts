// Adds the application's identifying headers to every request.

import { ApolloLink } from '@apollo/client';
import { expoVersion, timeZoneOffset } from '@/core/device/device';
import { developmentFeatures } from '@/core/network/endpoints';
import { omitTypename } from '@/core/values';
import { model, osVersion } from '@/platform/device';
import { addBreadcrumb } from '@/platform/errorReports';
import { manifest } from '@/platform/manifest';

export type ClientIdentity = {
  deviceId: string;
  language: string;
  profileCustomerNumber: string;
  /** Identifies this run in a development back end's logs. */
  debugId: string;
};

/** Set again on a retry. */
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
    operation.setContext(({ headers }) => ({
      headers: {
        ...commonHeaders,
        ...(operationName && { QueryName: operationName }),
        ...headers,
      },
    }));
    // Strips `__typename`, so that records from responses can be used as input.
    operation.variables = JSON.parse(JSON.stringify(variables), omitTypename);
    return forward(operation);
  });
};
