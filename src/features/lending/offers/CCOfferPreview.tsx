// The credit card agreement, to be read and signed.
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps, StackParams } from '@/banking/navigation/routes';
import { UserPermission } from '@/core/enumerations';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { usePermissionsSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { PdfView } from '@/platform/pdfView';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { LoadingFailed } from '@/ui/feedback/LoadingFailed';
import { QueryView } from '@/ui/feedback/QueryView';
import { Sizing } from '@/ui/theme/sizing';
import { OfferScreen } from './OfferScreen';
import { DownloadCreditCardPdfv2Document } from './offerActions.generated';
import { useBusinessPrefix, useSignCCOffer } from './useOfferActions';

const Agreement = (params: StackParams['CCOfferPreview']) => {
  const { applicationId } = params;
  const { loanAgreement } = usePermissionsSelector();
  const business = useBusinessPrefix();
  const [isUnreadable, setUnreadable] = useState(false);
  const { t } = useTranslation();
  const query = useBankQuery(DownloadCreditCardPdfv2Document, {
    variables: { applicationId },
    select: (data) => data.downloadCreditCardPDFV2?.contentBase64 || undefined,
    onData: () => setUnreadable(false),
  });
  const sign = useSignCCOffer(params, query.refetch);

  const title = t('cardsView.ordering.ccAgreement');
  // Nobody signs a document that they can't see.
  const maySign = loanAgreement === UserPermission.FULL && query.data !== undefined && !isUnreadable;
  const action = {
    title: t('cardsView.ordering.ccAgreementSign'),
    disabled: query.loading,
    loading: sign.isRunning,
    handleClick: sign.run,
  };

  return (
    <OfferScreen
      title={title}
      scroll={false}
      contentStyle={styles.document}
      applicationId={applicationId}
      action={maySign ? action : undefined}
      cancelAction={`Decline signing ${business}agreement button clicked`}
    >
      {isUnreadable ? (
        <LoadingFailed onRetry={query.refetch} />
      ) : (
        <QueryView query={query} skeleton={<CustomLoader />}>
          {(base64) => (
            <PdfView
              base64={base64}
              label={title}
              loader={<CustomLoader />}
              onError={() => setUnreadable(true)}
            />
          )}
        </QueryView>
      )}
    </OfferScreen>
  );
};

export const CCOfferPreview = ({ route: { params } }: ScreenProps<'CCOfferPreview'>) =>
  params?.applicationId ? <Agreement {...params} /> : <Redirect to="cardsTab" />;

const styles = StyleSheet.create({
  document: { paddingHorizontal: Sizing.spacer.base, paddingBottom: Sizing.spacer.medium },
});
