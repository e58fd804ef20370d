// Adds the application's identifying headers to every request.
import { expoVersion, timeZoneOffset } from '@/core/device/device';
import { developmentFeatures } from '@/core/network/endpoints';
import { omitTypename } from '@/core/values';
import { model, osVersion } from '@/platform/device';
import { addBreadcrumb } from '@/platform/errorReports';
import { manifest } from '@/platform/manifest';
import type { Stage } from './stages';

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

export const addHeaders = (identity: ClientIdentity): Stage => {
  const { deviceId, language, profileCustomerNumber, debugId } = identity;
  const commonHeaders = {
    ...versionHeaders(deviceId),
    language,
    device: model,
    operationSystem: osVersion,
    'device-os-type': 'android',
    ProfileCustomerNumber: profileCustomerNumber,
    ...(developmentFeatures && debugId && { logWholeRequest: 'true', debugId }),
  };

  return (send) => (operation) => {
    const { document, headers, variables } = operation;
    const { name } = document.__meta__;
    addBreadcrumb({ category: 'Apollo', message: `Apollo client @ authLink - ${name}` });
    return send({
      ...operation,
      headers: { ...commonHeaders, ...(name && { QueryName: name }), ...headers },
      // Strips `__typename`, so that records from responses can be used as input.
      variables: JSON.parse(JSON.stringify(variables), omitTypename),
    });
  };
};
