/*
 * Picks the icon for a product that can be applied for and for a loan that the customer already
 * has. Subtypes that match a product reuse that product's icon, so changing it in productIcons
 * changes both places. An existing loan goes through a fixed series of checks, from leases to
 * groups of subtypes to single codes, and ends in a general icon for the rest.
 */
import ArmchairIcon from 'lucide/dist/esm/icons/armchair.mjs';
import BriefcaseIcon from 'lucide/dist/esm/icons/briefcase-business.mjs';
import BuildingIcon from 'lucide/dist/esm/icons/building.mjs';
import CarIcon from 'lucide/dist/esm/icons/car.mjs';
import GaugeIcon from 'lucide/dist/esm/icons/gauge.mjs';
import GraduationCapIcon from 'lucide/dist/esm/icons/graduation-cap.mjs';
import HammerIcon from 'lucide/dist/esm/icons/hammer.mjs';
import HandCoinsIcon from 'lucide/dist/esm/icons/hand-coins.mjs';
import HouseIcon from 'lucide/dist/esm/icons/house.mjs';
import KeyRoundIcon from 'lucide/dist/esm/icons/key-round.mjs';
import LandmarkIcon from 'lucide/dist/esm/icons/landmark.mjs';
import ReceiptTextIcon from 'lucide/dist/esm/icons/receipt-text.mjs';
import RefreshCwIcon from 'lucide/dist/esm/icons/refresh-cw.mjs';
import ShieldCheckIcon from 'lucide/dist/esm/icons/shield-check.mjs';
import type { Loan } from '@/core/store/loans';
import type { IconSource } from '@/ui/icons/Icon';
import type { LoanProduct } from './loanProducts';
import { getIsCreditLoan, getIsFactoring, getIsWarranty, SMALL_LOAN, subTypeOf } from './loanRules';

/**
 * The Record type demands an icon for each LoanProduct, so a new product won't compile without
 * one.
 */
export const productIcons: Record<LoanProduct, IconSource> = {
  SMALL_LOAN: HandCoinsIcon,
  LEASING: CarIcon,
  HOME_LOAN: HouseIcon,
  MORTGAGE_LOAN: KeyRoundIcon,
  BUSINESS_LOAN: BriefcaseIcon,
  APARTMENT_LOAN: BuildingIcon,
  WARRANTY: ShieldCheckIcon,
};

/**
 * Partial, so that a lookup may give undefined and the caller has to provide a fallback.
 */
const subTypeIcons: Partial<Record<number, IconSource>> = {
  301: productIcons.HOME_LOAN,
  302: HammerIcon,
  303: GraduationCapIcon,
  304: ArmchairIcon,
  305: productIcons.SMALL_LOAN,
  306: productIcons.MORTGAGE_LOAN,
  307: RefreshCwIcon,
  308: GraduationCapIcon,
  311: productIcons.APARTMENT_LOAN,
  [SMALL_LOAN]: productIcons.SMALL_LOAN,
};

const isBusinessLoan = (code: number) => (code >= 310 && code <= 325) || code === 390 || code === 391;

export const getLoanSubTypeIcon = (loan: Loan) => {
  // Must come first: a lease carries the subtype 0, which says nothing about it.
  if (loan.isLeasing) return productIcons.LEASING;
  const code = subTypeOf(loan);
  if (getIsCreditLoan(code)) return GaugeIcon;
  if (getIsFactoring(code)) return ReceiptTextIcon;
  if (getIsWarranty(code)) return productIcons.WARRANTY;
  // The single codes go before the business range. 311 lies within 310–325, yet gets the apartment
  // loan's icon, while 391 has no entry and gets the briefcase. A code outside both falls back to
  // the landmark.
  return subTypeIcons[code] ?? (isBusinessLoan(code) ? productIcons.BUSINESS_LOAN : LandmarkIcon);
};
