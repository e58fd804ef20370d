// Whether a typed name can still mean the owner of an account. A wrong "no" costs the customer an account number, a
// wrong "yes" the payment.

/** "Mari-Liis" and "o'Neill" are one word each, but "5-11" are two numbers. */
const wordsOf = (name: string) =>
  name
    .normalize('NFD')
    .replace(/\p{M}|['’´`]|-(?=\p{L})/gu, '')
    .toLowerCase()
    .match(/[\p{L}\d]+/gu) ?? [];

const numbersOf = (words: readonly string[]) => words.filter((word) => /\d/.test(word)).join(' ');

const shortForms = new Map([
  ['aktsiaselts', 'as'],
  ['osauhing', 'ou'],
  ['mittetulundusuhing', 'mtu'],
  ['sihtasutus', 'sa'],
  ['korteriuhistu', 'ku'],
]);

/** A company has no middle name: "Saeveski AS" isn't "Saeveski Laud AS". */
const isCompany = (words: readonly string[]) =>
  words.some((word) => /^(as|ou|mtu|sa|sia|uab|oy)$/.test(shortForms.get(word) ?? word));

const LONGEST_EXACT_WORD = 4;

/** Whether one letter is another, or one too many or too few. */
const isSlip = (one: string, other: string) => {
  let at = 0;
  while (at < one.length && one[at] === other[at]) at++;
  const [rest, otherRest] = [one.slice(at), other.slice(at)];
  return rest.slice(1) === otherRest.slice(1) || rest.slice(1) === otherRest || rest === otherRest.slice(1);
};

const isSameWord = (one: string, other: string) => {
  const [shorter, longer] = one.length < other.length ? [one, other] : [other, one];
  if (shorter === longer || shorter === shortForms.get(longer)) return true;
  if (/\d/.test(one + other)) return false;
  if (shorter.length === 1) return longer.startsWith(shorter);
  // Aleksandra Petrova isn't Aleksandr Petrov.
  const isOtherSex = longer === `${shorter}a`;
  return shorter.length > LONGEST_EXACT_WORD && !isOtherSex && isSlip(one, other);
};

/** Whether each word of one name has its own in the other, in whatever order. */
const isWithin = (words: readonly string[], others: readonly string[]) => {
  const left = [...others];
  return words.every((word) => {
    const found = left.findIndex((other) => isSameWord(word, other));
    if (found >= 0) left.splice(found, 1);
    return found >= 0;
  });
};

/** An owner without a name can be anybody. A single word may be the beginning of a name that is still being typed. */
export const mayBeOwner = (typed: string, owner: string) => {
  const words = wordsOf(typed);
  const ownWords = wordsOf(owner);
  const [first = '', ...others] = words;
  if (ownWords.length === 0) return true;
  if (others.length === 0)
    return ownWords.some((word) => word.startsWith(first) || (word.length > 1 && isSameWord(first, word)));
  if (numbersOf(words) !== numbersOf(ownWords)) return false;
  if (words.join('') === ownWords.join('')) return true;
  const [fewer, more] = words.length < ownWords.length ? [words, ownWords] : [ownWords, words];
  return (fewer.length === more.length || !isCompany(fewer)) && isWithin(fewer, more);
};
