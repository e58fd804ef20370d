/** What the bank's wallet service returns for a card, and Google Wallet needs to add it. */
export type ProvisioningData = {
  /** "VISA" or "MASTERCARD". */
  network: string;
  opaquePaymentCard: string;
  cardHolderName: string;
  lastDigits: string;
  userAddress: {
    name: string;
    addressOne: string;
    addressTwo?: string;
    administrativeArea: string;
    locality: string;
    countryCode: string;
    postalCode: string;
    phoneNumber: string;
  };
};
