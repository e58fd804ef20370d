/** By this name the bank knows the application that starts a sign-in. It is no secret. */
export const OAUTH_CLIENT_ID = process.env.EXPO_PUBLIC_OAUTH_CLIENT_ID ?? 'ruvo-phone-bank';
