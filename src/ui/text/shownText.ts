const JOINER = '\u2060';

/** A line may end after the hyphen of a long compound, but not within "e-invoice" or "Smart-ID". */
export const keepWordsWhole = (text: string) =>
  text.replace(/(\p{L}+)-(?=(\p{L}+))/gu, (part: string, before: string, after: string) =>
    before.length > 3 && after.length > 3 ? part : part + JOINER,
  );
