import { validateEmail } from '@/core/validation/validation';
import { includesText } from '@/core/values';

export const MAX_CARD_USERS = 5;

/** Two or more words of any letters, joined by blanks, apostrophes, full stops or hyphens. */
export const isContactName = (text: string) =>
  /^[\p{L}\p{M}]+(?:[ '’.-]+[\p{L}\p{M}]+)+\.?$/u.test(text.trim());

export const isEmail = (text: string) => Boolean(validateEmail(text.trim()));

export type BankOffice = {
  officeId: number;
  officeName: string;
  city: string;
  street: string;
  branchName: string;
  isBankingPoint: boolean;
};

/** Banking points hand out no cards. */
export const deliveryOffices = (offices: BankOffice[]) =>
  offices
    .filter(({ isBankingPoint }) => !isBankingPoint)
    .sort((a, b) => a.city.localeCompare(b.city, 'et') || a.officeName.localeCompare(b.officeName, 'et'));

const MIN_QUERY_LENGTH = 2;

export const searchOffices = (offices: BankOffice[], query: string) =>
  query.length < MIN_QUERY_LENGTH
    ? offices
    : offices.filter(({ officeName, branchName, city, street }) =>
        includesText([officeName, branchName, city, street].join(' '), query),
      );
