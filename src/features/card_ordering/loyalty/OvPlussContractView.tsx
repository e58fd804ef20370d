// The loyalty card contract, to be read and signed.
import { StyleSheet, View } from 'react-native';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { useDocumentToSign } from '@/ui/documents/useDocumentToSign';
import { SheetHeader } from '@/ui/flow/SheetHeader';
import { StepLayout } from '@/ui/flow/StepLayout';
import { DownloadOvContractPdfDocument } from './loyalty.generated';
import { useOvContractSigning } from './useOvContractSigning';

/**
 * Signing is possible only once the document has been drawn, so nobody signs a contract that
 * failed to load or is still loading. `useDocumentToSign` supplies both the view and that flag.
 */
export const OvPlussContractView = ({ onClose }: { onClose: () => void }) => {
  const { t } = useTranslation();
  const query = useBankQuery(DownloadOvContractPdfDocument, {
    once: true,
    // A missing contract and an empty one both become undefined, so that an empty text isn't taken
    // for a document.
    select: (data) => data.downloadOVContractPDF?.contentBase64 || undefined,
  });
  // Gets `onClose` so that the signing can close this sheet.
  const signing = useOvContractSigning(onClose);
  const title = t('ovCard.orderNew.agreementPreview');
  const contract = useDocumentToSign(query, title);

  return (
    <>
      <SheetHeader title={title} />
      <StepLayout
        scroll={false}
        footer={
          <PrimaryButton
            title={t('ovCard.orderNew.sign')}
            handleClick={() => signing.run()}
            disabled={!contract.isDrawn}
            loading={signing.isRunning}
          />
        }
      >
        <View style={styles.document}>{contract.view}</View>
      </StepLayout>
    </>
  );
};

/**
 * The document fills the height between header and footer, as the layout itself doesn't scroll
 * here.
 */
const styles = StyleSheet.create({ document: { flex: 1, justifyContent: 'center' } });
