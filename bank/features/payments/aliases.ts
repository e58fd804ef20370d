// Phone numbers that lead to accounts.
import { randomInt } from 'node:crypto';
import type { Customer, Person, Role } from '../../people/types.ts';
import type { AliasInput, InputMaybe, Resolvers } from '../../schema.generated.ts';
import { accountOf, accountsOf } from '../../server/access.ts';
import type { Context } from '../../server/context.ts';
import type { DemoEvent } from '../../server/feature.ts';
import { LocalizedError } from '../../server/language.ts';
import { defineState } from '../../server/state.ts';
import { HOUR, isoDate, MINUTE } from '../../server/values.ts';
import { customersOf, type World } from '../../server/world.ts';

/**
 * Links phone numbers to accounts and finds the account behind a number. createAlias checks the
 * account and the number and keeps a pending verification with a random code, and verifyAlias
 * turns it into an alias when the code is repeated. The pending verification and the times of
 * codes and wrong guesses are held per person, the finished aliases per customer. Searches by
 * number draw on a daily allowance per person. Moving or deleting an alias takes no code, since it
 * works only on numbers that the customer has already linked.
 */
const cannotLink = {
  et: 'Seda telefoninumbrit ei saa kontoga siduda.',
  en: 'This phone number cannot be linked to the account.',
  ru: 'Этот номер телефона нельзя привязать к счету.',
};

const tooManyWrongCodes = {
  et: 'Oled liiga palju valesid koode sisestanud. Proovi tunni aja pärast uuesti.',
  en: 'You have entered too many wrong codes. Please try again in an hour.',
  ru: 'Вы ввели слишком много неверных кодов. Попробуйте снова через час.',
};

const codeExpired = {
  et: 'Kood on aegunud. Telli uus.',
  en: 'The code has expired. Please ask for a new one.',
  ru: 'Срок действия кода истек. Запросите новый.',
};

const tooManyCodes = {
  et: 'Oleme sulle juba mitu koodi saatnud. Proovi tunni aja pärast uuesti.',
  en: 'We have already sent you several codes. Please try again in an hour.',
  ru: 'Мы уже отправили Вам несколько кодов. Попробуйте снова через час.',
};

const CODE_LIFETIME = 10 * MINUTE;
/** In an hour, whatever number of codes was sent: a new code would bring new guesses. */
const MAX_WRONG_CODES = 5;
/** In an hour: each is an SMS to a number that may be somebody else's. */
const MAX_CODES = 10;
/** How many numbers a person can look up in a day. More than an address book holds. */
const MAX_LOOKUPS = 5000;

/**
 * The number has to be stored in full, as in +372 and the digits, because searches compare it with
 * what toFullNumber returns.
 */
type Alias = { phoneNumber: string; iban: string };
/**
 * The customer is part of it because one person may act for several, and a code counts only for
 * the customer it was requested for.
 */
type Verification = Alias & { customer: Customer; code: string; expiresAt: number };

export const aliasesOf = defineState((_: Customer): Alias[] => []);

/**
 * Only one verification can be pending, so asking for a new code makes the previous one useless.
 * The times are kept apart from it and outlive it, or a new code would reset the limits.
 */
type Verifications = { pending?: Verification; codesAt: number[]; wrongCodesAt: number[] };

const verificationOf = defineState((_: Person): Verifications => ({ codesAt: [], wrongCodesAt: [] }));

/**
 * The hour slides and doesn't start on the clock: a wrong code at 10:20 stops counting at 11:20.
 */
const withinHour = ({ now }: World, times: number[]) => times.filter((time) => time > now() - HOUR).length;

const hasGuessed = (world: World, person: Person) =>
  withinHour(world, verificationOf(person).wrongCodesAt) >= MAX_WRONG_CODES;

const isAliasAllowed = ({ kind, accounts }: Customer) => kind === 'PRIVATE_PERSON' && accounts.length > 0;

/** People store numbers with and without the country's prefix. */
const toFullNumber = (phoneNumber: string) => {
  const digits = phoneNumber.replaceAll(/\D/g, '');
  // Numbers that start with 370, 371 or 372 keep their prefix, and any other is taken as Estonian:
  // "5000 0000" becomes +37250000000, and "+371 2000 0000" becomes +37120000000.
  return /^37[012]/.test(digits) ? `+${digits}` : `+372${digits}`;
};

