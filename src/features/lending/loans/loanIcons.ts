import ArmchairIcon from 'lucide-react-native/icons/armchair';
import BriefcaseIcon from 'lucide-react-native/icons/briefcase-business';
import BuildingIcon from 'lucide-react-native/icons/building';
import CarIcon from 'lucide-react-native/icons/car';
import GaugeIcon from 'lucide-react-native/icons/gauge';
import GraduationCapIcon from 'lucide-react-native/icons/graduation-cap';
import HammerIcon from 'lucide-react-native/icons/hammer';
import HandCoinsIcon from 'lucide-react-native/icons/hand-coins';
import HouseIcon from 'lucide-react-native/icons/house';
import KeyRoundIcon from 'lucide-react-native/icons/key-round';
import LandmarkIcon from 'lucide-react-native/icons/landmark';
import ReceiptTextIcon from 'lucide-react-native/icons/receipt-text';
import RefreshCwIcon from 'lucide-react-native/icons/refresh-cw';
import ShieldCheckIcon from 'lucide-react-native/icons/shield-check';
import type { Loan } from '@/core/store/loans';
import type { IconSource } from '@/ui/icons/Icon';
import type { LoanProduct } from './loanProducts';
import { getIsCreditLoan, getIsFactoring, getIsWarranty, SMALL_LOAN, subTypeOf } from './loanRules';

export const productIcons: Record<LoanProduct, IconSource> = {
  SMALL_LOAN: HandCoinsIcon,
  LEASING: CarIcon,
  HOME_LOAN: HouseIcon,
  MORTGAGE_LOAN: KeyRoundIcon,
  BUSINESS_LOAN: BriefcaseIcon,
  APARTMENT_LOAN: BuildingIcon,
  WARRANTY: ShieldCheckIcon,
};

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
  if (loan.isLeasing) return productIcons.LEASING;
  const code = subTypeOf(loan);
  if (getIsCreditLoan(code)) return GaugeIcon;
  if (getIsFactoring(code)) return ReceiptTextIcon;
  if (getIsWarranty(code)) return productIcons.WARRANTY;
  return subTypeIcons[code] ?? (isBusinessLoan(code) ? productIcons.BUSINESS_LOAN : LandmarkIcon);
};
