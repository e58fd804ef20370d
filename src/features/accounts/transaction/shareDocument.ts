// Opens the share sheet with a document from the bank.

import type { DownloadPaymentPdfQuery } from '@/banking/statements/paymentDocuments.generated';
import { noop } from '@/core/values';
import { deleteDocument, writeDocument } from '@/platform/files';
import { shareFile } from '@/platform/share';

export type PaymentDocument = NonNullable<DownloadPaymentPdfQuery['downloadPaymentPDF']>;

/** Only a file name is taken from the bank, never a path. */
export const getFileName = (name: string | null, fallback: string) => {
  const lastSegment = (name ?? '').split(/[/\\]/).at(-1)?.trim() ?? '';
  return /^\.*$/.test(lastSegment) ? fallback : lastSegment;
};

/** The file is deleted once the share sheet has closed. */
export const shareDocument = async ({ name, contentBase64 }: PaymentDocument, fallbackName: string) => {
  const fileName = getFileName(name, fallbackName);
  try {
    await shareFile(await writeDocument(fileName, contentBase64));
  } finally {
    await deleteDocument(fileName).catch(noop);
  }
};
