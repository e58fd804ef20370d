// Names of people, companies and accounts in the short forms that screens have room for.

const companyWords = /aktsiaselts|osaühing|[()]/g;
const firstLetter = (word: string) => word.charAt(0).toUpperCase();

/** The initials shown in an avatar: two letters, or one when `single` and the name is one word. */
export const formatInitials = (name: string | null | undefined, single = false) => {
  if (!name) return '';
  if (name.includes('Ruvo Pank')) return 'RP';
  if (name.includes('Ruvo Finants')) return 'RF';

  const allWords = name.toLowerCase().replace(companyWords, '').trim().replaceAll('-', ' ').split(' ');
  const words = allWords.length > 1 ? allWords.filter((word) => word !== 'as' && word !== 'oü') : allWords;
  const [first = '', ...others] = words;
  if (others.length === 0) return first.slice(0, single ? 1 : 2).toUpperCase();
  return firstLetter(first) + firstLetter(others.at(-1) ?? '');
};

/** Whether a name is written with the letters of Estonian, white space and hyphens only. */
export const checkNameFormat = (text: string) => /^[\s\-a-zA-ZõäöüÕÄÖÜ]+$/.test(text);

export const capitalizeFirstLetter = (text: string) => firstLetter(text) + text.slice(1);

/** PÕHJA-EESTI KOOL becomes Põhja-Eesti Kool. */
export const capitalizeName = (name: string) =>
  name.toLowerCase().replace(/(^|[ -])([^ -])/g, (_, separator, letter) => separator + letter.toUpperCase());

/** Truncates a text that is longer than the limit, with an ellipsis. */
export const shortenedName = (text: string | undefined, max: number) => {
  if (!text) return '';
  return text.length <= max ? text : `${text.slice(0, max).trim()}...`;
};
