/** A Braze content card. `extras` holds the bank's own fields. */
export type ContentCard = {
  id: string;
  type: string;
  isControl: boolean;
  extras: Record<string, string>;
  pinned: boolean;
  dismissible: boolean;
  openURLInWebView: boolean;
  title?: string;
  cardDescription?: string;
  image?: string;
  url?: string;
  domain?: string;
};

/** The properties of a marketing push that select its destination. */
export type MarketingData = Partial<Record<'personid' | 'iban' | 'currency', string>>;
