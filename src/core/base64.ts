// The URL-safe form of Base64, without padding.
export const base64ToBase64Url = (base64: string) =>
  base64.replaceAll('+', '-').replaceAll('/', '_').replaceAll('=', '');

export const byteArrayToBase64Url = (bytes: Uint8Array) =>
  base64ToBase64Url(btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join('')));

export const stringToBase64Url = (text: string) => byteArrayToBase64Url(new TextEncoder().encode(text));
