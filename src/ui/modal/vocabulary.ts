/** Which buttons a confirm-dismiss modal has. */
export const ModalType = { BARE: 0, CONFIRM: 1, CONFIRMATION: 2, TWO_BUTTONS: 3 } as const;
/**
 * The union of 0 to 3, derived from the object above, so a new entry there widens the type too.
 */
export type ModalType = (typeof ModalType)[keyof typeof ModalType];

export const ModalKind = { SHEET: 0, FULL: 1, REGULAR: 2, CONFIRM: 3, SCROLLABLE: 4 } as const;
export type ModalKind = (typeof ModalKind)[keyof typeof ModalKind];
