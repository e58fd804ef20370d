export type PickedDocument = {
  name: string;
  size: number;
  /** Absent when the file is larger than `maxSize` or can't be read. */
  base64?: string;
};

export type PickOptions = {
  /** Media types, or extensions for the browser. */
  types: string[];
  /** In bytes. A larger file is never loaded into memory. */
  maxSize: number;
};
