import type { Caller } from '../identity/caller.ts';
import type { Account, Customer, Role } from '../people/types.ts';
import type { AdditionalProfileData, BankAccount, Profile } from '../schema.generated.ts';
import type { World } from './world.ts';

/** A resolver's third argument. */
export type Context = Caller & {
  world: World;
  /** The bank's origin as the caller addressed it, for links in responses. */
  origin: string;
  /** The same for a repeat of the request, which is executed again only if this one has read a secret. */
  request?: { id: string; readsSecret?: boolean };
  /** For the customer in `profileCustomerNumber`, else in the header. Throws unless the person may act for them. */
  readonly role: Role;
  readonly customer: Customer;
};

/** Somebody acting for a customer, whether through a resolver, a page or an order that waited for them. */
export type Actor = Pick<Context, 'world' | 'person' | 'role' | 'customer'>;

// The parents of the types that other features extend with fields of their own.
export type ProfileSource = Partial<Profile> & { role: Role; customer: Customer };
/** @public Used by the generated resolver types. */
export type AdditionalDataSource = Partial<AdditionalProfileData> & { role: Role; customer: Customer };
export type AccountSource = Partial<BankAccount> & { role: Role; account: Account };
