/*
 * Describes as data how cards are ordered, signed and activated, and how the customer answers the
 * question about advertisements. Orders begin in the order sheet, while activations of delivered
 * cards begin with a card that prepare puts into the bank's world before the walk. Signing and
 * activating are separate operations behind the same presses, so some rows share their steps and
 * differ in the operation, the refusal and the effect. The effects count cards by existence,
 * signature or state, or customers by consent.
 */
import { consentsOf } from '@bank/features/card_ordering/activation';
import { issueCard } from '@bank/features/cards/cards';
import { navigate, press, see, texts, wait } from '@tests/app';
import { CREDIT, cards, cardsIn, elsewhere, type Options } from './cards';
import { type App, type Change, customersOf, NO_DATA, type Step } from './change';

const cardCount = (app: App) => cards(app).length;

const openOrder = () => navigate('cardsTab', { shouldStartDebitCardOrdering: true });
/**
 * "Request card" is both a step here and the press that commits the order. Waiting for the address
 * page keeps the commit from hitting the earlier button.
 */
const orderPlastic: Step[] = [
  ...[openOrder, 'Plastic card', 'Request card', 'Next', 'Next', 'No'],
  () => see('Where do we send it'),
];
/**
 * Waits for the card user page for the same reason: the commit has the same label as the button
 * before it.
 */
const orderVirtual: Step[] = [openOrder, 'Request card', 'Next', () => see('Card user')];

/** Only refused settings leave the sheet open. Otherwise the ordered card is activated from the cards tab. */
const reachActivation = async () => {
  // Gives the screen time to change, since the texts are read once and not waited for.
  await wait(1000);
  const isOpen = ['Check your settings', 'Review settings'].some((title) => texts().includes(title));
  // Does nothing while the settings sheet is open, so the steps that follow work from either
  // place.
  if (texts().includes('Activate card') && !isOpen) await press('Activate card');
};

/** While the customer hasn't decided on advertisements, an activation asks about them. */
const declineMarketing: Options['prepare'] = ({ person }) => {
  // False counts as a decision, unlike null. Without it the question would come between the
  // presses that the rows list.
  for (const { customer } of person.roles) consentsOf(customer).consentRuvo = false;
};

const signSettings = ['Next', 'Conclude the agreement'];
/**
 * The last step of reach has already ordered the card. Both retry and reopen therefore go on with
 * that card through reachActivation, because walking reach again would order another one. Two rows
 * use these steps, one to watch the signature and one the activation.
 */
const virtualCard = {
  of: 'a virtual card in the order sheet',
  open: { as: 'Laura', prepare: declineMarketing },
  reach: [...orderVirtual, 'Request card', () => see('Check your settings')],
  commit: signSettings,
  retry: [reachActivation, ...signSettings],
  reopen: [() => navigate('cardsTab'), reachActivation],
  done: 'Virtual card is ready to use.',
} satisfies Partial<Change>;

/**
 * The route and the issued card must have the same number, or the cards tab opens without the card
 * to activate.
 */
const DELIVERED = '9042001000009001';
/**
 * An unsigned card has to be signed on the way, so its row watches modifyCard and also concludes
 * the agreement. A signed one goes straight to activateCardV2.
 */
const deliveredCard = (isSigned: boolean): Options => ({
  as: 'Rein',
  route: ['cardsTab', { cardNumber: DELIVERED }],
  prepare: ({ bank: { world } }) => {
    const { customer } = world.cast.rein;
    const card = { kind: 'DEBIT', number: DELIVERED, state: 'CARD_WAITING_ACTIVATION', cvc: '318' } as const;
    issueCard(world, customer, { ...card, isSigned, account: customer.accounts[0] });
  },
});
/**
 * The code must equal the cvc with which deliveredCard issues the card.
 */
const enterCvc: Step[] = ['Activate card', 'Next', ['Enter CVC code', '318']];

const signedCards = (app: App) => cards(app).filter(({ isSigned }) => isSigned).length;
const notActivated = { activated: false, canAddToWallet: null, canViewPIN: null };

