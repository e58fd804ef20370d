/** A number without a country code is Estonian. An internal extension can't be called from outside. */
export const managerPhone = (number: string) => {
  if (number.length <= 5) return '';
  return /^\s*(\+|00)|\+372/.test(number) ? number : `+372${number}`;
};
