// Where a saver's money came from: the tabs, their rows, and the sectors of the chart.
import CreditCardIcon from 'lucide/dist/esm/icons/credit-card.mjs';
import PercentIcon from 'lucide/dist/esm/icons/percent.mjs';
import RepeatIcon from 'lucide/dist/esm/icons/repeat.mjs';
import SendIcon from 'lucide/dist/esm/icons/send.mjs';
import { DigitalSaverContextCode, Direction } from '@/banking/deposits/depositRecords';
import { type Amount, decimalOf } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { addAmounts } from '@/core/money/decimal';
import type { PlainTextKey } from '@/i18n/keys';
import type { IconSource } from '@/ui/icons/Icon';
import { Colors } from '@/ui/theme/palette';
import type { Totals, Transaction } from './statisticsQueries';

/**
 * The icon and the analytics name are optional: deposits have no icon here, and the fallback
 * source has neither.
 */
type Source = { title: PlainTextKey; color: string; icon?: IconSource; analytics?: string };

const { skyBlue, purple, orange, lightGreen, pink } = Colors.secondary;
const keys = 'digitalSaver.transactionsDetails';

/**
 * The annotation lets any string from the bank be looked up, while satisfies makes the compiler
 * demand an entry for each known code except TAKEN_OUT. A code added to the enum fails to compile
 * until it has a source here.
 */
const sources: Record<string, Source> = {
  DEPOSIT_PAYMENT: { title: `${keys}.deposits`, color: skyBlue, analytics: 'transferred' },
  DEPOSIT_ACCOUNT_TRANSACTION: {
    title: `${keys}.fromTransactions`,
    color: purple,
    icon: SendIcon,
    analytics: 'from transfers',
  },
  DEPOSIT_CARD_TRANSACTION: {
    title: `${keys}.cardTransactions`,
    color: orange,
    icon: CreditCardIcon,
    analytics: 'from card payments',
  },
  DEPOSIT_INTEREST: {
    title: `${keys}.interest`,
    color: lightGreen,
    icon: PercentIcon,
    analytics: 'interest income',
  },
  DEPOSIT_PERMANENT_AGREEMENT: {
    title: `${keys}.regularPayment`,
    color: pink,
    icon: RepeatIcon,
    analytics: 'standing order',
  },
} satisfies Record<Exclude<DigitalSaverContextCode, 'TAKEN_OUT'>, Source>;

/**
 * Kept as one shared object because getRows recognises an unknown code by comparing with this very
 * reference. A fresh object for each lookup would break that test.
 */
const unknownSource: Source = { title: `${keys}.takenOut`, color: skyBlue };

export const sourceOf = (contextCode: string) => sources[contextCode] ?? unknownSource;

/**
 * True for the one source that has no icon in the table above.
 */
export const hasInitials = (contextCode: string) => contextCode === DigitalSaverContextCode.DEPOSIT_PAYMENT;

/**
 * Any value other than 'C' counts as money going out, so a row falls on exactly one side.
 */
export const isIncome = ({ operationType }: Pick<Transaction, 'operationType'>) => operationType === 'C';

/**
 * Check kind before reading contextCode or percentage: only a source tab carries them.
 */
export type StatisticsTab = Pick<Source, 'title' | 'analytics'> & { amount: Amount } & (
    | { kind: 'summary' | 'outgoings' }
    | { kind: 'source'; contextCode: string; percentage: string }
  );

/** The summary, each incoming source in the bank's order, and everything paid out as one. */
export const getTabs = ({ depositBalance, operations }: Totals): StatisticsTab[] => {
  // The direction is trimmed before comparing, so a padded 'IN ' still matches. An operation with
  // neither direction gets no tab and adds nothing to the outgoings.
  const going = (wanted: Direction) => operations.filter(({ direction }) => direction.trim() === wanted);
  // Outgoing operations of 10 and 5 become a single 15, whatever their context codes.
  const takenOut = addAmounts(...going(Direction.OUT).map(({ amount }) => decimalOf(amount)));
  return [
    { kind: 'summary', title: `${keys}.summary`, analytics: 'saved', amount: depositBalance },
    ...going(Direction.IN).map(({ contextCode, percentage, amount }): StatisticsTab => {
      // An unknown incoming code still gets a tab, under the fallback title and without an
      // analytics name.
      const { title, analytics } = sourceOf(contextCode);
      return { kind: 'source', title, analytics, contextCode, percentage, amount };
    }),
    {
      kind: 'outgoings',
      title: `${keys}.takenOut`,
      analytics: 'outgoings',
      amount: { value: takenOut, currency: systemCurrency },
    },
  ];
};

/** The summary lists only incoming money. A row with an unknown source appears only there. */
export const getRows = <Row extends Pick<Transaction, 'operationType' | 'contextCode'>>(
  tab: StatisticsTab,
  rows: Row[],
) =>
  rows.filter((row) => {
    // The summary keeps rows where isIncome is true, the outgoings tab those where it is false.
    if (tab.kind !== 'source') return isIncome(row) === (tab.kind === 'summary');
    // The last condition keeps unknown rows out even when a tab with the same unknown code exists.
    return (
      isIncome(row) && row.contextCode === tab.contextCode && sourceOf(row.contextCode) !== unknownSource
    );
  });

/**
 * The values are relative weights rather than percentages: shares of 60 and 40 give 61.5, 0.5,
 * 41.5 and 0.5, which add up to 104.
 */
export type Slice = { key: string; value: number; color: string };

/** Added to every share, so that the smallest source still shows. */
const SECTOR_OFFSET = 1.5;
const SEPARATOR = 0.5;

/** A sector and a separator for each source. On any page but the summary, the other sources are neutral. */
export const getSlices = (tabs: StatisticsTab[], page: StatisticsTab, neutral: string): Slice[] => {
  // flatMap lets one source yield two slices and the summary and outgoings tabs none.
  const slices = tabs.flatMap((tab) => {
    if (tab.kind !== 'source') return [];
    const { contextCode: key, percentage } = tab;
    // The page is matched by reference, so it has to be an element of the same tabs array. An
    // equal copy would leave its own sector neutral.
    const color = page.kind === 'summary' || page === tab ? sourceOf(key).color : neutral;
    // A percentage that isn't a number counts as 0 and still gets a sector of 1.5. The suffix
    // keeps the separator's key apart from its sector's.
    return [
      { key, value: (Number(percentage) || 0) + SECTOR_OFFSET, color },
      { key: `${key}/separator`, value: SEPARATOR, color: 'transparent' },
    ];
  });
  // Without sources, one neutral sector fills the whole chart.
  return slices.length > 0 ? slices : [{ key: 'empty', value: 100, color: neutral }];
};
