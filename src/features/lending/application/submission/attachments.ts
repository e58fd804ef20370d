// The files attached to a company's application.
import { stringContainsSpecialCharacters } from '@/core/validation/validation';
import type { PickedDocument } from '@/platform/documentPicker';

export type Attachment = Pick<PickedDocument, 'name' | 'size' | 'base64'>;

export const PICKER_TYPES = [
  'application/octet-stream',
  'application/pdf',
  'application/vnd.etsi.asic-e+zip',
  '.asice',
];

const MAX_TOTAL_SIZE = 1_048_576;

export const contentTypeOf = ({ name }: Attachment) => /\.([^.]*)$/.exec(name)?.[1]?.toUpperCase() ?? '';

type Refusal = 'tooLarge' | 'wrongType' | 'invalidFilename' | 'alreadyAdded';

const refusalOf = (file: Attachment, listed: Attachment[]): Refusal | undefined => {
  if (listed.reduce((total, { size }) => total + size, file.size) > MAX_TOTAL_SIZE) return 'tooLarge';
  if (!file.size || !['PDF', 'ASICE'].includes(contentTypeOf(file))) return 'wrongType';
  if (stringContainsSpecialCharacters(file.name)) return 'invalidFilename';
  return listed.some(({ name }) => name === file.name) ? 'alreadyAdded' : undefined;
};

/** Appends the files that pass, and gives the reason for the last one that doesn't. */
export const addFiles = (listed: Attachment[], picked: Attachment[]) => {
  const files = [...listed];
  let refusal: Refusal | undefined;
  for (const file of picked) {
    const reason = refusalOf(file, files);
    if (reason) refusal = reason;
    else files.push(file);
  }
  return { files, refusal };
};
