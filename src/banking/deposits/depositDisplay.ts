// The icons, colours and texts that stand for a deposit's kind and state.

import BabyIcon from 'lucide/dist/esm/icons/baby.mjs';
import CircleAlertIcon from 'lucide/dist/esm/icons/circle-exclamation-point.mjs';
import CoinsIcon from 'lucide/dist/esm/icons/coins.mjs';
import HourglassIcon from 'lucide/dist/esm/icons/hourglass.mjs';
import InfoIcon from 'lucide/dist/esm/icons/info.mjs';
import LandmarkIcon from 'lucide/dist/esm/icons/landmark.mjs';
import PiggyBankIcon from 'lucide/dist/esm/icons/piggy-bank.mjs';
import TriangleAlertIcon from 'lucide/dist/esm/icons/triangle-exclamation-point.mjs';
import { formatDay, getDifferenceInDays, nowInModelFormat, toCalendarDay } from '@/core/dates';
import type { BankAccount } from '@/core/store/profileRecords';
import type { PlainTextKey, Translate } from '@/i18n/keys';
import type { IconSource } from '@/ui/icons/Icon';
import { Colors } from '@/ui/theme/palette';
import {
  AutomaticRenewal,
  type DepositListEntry,
  DepositStateCode,
  DepositTypeCode,
  InterestPaymentFrequency,
  isBeingTerminated,
  isClosed,
  isInApproval,
} from './depositRecords';

/**
 * The code may be a number or a string with a leading zero, such as '04'.
 */
type TypeCode = string | number;
/**
 * `title` is a key that is still to be translated, while `analytics` is a fixed text, so that
 * reports don't vary with the user's language.
 */
type Kind = { title: PlainTextKey; icon: IconSource; color: string; analytics: string };

const { darkYellow, lightPink, purple, skyBlue } = Colors.secondary;

const otherKind: Kind = {
  title: 'deposits.otherDeposit',
  icon: LandmarkIcon,
  color: darkYellow,
  analytics: '',
};

/**
 * The index type is `number`, so the compiler doesn't ask for an entry when a kind is added to
 * `DepositTypeCode`. Until it gets one, it is shown as `otherKind`.
 */
const kinds: Record<number, Kind> = {
  [DepositTypeCode.TERM]: {
    title: 'deposits.termDeposit.title',
    icon: HourglassIcon,
    color: darkYellow,
    analytics: 'Term deposit',
  },
  [DepositTypeCode.SAVINGS]: {
    title: 'deposits.savingDeposit.title',
    icon: CoinsIcon,
    color: lightPink,
    analytics: 'Savings deposit',
  },
  [DepositTypeCode.DIGITAL_SAVER]: {
    title: 'deposits.digitalSaver.title',
    icon: PiggyBankIcon,
    color: purple,
    analytics: 'Coinvale',
  },
  [DepositTypeCode.CHILD]: {
    title: 'deposits.childDeposit.title',
    icon: BabyIcon,
    color: skyBlue,
    analytics: 'Childrens deposit',
  },
  [DepositTypeCode.OPERATING]: {
    ...otherKind,
    title: 'deposits.operatingDeposit.title',
    analytics: 'Operating deposit',
  },
};

/**
 * '04' and 4 both find the entry of kind 4. A code that isn't in the table, or isn't a number,
 * gets `otherKind`, so the getters below have something to return for it.
 */
const kindOf = (code: TypeCode) => kinds[Number(code)] ?? otherKind;

export const getDepositTitle = (code: TypeCode) => kindOf(code).title;
export const getDepositIcon = (code: TypeCode) => kindOf(code).icon;
export const getDepositIconColor = (code: TypeCode) => kindOf(code).color;
export const getDepositTypeForMatomo = (code: TypeCode) => kindOf(code).analytics;

/** A past end date counts as ending. */
export const isEndingInSevenDays = (endDate: string | null, today = nowInModelFormat()) => {
  // Without an end day there is nothing to count down to, and the deposit isn't ending.
  const day = toCalendarDay(endDate);
  // The seventh day still counts: on 1 March, an end on 8 March gives 7 and is ending, while 9
  // March gives 8 and isn't.
  return day !== undefined && getDifferenceInDays(today, day) <= 7;
};

