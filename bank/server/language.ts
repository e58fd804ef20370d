const languages = ['et', 'en', 'ru'] as const;

export type Language = (typeof languages)[number];
export type LocalizedText = Record<Language, string>;

export const isLanguage = (text: string): text is Language => languages.some((language) => language === text);

/** A refusal that the application shows to the user, in their language. */
export class LocalizedError extends Error {
  readonly texts: LocalizedText;
  /** Sent as `extensions.errorCode`. */
  readonly errorCode?: string;

  constructor(texts: LocalizedText, errorCode?: string) {
    super(texts.en);
    this.texts = texts;
    this.errorCode = errorCode;
  }
}
