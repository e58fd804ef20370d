// Whether a typed name can still mean the owner of an account. A wrong "no" costs the customer a press, a wrong "yes"
// the payment.

/** What people type for letters that the forms refuse, and that `normalize` doesn't take apart. */
const typedLetters: Partial<Record<string, string>> = {
  æ: 'ae',
  đ: 'd',
  ð: 'd',
  ħ: 'h',
  ı: 'i',
  ł: 'l',
  ŋ: 'n',
  ø: 'o',
  œ: 'oe',
  ß: 'ss',
  ŧ: 't',
  þ: 'th',
};

/** "Mari-Liis" and "o'Neill" are one word each, but "5-11" are two numbers. */
const wordsOf = (name: string) =>
  name
    .normalize('NFD')
    .replace(/[\p{M}\p{Lm}'‘’´`]|-(?=\p{L})/gu, '')
    .toLowerCase()
    .replace(/\p{L}/gu, (letter) => typedLetters[letter] ?? letter)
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

/** Andrus isn't Andres: brothers and sisters stand side by side in a list. */
const isSameWord = (one: string, other: string) => {
  const [shorter, longer] = one.length < other.length ? [one, other] : [other, one];
  const isInitial = /^\p{L}$/u.test(shorter) && longer.startsWith(shorter);
  return shorter === longer || isInitial || shorter === shortForms.get(longer);
};

/** Whether each word of one name has its own in the other, in whatever order. */
const isWithin = (words: readonly string[], others: readonly string[]) => {
  // No single name is known by an initial: Maxima isn't M. Kivisild.
  const isSingle = words.length === 1;
  const left = others.filter((other) => !isSingle || other.length > 1 || other === words[0]);
  return words.every((word) => {
    const found = left.findIndex((other) => isSameWord(word, other));
    if (found >= 0) left.splice(found, 1);
    return found >= 0;
  });
};

/** An owner without a name can be anybody, as can a name that hasn't been typed yet. */
export const mayBeOwner = (typed: string, owner: string) => {
  const words = wordsOf(typed);
  const ownWords = wordsOf(owner);
  if (words.length === 0 || ownWords.length === 0) return true;
  if (numbersOf(words) !== numbersOf(ownWords)) return false;
  if (words.join('') === ownWords.join('')) return true;
  const [fewer, more] = words.length <= ownWords.length ? [words, ownWords] : [ownWords, words];
  return (fewer.length === more.length || !isCompany(fewer)) && isWithin(fewer, more);
};
