/** An Estonian account number: the bank's code, the account's own number and the check digits over both. */
export const makeIban = (bankCode: string, accountNumber: number | string) => {
  const account = `${bankCode}${String(accountNumber).padStart(14, '0')}`;
  // "EE00" at the end, letters as numbers: the published check over the whole number modulo 97.
  const remainder = Number(BigInt(`${account}141400`) % 97n);
  return `EE${String(98 - remainder).padStart(2, '0')}${account}`;
};

export const OWN_BANK = { code: '90', name: 'Ruvo Pank', bic: 'RUVOEE22' };

const otherBanks = [
  { code: '91', name: 'Põhja Pank', bic: 'POHJEE2X' },
  { code: '92', name: 'Lahe Pank', bic: 'LAHEEE2X' },
];

export const bankOf = (iban: string) =>
  [OWN_BANK, ...otherBanks].find(({ code }) => iban.startsWith('EE') && iban.slice(4, 6) === code);

/** An Estonian reference number: the digits and their check digit by the 7-3-1 method. */
export const withReferenceDigit = (digits: string | number) => {
  const weights = [7, 3, 1];
  const sum = [...String(digits)]
    .toReversed()
    .reduce((total, digit, index) => total + Number(digit) * (weights[index % 3] ?? 0), 0);
  return `${digits}${(10 - (sum % 10)) % 10}`;
};
