import { declareChange, sets } from '@/core/graphql/change';
import { SetPushNotificationTokenDocument } from './pushToken.generated';

export const setPushToken = declareChange(SetPushNotificationTokenDocument, {
  means: ({ token }) => sets('push token', token),
  touches: [],
});
