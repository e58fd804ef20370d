/** A card of the customer-messaging service, with what the bank's marketing says of it in `extras`. */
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

/** What a marketing push says of where it leads. */
export type MarketingData = Partial<Record<'personid' | 'iban' | 'currency', string>>;
