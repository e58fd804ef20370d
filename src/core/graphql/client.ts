// The way of every request to the bank, one stage for each concern.
import { dropAborted } from './abort';
import { addAuthorization } from './authorization';
import { reportErrors } from './errorReport';
import { addHeaders, type ClientIdentity } from './headers';
import { sendToBank } from './http';
import { retry } from './retry';
import type { Stage } from './stages';
import { limitTime } from './timeLimit';

export const createClient = (identity: ClientIdentity) => {
  const stages: Stage[] = [
    addHeaders(identity),
    addAuthorization,
    reportErrors(identity.deviceId),
    limitTime,
    retry(identity.deviceId),
    dropAborted,
  ];
  return stages.reduceRight((send, stage) => stage(send), sendToBank);
};
