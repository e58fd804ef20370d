const hasChecksum = (iban: string) => {
  const digits = (iban.slice(4) + iban.slice(0, 4)).replace(/[A-Z]/g, (letter) =>
    String(parseInt(letter, 36)),
  );
  return [...digits].reduce((rest, digit) => (rest * 10 + Number(digit)) % 97, 0) === 1;
};

/** Takes a number without spaces. The check digits of an Estonian one aren't tested. */
export const isIban = (number: string) =>
  /^EE\d{18}$/.test(number) || (/^[A-Z]{2}\d{2}[A-Z\d]{11,30}$/.test(number) && hasChecksum(number));
