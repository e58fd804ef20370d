/** Marks an element for automated tests. What a screen reader says stays the element's own text. */
export const testID = (id?: string) => ({ testID: id });
