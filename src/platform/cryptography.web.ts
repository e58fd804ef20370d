/**
 * Random bytes, UUIDs and SHA-256 digests from the browser's Web Crypto API.
 */
export const getRandomBytes = (count: number) => crypto.getRandomValues(new Uint8Array(count));

export const randomUUID = () => crypto.randomUUID();

export const sha256 = async (text: string) =>
  new Uint8Array(await crypto.subtle.digest('SHA-256', new TextEncoder().encode(text)));
