/** Android may start the process for a message alone, and asks for its listeners at once. */
export { startPushIntake as receivePushMessages } from '@/core/push/pushIntake';
