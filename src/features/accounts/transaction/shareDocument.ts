// Opens the share sheet with a document from the bank.

import type { DownloadPaymentPdfQuery } from '@/banking/statements/paymentDocuments.generated';
import { onSignOut } from '@/core/store/onSignOut';
import { noop } from '@/core/values';
import { deleteDocument, writeDocument } from '@/platform/files';
import { shareFile } from '@/platform/share';

export type PaymentDocument = NonNullable<DownloadPaymentPdfQuery['downloadPaymentPDF']>;

/** Only a file name is taken from the bank, never a path. */
export const getFileName = (name: string | null, fallback: string) => {
  const lastSegment = (name ?? '').split(/[/\\]/).at(-1)?.trim() ?? '';
  return /^\.*$/.test(lastSegment) ? fallback : lastSegment;
};

let lastShared: string | undefined;

const deleteLastShared = async () => {
  if (lastShared) await deleteDocument(lastShared).catch(noop);
};

onSignOut(deleteLastShared);

/**
 * The file stays until another is shared, the user signs out, or the next start: the chosen application reads it only
 * after the share sheet has closed.
 */
export const shareDocument = async ({ name, contentBase64 }: PaymentDocument, fallbackName: string) => {
  await deleteLastShared();
  lastShared = getFileName(name, fallbackName);
  await shareFile(await writeDocument(lastShared, contentBase64));
};
