// An Estonian mobile number: kept and sent with the country's prefix, shown and typed without it.

const PREFIX = '+372';

/** What stands in the field. A number pasted with its prefix loses it, too. */
export const withoutPrefix = (number: string) => number.replace(/\s/g, '').replace(PREFIX, '');

export const withPrefix = (number: string) => PREFIX + withoutPrefix(number);

/** Whether a number without its prefix may be sent. One that was used before has its own measure. */
export const isValidMobileNumber = (number: string, stored = '') =>
  number === stored ? /^\d{5,27}$/.test(number) : /^\d{3,17}$/.test(number);
