// The outside pages that offers lead to. None of them is given a token.
import { ibankUri } from '@/core/network/endpoints';

type SitePage = 'payback' | 'offices' | 'business-interest' | 'makselo';

/** A page of the bank's public website. */
export const siteAddress = (page: SitePage, language: string) =>
  `${ibankUri}/outside/site/${language}/${page}`;

export const SOCIAL_INSURANCE_PORTAL = `${ibankUri}/outside/social-insurance`;
