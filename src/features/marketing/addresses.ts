// The outside pages that offers lead to. None of them is given a token.
import { ibankUri } from '@/core/network/endpoints';
import { manifest } from '@/platform/manifest';

type SitePage = 'payback' | 'offices' | 'business-interest' | 'makselo';

/** The demonstration bank's own. Any other build names its pages. */
const demonstration = `${ibankUri}/outside`;
const siteUri = manifest.extra.siteUri || `${demonstration}/site`;

/** A page of the bank's public website. */
export const siteAddress = (page: SitePage, language: string) => `${siteUri}/${language}/${page}`;

export const SOCIAL_INSURANCE_PORTAL =
  manifest.extra.socialInsuranceUri || `${demonstration}/social-insurance`;
