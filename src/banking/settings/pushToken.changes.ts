/*
 * Declares the change with which `registerPushToken` sets the token under one fixed key.
 */
import { declareChange, sets } from '@/core/changes/change';
import { SetPushNotificationTokenDocument } from './pushToken.generated';

export const setPushToken = declareChange(SetPushNotificationTokenDocument, {
  means: ({ token }) => sets('push token', token),
  touches: [],
});
