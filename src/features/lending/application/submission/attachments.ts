// The files attached to a company's application.
import { stringContainsSpecialCharacters } from '@/core/validation/validation';
import type { PickedDocument, PickOptions } from '@/platform/pickedDocument';

export type Attachment = Required<PickedDocument>;

const MAX_TOTAL_SIZE = 1_048_576;

export const pickOptions: PickOptions = {
  types: ['application/octet-stream', 'application/pdf', 'application/vnd.etsi.asic-e+zip', '.asice'],
  maxSize: MAX_TOTAL_SIZE,
};

export const contentTypeOf = ({ name }: PickedDocument) => /\.([^.]*)$/.exec(name)?.[1]?.toUpperCase() ?? '';

/** The bank gets it apart from the type, and has nothing else to tell the files by. */
export const titleOf = ({ name }: PickedDocument) => name.replace(/\.[^.]*$/, '');

type Refusal = 'tooLarge' | 'wrongType' | 'invalidFilename' | 'alreadyAdded' | 'unreadable';

const refusalOf = (file: PickedDocument, listed: Attachment[]): Refusal | undefined => {
  if (listed.reduce((total, { size }) => total + size, file.size) > MAX_TOTAL_SIZE) return 'tooLarge';
  if (!file.size || !['PDF', 'ASICE'].includes(contentTypeOf(file))) return 'wrongType';
  if (stringContainsSpecialCharacters(file.name)) return 'invalidFilename';
  const name = file.name.toLowerCase();
  return listed.some((other) => other.name.toLowerCase() === name) ? 'alreadyAdded' : undefined;
};

/** Appends the valid files, and returns the reason for the last rejected one. */
export const addFiles = (listed: Attachment[], picked: PickedDocument[]) => {
  const files = [...listed];
  let refusal: Refusal | undefined;
  for (const file of picked) {
    const reason = refusalOf(file, files);
    if (reason) refusal = reason;
    else if (file.base64 === undefined) refusal = 'unreadable';
    else files.push({ ...file, base64: file.base64 });
  }
  return { files, refusal };
};
