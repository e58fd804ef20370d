/*
 * Seeds the people who act for others, together with the rights and limits that let them. People
 * are added first, because an authority needs its holder, and each authority is then created and
 * registered in one step. Dates are offsets from the world's clock, so the examples stay current,
 * pending or expiring whenever the bank starts. The exported codes let other modules find these
 * people.
 */
import { withCheckDigit } from '../../identity/personalCode.ts';
import { addPerson } from '../../people/addPerson.ts';
import type { Customer } from '../../people/types.ts';
import type { AuthorityState } from '../../schema.generated.ts';
import { DAY, isoDate } from '../../server/values.ts';
import type { World } from '../../server/world.ts';
import {
  authoritiesOf,
  createAuthority,
  type Identity,
  newRole,
  noLimits,
  noRights,
  register,
  type Terms,
} from './authorities.ts';

export const TRIINU = withCheckDigit('4900614027');
export const HENDRIK = withCheckDigit('3851109014');
export const ELIISE = withCheckDigit('4930228031');

export const seedAuthorities = (world: World) => {
  const { kadri, rein } = world.cast;
  const { weavers } = rein.companies;
  const day = (offset: number) => isoDate(world.now() + offset * DAY);

  // The state is taken out so that it does not end up among the terms. The given terms replace the
  // defaults whole, without merging, so callers spread noRights or noLimits into partial objects.
  const authorise = (
    customer: Customer,
    holder: Identity,
    { state = 'AUTHORITY_ACTIVE', ...terms }: Partial<Terms> & { state?: AuthorityState },
  ) =>
    register(
      world,
      createAuthority(world, {
        holder,
        state,
        role: newRole(customer),
        terms: { from: day(-140), until: null, rights: noRights, limits: noLimits, special: {}, ...terms },
      }),
    );

  const triinu = addPerson(world, {
    firstName: 'Triinu',
    lastName: 'Lepik',
    personalCode: TRIINU,
    number: '420001',
    about: "may pay 100 euros a day from Kadri's everyday account, and sees no other",
  });
  const hendrik = addPerson(world, {
    firstName: 'Hendrik',
    lastName: 'Sool',
    personalCode: HENDRIK,
    number: '420002',
    about: "pays the bills of Rein's company: up to 500 euros a day alone, and 5000 together with Rein",
  });
  addPerson(world, {
    firstName: 'Eliise',
    lastName: 'Rand',
    personalCode: ELIISE,
    number: '420003',
    about: 'acts for nobody else: add her (Eliise Rand) under Limits and rights, then sign in as her',
  });

  // With no default account right, only the everyday account is open: 10,000 cents a day and
  // 60,000 a month.
  authorise(kadri.customer, triinu.person, {
    rights: { ...noRights, regularPaymentRight: 'READ', directOrderRight: 'READ' },
    special: {
      [kadri.accounts.everyday.iban]: {
        right: 'WRITE',
        limits: { ...noLimits, adaily: 10_000, amonthly: 60_000 },
      },
    },
  });

  const jointLimits = { aadaily: 500_000, aamonthly: 2_000_000 };
  // Gives the joint limits to those who already act for the company. Authorities added later must
  // bring their own, as the next one does.
  for (const { terms } of authoritiesOf(world, weavers)) terms.limits = { ...terms.limits, ...jointLimits };
  authorise(weavers, hendrik.person, {
    until: day(590),
    rights: {
      ...noRights,
      defaultAccountRights: 'CONSOLIDATED_PAYMENT',
      directOrderRight: 'WRITE',
      regularPaymentRight: 'WRITE',
      loanAgreementRight: 'READ',
      statementRight: true,
    },
    limits: { adaily: 50_000, amonthly: 500_000, ...jointLimits },
  });
  const viewer = { ...noRights, defaultAccountRights: 'READ' } as const;
  // Begins in 12 days, so she cannot act for the company yet.
  authorise(weavers, triinu.person, { from: day(12), rights: viewer });
  // The holder is passed as a bare identity and not added as a person, which fits the state of
  // still needing identification.
  authorise(
    weavers,
    { firstName: 'Joosep', lastName: 'Vaher', personalCode: withCheckDigit('3960417022') },
    { from: day(-2), rights: viewer, state: 'AUTHORITY_NEEDF2FIDENTIFY' },
  );
};