export type DepositAlert = 'info' | 'error' | 'warning';

/**
 * `satisfies` makes the compiler demand an icon for each alert.
 */
export const alertIcons = {
  info: InfoIcon,
  error: CircleAlertIcon,
  warning: TriangleAlertIcon,
} satisfies Record<DepositAlert, IconSource>;

type Dated = Pick<DepositListEntry, 'depositState' | 'activationDate' | 'dateOfEnd' | 'cancellationDate'>;

/** The tone of a deposit that needs attention: it replaces the kind's icon and colours in a list row. */
export const getDepositAlert = (entry: Dated, today = nowInModelFormat()): DepositAlert | undefined => {
  // This has to come first: a closed deposit usually has a past end date, which would count as
  // ending and give a warning.
  if (isClosed(entry)) return undefined;
  // An end that is under way comes before the date check, so it is shown as information even in
  // its last seven days.
  if (isBeingTerminated(entry)) return 'info';
  // A missing signature outranks a near end date, which could only give the milder 'warning'.
  if (entry.depositState === DepositStateCode.WAITING_FOR_SIGNATURE) return 'error';
  return isEndingInSevenDays(entry.dateOfEnd, today) ? 'warning' : undefined;
};

/**
 * The first case that fits gives the text, so the order matters. The states come before the dates,
 * and a running deposit that isn't about to end falls through to its plain period.
 */
export const getDetailsText = (entry: Dated, t: Translate) => {
  const { depositState, activationDate, dateOfEnd, cancellationDate } = entry;
  if (depositState === DepositStateCode.PENDING)
    return t('depositDetails.state.waiting', { date: formatDay(activationDate) });
  // The day comes from the cancellation and not from `dateOfEnd`, which is the end that was agreed
  // on.
  if (depositState === DepositStateCode.TERMINATION_ORDERED)
    return t('depositDetails.state.expiringLong', { date: formatDay(cancellationDate) });
  // Asked before the plain check for a signature, so an entry that meets both is described as
  // needing confirmation.
  if (isInApproval(entry)) return t('depositDetails.state.needConfirm');
  if (depositState === DepositStateCode.WAITING_FOR_SIGNATURE) return t('depositDetails.state.waitLong');
  if (depositState === DepositStateCode.CANCELLED) return t('depositDetails.state.cancelled');
  if (depositState === DepositStateCode.FINISHED) return t('depositDetails.state.finished');
  // Cancelled and finished deposits have returned above, so their past end dates don't reach this
  // check. It goes by the real day, as this function takes no `today`.
  if (isEndingInSevenDays(dateOfEnd)) return t('depositDetails.state.ending', { date: formatDay(dateOfEnd) });
  // A missing date is dropped together with its hyphen: a deposit without an end shows just its
  // first day.
  return [activationDate, dateOfEnd].filter(Boolean).map(formatDay).join('-');
};

/**
 * Any frequency but MONTHLY is described as paid at the end of the contract.
 */
export const getinterestFrequencyDescription = (frequency: string): PlainTextKey =>
  frequency === InterestPaymentFrequency.MONTHLY
    ? 'deposits.createDeposit.onceAMonth'
    : 'deposits.createDeposit.endOfContract';

/**
 * Only NONE means no renewal and only FIXED renews without the interest; other values get the text
 * with interest.
 */
export const getProlongationDescription = (renewal: string | null): PlainTextKey => {
  if (renewal === AutomaticRenewal.NONE) return 'deposits.createDeposit.notRenewing';
  return renewal === AutomaticRenewal.FIXED
    ? 'deposits.createDeposit.renewal'
    : 'deposits.createDeposit.renewalWithInterests';
};

/**
 * An account without a name is shown by its number alone, with no separator: 'Savings | EE1'
 * becomes 'EE1'.
 */
export const formatAccountString = ({
  accountName,
  accountNumber,
}: Pick<BankAccount, 'accountName' | 'accountNumber'>) =>
  accountName ? `${accountName} | ${accountNumber}` : accountNumber;
