import type { Customer } from '../../people/types.ts';
import type { World } from '../../server/world.ts';
import { type Card, card, cardsOf } from './cards.ts';
import { creditLine } from './creditLine.ts';

export const seedCards = ({ cast: { kadri, rein, oskar, liis, tiit }, ledger, now }: World) => {
  const issue = (customer: Customer, details: Pick<Card, 'kind' | 'number'> & Partial<Card>) =>
    cardsOf(customer).push(
      card({ holderName: customer.name, holderCode: customer.personalCode, ...details }, now()),
    );
  const withCredit = (customer: Customer, number: string, accountId: string, limit: number) => ({
    number,
    credit: ledger.open(customer, creditLine(accountId, number, limit, now())),
  });

  const { everyday, rainyDay } = kadri.accounts;
  issue(kadri.customer, { kind: 'DEBIT', number: '9042001000004417', account: everyday });
  issue(kadri.customer, { kind: 'DEBIT', number: '9042001000008126', account: rainyDay, isVirtual: true });
  issue(kadri.customer, {
    kind: 'CREDIT',
    account: everyday,
    ...withCredit(kadri.customer, '9043002000001954', '50024417', 150_000),
  });
  issue(kadri.customer, {
    kind: 'OV',
    ...withCredit(kadri.customer, '9080003000007703', '80024417', 60_000),
  });
  issue(rein.customer, { kind: 'DEBIT', number: '9042001000006612', account: rein.accounts.own });
  issue(tiit.customer, { kind: 'DEBIT', number: '9042001000005538', account: tiit.accounts.own });
  issue(oskar.customer, { kind: 'DEBIT', number: '9042001000003305', account: oskar.accounts.pocketMoney });
  issue(liis.customer, { kind: 'OV', ...withCredit(liis.customer, '9080003000002290', '80077214', 40_000) });
};
