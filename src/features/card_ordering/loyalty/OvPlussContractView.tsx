// The loyalty card contract, to be read and signed.
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { useTranslation } from '@/i18n/useTranslation';
import { PdfView } from '@/platform/pdfView';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { FullScreenLoader } from '@/ui/feedback/FullScreenLoader';
import { LoadingFailed } from '@/ui/feedback/LoadingFailed';
import { QueryView } from '@/ui/feedback/QueryView';
import { SheetHeader } from '@/ui/flow/SheetHeader';
import { StepLayout } from '@/ui/flow/StepLayout';
import { DownloadOvContractPdfDocument } from './loyalty.generated';
import { useOvContractSigning } from './useOvContractSigning';

export const OvPlussContractView = ({ onClose }: { onClose: () => void }) => {
  const { t } = useTranslation();
  const [isUnreadable, setUnreadable] = useState(false);
  const contract = useBankQuery(DownloadOvContractPdfDocument, {
    select: (data) => data.downloadOVContractPDF?.contentBase64 || undefined,
  });
  const signing = useOvContractSigning(onClose);
  const title = t('ovCard.orderNew.agreementPreview');

  const reload = () => {
    setUnreadable(false);
    contract.refetch();
  };

  return (
    <>
      <SheetHeader title={title} />
      <StepLayout
        scroll={false}
        footer={
          <PrimaryButton
            title={t('ovCard.orderNew.sign')}
            handleClick={() => signing.run()}
            disabled={!contract.data || isUnreadable}
            loading={signing.isRunning}
          />
        }
      >
        <View style={styles.document}>
          <QueryView query={contract} skeleton={<FullScreenLoader />}>
            {(base64) =>
              isUnreadable ? (
                <LoadingFailed onRetry={reload} />
              ) : (
                <PdfView
                  base64={base64}
                  label={title}
                  loader={<FullScreenLoader />}
                  onError={() => setUnreadable(true)}
                />
              )
            }
          </QueryView>
        </View>
      </StepLayout>
    </>
  );
};

const styles = StyleSheet.create({ document: { flex: 1, justifyContent: 'center' } });