export const cardOrders: Change[] = [
  {
    operation: 'updateConsents',
    takes: ['debitCard', 'clientData'],
    open: {
      ...deliveredCard(true),
      // This key replaces the prepare that was spread in above it, so the card has to be issued
      // here explicitly.
      prepare: (context) => {
        deliveredCard(true).prepare?.(context);
        // No decision yet, which makes the activation ask the question that this row answers.
        consentsOf(context.bank.world.cast.rein.customer).consentRuvo = null;
      },
    },
    reach: ['Activate card'],
    commit: ['Next', 'Yes'],
    anew: {
      commit: ['Next', 'No'],
      // Compared with false itself, because null would mean that the customer's "No" never
      // arrived.
      stands: (app) => customersOf(app).some((customer) => consentsOf(customer).consentRuvo === false),
    },
    // Counts only a yes: both null and false are left out, so the count goes from 0 to 1.
    effect: (app) => customersOf(app).filter((customer) => consentsOf(customer).consentRuvo).length,
    done: 'Enter CVC code',
  },
  {
    operation: 'addDebitCardV2',
    takes: ['debitCard'],
    of: 'a plastic card',
    open: { as: 'Laura' },
    reach: orderPlastic,
    commit: ['Request card'],
    // A null result means that the bank has taken the order as a message.
    no: NO_DATA,
    effect: cardCount,
    done: /The card has been ordered/,
  },
  {
    operation: 'addDebitCardV2',
    takes: ['debitCard'],
    of: 'a virtual card',
    open: { as: 'Laura' },
    reach: orderVirtual,
    commit: ['Request card'],
    no: NO_DATA,
    effect: cardCount,
    done: 'Check your settings',
  },
  { ...virtualCard, operation: 'modifyCard', takes: ['debitCard'], no: '', effect: signedCards },
  {
    ...virtualCard,
    operation: 'activateCardV2',
    takes: ['debitCard'],
    no: notActivated,
    effect: cardsIn('CARD_ACTIVE'),
  },
  {
    operation: 'modifyCard',
    takes: ['debitCard'],
    elsewhere,
    of: 'a delivered debit card',
    open: deliveredCard(false),
    reach: enterCvc,
    commit: ['Activate card', 'Conclude the agreement'],
    no: '',
    effect: signedCards,
    done: 'Card has been activated!',
  },
  {
    operation: 'activateCardV2',
    takes: ['debitCard'],
    elsewhere,
    of: 'a delivered debit card',
    open: deliveredCard(true),
    reach: enterCvc,
    commit: ['Activate card'],
    no: notActivated,
    effect: cardsIn('CARD_ACTIVE'),
    done: 'Card has been activated!',
  },
  {
    operation: 'orderCreditCardMessage',
    takes: ['loanAgreement'],
    open: { route: ['cardsTab', { cardNumber: CREDIT }] },
    reach: [
      /extra card|additional card/i,
      'Plastic card',
      'Request card',
      () => see('You can set separate limits for the extra card.'),
      'Request card',
      ['First name', 'Mari'],
      ['Last name', 'Lepik'],
      ['Personal identification code', '48001010010'],
    ],
    commit: ['Request card'],
    effect: cardCount,
    done: /Extra card requested/,
  },
  {
    operation: 'orderAdditionalOVCard',
    isPersonal: true,
    open: { route: ['cardsTab', { orderNew: 'OV' }] },
    reach: ['Request card', 'For myself', 'Next'],
    commit: ['Confirm order'],
    effect: cardCount,
    done: /New card requested/,
  },
  {
    operation: 'activateCardV2',
    takes: ['loanAgreement'],
    elsewhere,
    of: 'a credit card',
    open: {
      as: 'Joosep',
      route: ['cardsTab', { cardNumber: '9043002000001602' }],
      prepare: declineMarketing,
    },
    reach: ['Activate card', 'Next', ['Enter CVC code', '527']],
    commit: ['Activate'],
    no: notActivated,
    effect: cardsIn('CARD_ACTIVE'),
    done: 'Card has been activated!',
  },
  {
    operation: 'activateOVCard',
    isPersonal: true,
    open: { as: 'Aino', route: ['cardsTab'] },
    commit: ['Activate card'],
    effect: cardsIn('CARD_ACTIVE'),
    done: /Card has been activated!/,
  },
];