const lookupsOf = defineState((_: Person) => ({ day: '', numbers: new Set<string>() }));

type Seeker = Pick<Context, 'world' | 'person'>;

/** Those of the numbers that the person may still look up today. Otherwise anybody could go through all of them. */
const takeLookups = ({ world, person }: Seeker, phoneNumbers: string[]) => {
  const lookups = lookupsOf(person);
  const today = isoDate(world.now());
  // The first search of a new day empties the allowance. The object is changed in place, so the
  // stored state changes with it.
  if (lookups.day !== today) Object.assign(lookups, { day: today, numbers: new Set() });
  const { numbers } = lookups;
  // A number that was already looked up today costs nothing. A new one is added inside the
  // condition, where add returns the set and so counts as true. With 4999 numbers used, the next
  // new one passes, and the one after it is left out without an error.
  return new Set(
    phoneNumbers.filter(
      (number) => numbers.has(number) || (numbers.size < MAX_LOOKUPS && numbers.add(number)),
    ),
  );
};

export const findAliases = (seeker: Seeker, phoneNumbers?: InputMaybe<InputMaybe<string | undefined>[]>) => {
  // Every number asked about is charged before the search, including those that lead to no
  // account. Without a list nothing is charged and nothing is found.
  const wanted = takeLookups(seeker, phoneNumbers?.map((number) => toFullNumber(number ?? '')) ?? []);
  return customersOf(seeker.world).flatMap((customer) =>
    aliasesOf(customer)
      .filter(({ phoneNumber }) => wanted.has(phoneNumber))
      .map(({ phoneNumber, iban }) => ({ alias: phoneNumber, iban, name: customer.name })),
  );
};

/**
 * Returns the iban of the account that was found and not the text from the input. The number isn't
 * completed here: it must arrive as +370, +371 or +372 with 7 or 8 more digits.
 */
const readAlias = (role: Role, input: InputMaybe<AliasInput> | undefined): Alias => {
  const { iban } = accountOf(role, { accountNumber: input?.iban, currency: 'EUR' }, 'WRITE');
  const phoneNumber = input?.alias ?? '';
  if (!isAliasAllowed(role.customer) || !/^\+37[012]\d{7,8}$/.test(phoneNumber))
    throw new LocalizedError(cannotLink);
  return { phoneNumber, iban };
};

/**
 * Asks for the right to the account that the number leads to now. A number that isn't linked
 * passes, as there is nothing to protect, and unlink then returns false.
 */
const requireMayUnlink = (role: Role, phoneNumber: InputMaybe<string> | undefined) => {
  const linked = aliasesOf(role.customer).find((alias) => alias.phoneNumber === phoneNumber);
  if (linked) accountOf(role, { accountNumber: linked.iban }, 'WRITE');
};

/**
 * Returns whether there was anything to remove. updateAlias and deleteAlias answer with false if
 * there wasn't, while verifyAlias ignores it.
 */
const unlink = (customer: Customer, phoneNumber: InputMaybe<string> | undefined) => {
  const index = aliasesOf(customer).findIndex((alias) => alias.phoneNumber === phoneNumber);
  if (index >= 0) aliasesOf(customer).splice(index, 1);
  return index >= 0;
};

