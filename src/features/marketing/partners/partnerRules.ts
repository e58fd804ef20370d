/*
 * Turns the bank's opt-ins into the partners that the view can show, already split by consent.
 * Opt-ins of an unknown type or without a clear consent are left out, texts are chosen by
 * language, and Ruvo is added when the bank doesn't list it.
 */
import type { GetClientOptInsQuery } from './partners.generated';

/** The partners that the application has texts for. */
const partnerTypes = ['kutrela', 'ruvo'] as const;
export type PartnerType = (typeof partnerTypes)[number];

export type OptIn = NonNullable<GetClientOptInsQuery['getClientOptIns']>[number];

export type Partner = {
  id: string;
  formKey: PartnerType;
  consent: boolean;
  name: string;
  consentText: string;
};

/** Every card of the bank belongs to the stores' programme. */
const RUVO_PARTNER: Partner = {
  id: 'ruvoPartner',
  formKey: 'ruvo',
  consent: true,
  name: 'Ruvo',
  consentText: '',
};

/** In Estonian where the bank has no text in the user's language. */
const textsOf = (optIn: OptIn, language: string) => {
  const translations: Record<string, (string | null)[]> = {
    en: [optIn.nameEn, optIn.descriptionEn],
    ru: [optIn.nameRu, optIn.descriptionRu],
  };
  const [name, consentText] = translations[language] ?? [];
  // An empty string falls back just like null, which ?? would not do. With language 'ru', nameRu
  // '' and name 'Kutrela', the name is 'Kutrela'.
  return { name: name || optIn.name, consentText: consentText || optIn.description || '' };
};

export const splitPartners = (optIns: readonly OptIn[], language: string) => {
  const partners = optIns.flatMap((optIn): Partner[] => {
    const { id, consent } = optIn;
    const formKey = partnerTypes.find((known) => known === optIn.formKey);
    return formKey && typeof consent === 'boolean'
      ? [{ id, formKey, consent, ...textsOf(optIn, language) }]
      : [];
  });
  // Looks at the bank's raw list, not the filtered one: a Ruvo opt-in with consent null is left
  // out above, yet still keeps the fixed partner from being added.
  if (!optIns.some(({ formKey }) => formKey === RUVO_PARTNER.formKey)) partners.push(RUVO_PARTNER);
  return {
    notConsented: partners.filter(({ consent }) => !consent),
    consented: partners.filter(({ consent }) => consent),
  };
};
