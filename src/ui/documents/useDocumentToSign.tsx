import { useState } from 'react';
import type { BankQuery } from '@/core/graphql/useBankQuery';
import { PdfView } from '@/platform/pdfView';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { LoadingFailed } from '@/ui/feedback/LoadingFailed';
import { QueryView } from '@/ui/feedback/QueryView';

/** A PDF document that the user reads before signing it. Nobody signs what they can't see: wait for `isDrawn`. */
export const useDocumentToSign = (query: BankQuery<string>, label: string) => {
  // By its content: another document has to be drawn again.
  const [seen, setSeen] = useState<{ base64: string; isDrawn: boolean }>();
  const result = seen?.base64 === query.data ? seen : undefined;

  const retry = async () => {
    await query.refetch();
    setSeen(undefined);
  };

  const view = (
    <QueryView query={query} skeleton={<CustomLoader />}>
      {(base64) =>
        result?.isDrawn === false ? (
          <LoadingFailed onRetry={retry} />
        ) : (
          <PdfView
            base64={base64}
            label={label}
            loader={<CustomLoader />}
            onDrawn={() => setSeen({ base64, isDrawn: true })}
            onError={() => setSeen({ base64, isDrawn: false })}
          />
        )
      }
    </QueryView>
  );

  return {
    view,
    isDrawn: result?.isDrawn === true && !query.loading,
    isUnreadable: result?.isDrawn === false,
  };
};
