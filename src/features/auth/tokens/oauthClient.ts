/** The application's public OAuth client id. Not a secret. */
export const OAUTH_CLIENT_ID = process.env.EXPO_PUBLIC_OAUTH_CLIENT_ID ?? 'ruvo-phone-bank';
