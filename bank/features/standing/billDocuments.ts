// The document behind a waiting e-bill. Its link opens outside the application, so it carries a short-lived key.
import type { Resolvers } from '../../schema.generated.ts';
import { noonOf } from '../../server/days.ts';
import { createExpiring } from '../../server/expiring.ts';
import { HttpError, type Routes } from '../../server/http.ts';
import { formatMoney } from '../../server/money.ts';
import { type PdfContent, pdfResponse } from '../../server/pdf.ts';
import { defineState } from '../../server/state.ts';
import { displayDate, MINUTE, secretText } from '../../server/values.ts';
import type { World } from '../../server/world.ts';
import { requireOrder } from '../payments/execution.ts';
import type { Order } from '../payments/orders.ts';
import { type Bill, billsOf } from './eBills.ts';

const VAT_RATE = 0.24;

/**
 * One store for each world, timed by that world's clock. The resolver fills it and the route reads
 * it, so both have to use the same world.
 */
const documentsOf = defineState((world: World) => createExpiring<PdfContent>(world.now, 10 * MINUTE));

const toDocument = (payer: string, payment: Order, { agreement, receivedOn, dueOn }: Bill): PdfContent => {
  const { seller, serviceId } = agreement.terms;
  // The price includes the tax. The net sum is rounded and the tax is the remainder, so the two
  // lines add up to the total: 100_00 gives 80_65 and 19_35. Rounding each on its own could leave
  // them a cent apart.
  const net = Math.round(payment.cents / (1 + VAT_RATE));
  return {
    title: `Arve nr ${payment.id}`,
    footer: `${seller.name}, registrikood ${seller.registryCode}`,
    blocks: [
      { heading: seller.name },
      { label: 'Klient', value: payer },
      { label: seller.rules.serviceIdTranslation, value: serviceId },
      { label: 'Arve kuupäev', value: displayDate(noonOf(receivedOn)) },
      { label: 'Maksetähtpäev', value: displayDate(noonOf(dueOn)) },
      { heading: 'Teenused' },
      { label: seller.text, value: formatMoney(net) },
      { label: 'Käibemaks', value: formatMoney(payment.cents - net) },
      { label: 'Kokku', value: formatMoney(payment.cents) },
      { text: `Palume tasuda kontole ${seller.iban}.` },
    ],
  };
};

export const billDocumentResolvers: Resolvers = {
  Query: {
    getEBillUrl: (_, { id }, context) => {
      const { world, customer, origin } = context;
      const payment = requireOrder(context, id);
      // Bills are keyed by the order object itself, so a payment that has a `source` is looked up
      // by that one. The document still shows the id and the sum of the payment asked for.
      const bill = billsOf(customer).get(payment.source ?? payment);
      if (!bill || bill.isForwarded) return null;
      const key = secretText();
      // The route knows nothing but the key, so `requireOrder` has to come before this. The
      // content is fixed now: later changes to the payment don't reach a link already given out.
      documentsOf(world).set(key, toDocument(customer.name, payment, bill));
      return `${origin}/e-bills/${key}`;
    },
  },
};

export const billDocumentRoutes = (world: World): Routes => ({
  'GET /e-bills/:key': (call) => {
    const document = documentsOf(world).get(call.param('key'));
    // A key that never existed gets the same answer as one that has run out.
    if (!document) throw new HttpError(404, 'The link has expired');
    return pdfResponse(document);
  },
});
