/** A text that the bank sends in all three languages. */
export type LocalizedText<Text = string> = Record<'et' | 'en' | 'ru', Text>;
