// Ordering and activating cards.

import type { Customer } from '../../people/types.ts';
import type { CardType } from '../../schema.generated.ts';
import type { Feature } from '../../server/feature.ts';
import { addressResolvers } from './addresses.ts';

const cardTypes: Record<Customer['kind'], CardType[]> = {
  COMPANY: [
    { cardClass: 'DEBIT', cardLayoutType: '31', cardDesign: 'BD1' },
    { cardClass: 'CREDIT', cardLayoutType: '33', cardDesign: 'BC1' },
  ],
  PRIVATE_PERSON: [
    { cardClass: 'DEBIT', cardLayoutType: '32', cardDesign: 'PD1' },
    { cardClass: 'CREDIT', cardLayoutType: '30', cardDesign: 'PC1' },
    { cardClass: 'OV', cardLayoutType: '80', cardDesign: '' },
  ],
};

export const cardOrdering: Feature = {
  resolvers: [
    addressResolvers,
    { Profile: { availableCardTypes: ({ customer }) => cardTypes[customer.kind] } },
  ],
};
