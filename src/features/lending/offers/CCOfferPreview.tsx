// The credit card agreement, to be read and signed.
import { StyleSheet } from 'react-native';
import { Redirect } from '@/banking/navigation/Redirect';
import type { ScreenProps, StackParams } from '@/banking/navigation/routes';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import { useIsCompany } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { useDocumentToSign } from '@/ui/documents/useDocumentToSign';
import { Sizing } from '@/ui/theme/sizing';
import { OfferScreen } from './OfferScreen';
import { DownloadCreditCardPdfv2Document } from './offerActions.generated';
import { useBusinessPrefix, useSignCCOffer } from './useOfferActions';

/**
 * One query brings both the PDF and the offer. The file goes to the viewer, and the offer goes to
 * the signing action as the one this agreement was drawn from.
 */
const Agreement = ({ applicationId }: StackParams['CCOfferPreview']) => {
  const isCompany = useIsCompany();
  const business = useBusinessPrefix();
  const { t } = useTranslation();
  const query = useBankQuery(DownloadCreditCardPdfv2Document, {
    once: true,
    allowPartial: false,
    variables: { applicationId, isCompany },
    // A missing or empty file gives undefined, which leaves no agreement to sign. With a file, the
    // company's offer is preferred, then the private one, then an empty object.
    select: ({ downloadCreditCardPDFV2: file, getCreditCardOffer, getCompanyCreditCardOffer }) =>
      file?.contentBase64
        ? { base64: file.contentBase64, offer: getCompanyCreditCardOffer ?? getCreditCardOffer ?? {} }
        : undefined,
  });
  const sign = useSignCCOffer({ applicationId, drawn: query.data?.offer, reloadAgreement: query.refetch });

  const title = t('cardsView.ordering.ccAgreement');
  const agreement = useDocumentToSign({ ...query, data: query.data?.base64 }, title);
  // There are two stages: without a readable file the screen has no signing button at all, and
  // with one the button stays disabled until the document is drawn.
  const canBeSigned = query.data !== undefined && !agreement.isUnreadable;
  const action = {
    title: t('cardsView.ordering.ccAgreementSign'),
    disabled: !agreement.isDrawn,
    loading: sign.isRunning,
    handleClick: sign.run,
  };

  return (
    <OfferScreen
      title={title}
      scroll={false}
      contentStyle={styles.document}
      applicationId={applicationId}
      action={canBeSigned ? action : undefined}
      cancelAction={`Decline signing ${business}agreement button clicked`}
    >
      {agreement.view}
    </OfferScreen>
  );
};

/**
 * Without an application there is nothing to load, so the query is never started.
 */
export const CCOfferPreview = ({ route: { params } }: ScreenProps<'CCOfferPreview'>) =>
  params?.applicationId ? <Agreement {...params} /> : <Redirect to="cardsTab" />;

const styles = StyleSheet.create({
  document: { paddingHorizontal: Sizing.spacer.base, paddingBottom: Sizing.spacer.medium },
});
