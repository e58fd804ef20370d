// Hands a document of the bank to the share sheet.

import type { DownloadPaymentPdfQuery } from '@/banking/statements/paymentDocuments.generated';
import { noop } from '@/core/values';
import { deleteDocument, writeDocument } from '@/platform/files';
import { shareFile } from '@/platform/share';

export type PaymentDocument = NonNullable<DownloadPaymentPdfQuery['downloadPaymentPDF']>;

/** The bank names the file, but never a place for it. */
export const getFileName = (name: string | null, fallback: string) => {
  const lastSegment = (name ?? '').split(/[/\\]/).at(-1)?.trim() ?? '';
  return /^\.*$/.test(lastSegment) ? fallback : lastSegment;
};

/** The file is there for as long as the share sheet needs it. */
export const shareDocument = async ({ name, contentBase64 }: PaymentDocument, fallbackName: string) => {
  const fileName = getFileName(name, fallbackName);
  try {
    await shareFile(await writeDocument(fileName, contentBase64));
  } finally {
    await deleteDocument(fileName).catch(noop);
  }
};