export const aliasResolvers: Resolvers = {
  Query: {
    getAliasRecords: (_, { phoneNumbers }, context) =>
      findAliases(context, phoneNumbers).map(({ name, iban }) => ({
        beneficiaryName: name,
        beneficiaryAccount: { accountNumber: iban, currency: 'EUR' },
      })),

    getAliasIbanAndName: (_, { alias }, context) =>
      findAliases(context, [alias]).find((found) => found.alias === alias) ?? null,

    findOwnAliases: (_, { aliasFindRequest }, { person }) =>
      person.roles.flatMap((role) => {
        // Limits the answer to accounts that the role can see. An alias must also be on one of the
        // requested ibans, so a request without ibans finds nothing.
        const seen = accountsOf(role).map(({ iban }) => iban);
        return aliasesOf(role.customer)
          .filter(({ iban }) => seen.includes(iban) && aliasFindRequest?.ibans?.includes(iban))
          .map(({ phoneNumber, iban }) => ({ alias: phoneNumber, iban, name: role.customer.name }));
      }),
  },

  Mutation: {
    createAlias: (_, { alias }, { world, person, role, customer }) => {
      if (hasGuessed(world, person)) throw new LocalizedError(tooManyWrongCodes);
      const verification = verificationOf(person);
      if (withinHour(world, verification.codesAt) >= MAX_CODES) throw new LocalizedError(tooManyCodes);
      // Counted before readAlias, which may throw: a refused number also uses up one of the ten,
      // and the earlier pending code then stays valid.
      verification.codesAt.push(world.now());
      // The code is drawn from 0 to 999999 and padded to six digits, so 42 is sent as 000042.
      verification.pending = {
        ...readAlias(role, alias),
        customer,
        code: String(randomInt(1_000_000)).padStart(6, '0'),
        expiresAt: world.now() + CODE_LIFETIME,
      };
      return { verificationRequired: true };
    },

    verifyAlias: (_, { aliasVerificationCodeRequest: request }, { world, person, role, customer }) => {
      const { pending } = verificationOf(person);
      // Without a pending code for this customer and number there is nothing to guess, so this
      // doesn't count as a wrong code.
      if (pending?.customer !== customer || pending.phoneNumber !== request?.alias) return false;
      // The right code too, which isn't to be called wrong.
      if (hasGuessed(world, person)) throw new LocalizedError(tooManyWrongCodes);
      if (world.now() > pending.expiresAt) throw new LocalizedError(codeExpired);
      if (pending.code !== request.verificationCode) {
        // The fifth wrong code in an hour is still answered with false. The next attempt meets the
        // check above and throws.
        verificationOf(person).wrongCodesAt.push(world.now());
        return false;
      }
      // The right to the account may have ended since the code was sent.
      const alias = readAlias(role, { alias: pending.phoneNumber, iban: pending.iban });
      // A number leads to one account: whoever proves it last has it.
      for (const other of customersOf(world)) unlink(other, pending.phoneNumber);
      // Added after the loop, which also removes this customer's own earlier link for the number.
      // The other way round, the loop would delete the new alias.
      aliasesOf(customer).push(alias);
      // A code works once: repeating the same request finds nothing pending and returns false.
      verificationOf(person).pending = undefined;
      return true;
    },

    updateAlias: (_, { alias }, { role, customer }) => {
      // Checks the right to the new account, and the next line the right to the old one. Both come
      // before anything is removed, so a refusal leaves the link as it was.
      const moved = readAlias(role, alias);
      requireMayUnlink(role, moved.phoneNumber);
      // Only a number that this customer already has can be moved. A new one has to go through
      // createAlias and its code.
      if (!unlink(customer, moved.phoneNumber)) return false;
      aliasesOf(customer).push(moved);
      return true;
    },

    deleteAlias: (_, { deletionRequest }, { role, customer }) => {
      requireMayUnlink(role, deletionRequest?.alias);
      return unlink(customer, deletionRequest?.alias);
    },
  },

  Profile: { aliasAllowed: ({ customer }) => isAliasAllowed(customer) },
};

export const readAliasCode: DemoEvent = {
  label: 'reads the SMS with the code for linking a phone number',
  isFor: ({ roles }) => roles.some(({ customer }) => isAliasAllowed(customer)),
  run: ({ person }) => {
    // After a successful link nothing is pending, so the person is told that no code was sent.
    const { pending } = verificationOf(person);
    return pending
      ? `The code sent to ${pending.phoneNumber} is ${pending.code}.`
      : `No code has been sent to ${person.firstName}.`;
  },
};

export const seedAliases = ({ cast }: World) => {
  // These links exist from the start without a code. Each customer's number leads to their first
  // account, and a customer without accounts is passed over.
  for (const { customer } of [cast.kadri, cast.rein]) {
    const [account] = customer.accounts;
    if (account) aliasesOf(customer).push({ phoneNumber: customer.phoneNumber, iban: account.iban });
  }
};
