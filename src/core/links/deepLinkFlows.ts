// Reports the completion of flows that a deep link started.

import { CardClass, DepositType } from '@/core/enumerations';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { logCustomEvent } from '@/platform/customerMessaging';

/** The routes at which such flows end. */
export const DeepLinkFlowCompletionPath = {
  CARDS: 'Cards',
  COINVALE: 'RegisterDigitalSaverView',
  TERM_DEPOSIT: 'CreateDeposit',
  MORE: 'More',
  CHARITY: 'Charity',
  CHILD_DEPOSIT: 'ChildCreateDeposit',
} as const;
export type DeepLinkFlowCompletionPath =
  (typeof DeepLinkFlowCompletionPath)[keyof typeof DeepLinkFlowCompletionPath];

type FlowEnd = { action: string; event: string };

const termDeposit: FlowEnd = { action: 'Term deposit created', event: 'term_deposit_created' };
const childDeposit: FlowEnd = { action: 'Child deposit created', event: 'child_deposit_created' };

/** The event names per route; `other` is the fallback. */
const flowEnds: Record<DeepLinkFlowCompletionPath, { [kind: string]: FlowEnd; other: FlowEnd }> = {
  Cards: {
    [CardClass.DEBIT]: { action: 'Debit ordered', event: 'debit_ordered' },
    [CardClass.CREDIT]: { action: 'Credit ordered', event: 'credit_ordered' },
    [CardClass.OV]: { action: 'OV+ ordered', event: 'ovpluss_ordered' },
    other: { action: 'Card ordered', event: 'card_ordered' },
  },
  RegisterDigitalSaverView: { other: { action: 'Digital saver created', event: 'digital_saver_created' } },
  CreateDeposit: { other: termDeposit },
  ChildCreateDeposit: { other: childDeposit },
  More: {
    [DepositType.TERM_DEPOSIT]: termDeposit,
    [DepositType.CHILD_DEPOSIT]: childDeposit,
    other: { action: 'Deposit created', event: 'deposit_created' },
  },
  Charity: { other: { action: 'Charity enabled', event: 'zorm_agreement_created' } },
};

let startLink: string | null | undefined;

/** Once it has been opened, the platform forgets the link that the application was started with. */
export const rememberStartLink = (link: typeof startLink) => {
  startLink = link;
};

/** Called at the end of every flow that a link may have opened; does nothing when none did. */
export const registerDeepLinkFlowEndingEvents = async (
  route: DeepLinkFlowCompletionPath,
  kind?: CardClass | DepositType,
) => {
  if (!startLink?.includes(route)) return;
  const { [kind ?? 'other']: end = flowEnds[route].other } = flowEnds[route];
  registerMatomoEvent('Deep link', end.action);
  logCustomEvent(end.event);
};
