// The documents in which a transaction can be shared: a plain PDF, or a container that the bank has signed.

import type { NavigationProp } from '@react-navigation/native';
import FileTextIcon from 'lucide/dist/esm/icons/file-text.mjs';
import ShieldCheckIcon from 'lucide/dist/esm/icons/shield-check.mjs';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { mapPaymentToInputPayment } from '@/banking/payments/paymentRecords';
import {
  DownloadPaymentPdfDocument,
  DownloadStampedPaymentDocument,
} from '@/banking/statements/paymentDocuments.generated';
import { Events, emit } from '@/core/events';
import { useBankQuery } from '@/core/graphql/useBankQuery';
import type { StatementTransaction } from '@/features/accounts/statement/statementRows';
import { isScreenLockEnabled } from '@/features/auth/tokens/longSession';
import { useTranslation } from '@/i18n/useTranslation';
import { Pressable } from '@/ui/buttons/Pressable';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { MIN_TOUCH_SIZE } from '@/ui/theme/touchArea';
import { type PaymentDocument, shareDocument } from './shareDocument';

/**
 * Requests both documents at once, when the dialog's content mounts, and reports loading until
 * both requests have ended. The two failures weigh differently: any error of the container fails
 * the dialog, while the PDF does so only with a network error. If the bank refuses the PDF, just
 * its own option stays disabled.
 */
const useDocuments = (payment: StatementTransaction) => {
  const variables = { payment: mapPaymentToInputPayment(payment) };
  const pdf = useBankQuery(DownloadPaymentPdfDocument, {
    once: true,
    variables,
    select: (data) => data.downloadPaymentPDF,
  });
  // With allowPartial off, a container that arrives together with an error is treated as failed
  // and isn't offered for sharing.
  const container = useBankQuery(DownloadStampedPaymentDocument, {
    once: true,
    variables,
    select: (data) => data.downloadStampedPayment,
    allowPartial: false,
  });
  return {
    pdf: pdf.data,
    container: container.data,
    loading: pdf.loading || container.loading,
    // If the bank refuses the PDF, the transaction can still be shared in the signed container.
    hasFailed: pdf.error?.kind === 'network' || container.error !== undefined,
  };
};

interface OptionProps {
  title: string;
  details: string;
  icon: IconSource;
  loading: boolean;
  disabled: boolean;
  onPress: () => void;
}

/**
 * The loader replaces the icon only while documents are being fetched. During sharing, an option
 * is dimmed and disabled but keeps its icon.
 */
const Option = ({ title, details, icon, loading, disabled, onPress }: OptionProps) => {
  return (
    <Pressable
      role="button"
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [styles.option, (disabled || pressed) && styles.dimmed]}
    >
      <View style={styles.texts}>
        <Text variant="P16Bold">{title}</Text>
        <Text variant="L12" tone="secondary">
          {details}
        </Text>
      </View>
      {loading ? <CustomLoader style={styles.loader} /> : <Icon icon={icon} />}
    </Pressable>
  );
};

interface Props {
  payment: StatementTransaction;
  onClose: () => void;
  navigation: Pick<NavigationProp<ReactNavigation.RootParamList>, 'navigate'>;
}

export const ShareModalContent = ({ payment, onClose, navigation }: Props) => {
  const { pdf, container, loading, hasFailed } = useDocuments(payment);
  // Disables both options after a press, so that a second one can't start another share. It is
  // never set back, because each outcome of share closes the dialog.
  const [isSharing, setSharing] = useState(false);
  const { showTechnicalError } = useErrorMessages();
  const { t } = useTranslation();

  // The common way out when the documents can't be loaded and when sharing breaks off: the dialog
  // is closed first, then the error is shown.
  const fail = () => {
    emit(Events.CLOSE_MODAL);
    showTechnicalError();
  };

  // fail is a new function on each render. As an effect event it needn't be a dependency, so the
  // effect runs when hasFailed changes and not on every render, which would repeat the error.
  const onLoadFailed = useEffectEvent(fail);
  useEffect(() => {
    if (hasFailed) onLoadFailed();
  }, [hasFailed]);

  // Hands over a document that is already loaded, so nothing is downloaded here. The fallback name
  // goes along to shareDocument.
  const share = async (document: PaymentDocument, fallbackName: string) => {
    setSharing(true);
    try {
      // Asked at each press, not when the dialog opens, so a screen lock set up or removed in the
      // meantime is taken into account. Without one, the document isn't shared.
      if (await isScreenLockEnabled()) {
        await shareDocument(document, fallbackName);
        // Reached once shareDocument has finished; until then the dialog stays open with its
        // options disabled.
        onClose();
      } else {
        // The dialog is closed before navigating, so that it doesn't stay over the screen that
        // opens.
        onClose();
        navigation.navigate('ExtendedLoginNotAllowed', { hasMessageForSharing: true });
      }
    } catch {
      // Covers the lock check as well as the sharing itself: if either throws, the dialog closes
      // with a technical error.
      fail();
    }
  };

  return (
    <>
      <Option
        title={t('statementView.share.withOutSignature.title')}
        details={t('statementView.share.withOutSignature.details')}
        icon={FileTextIcon}
        loading={loading}
        disabled={!pdf || isSharing}
        onPress={() => pdf && share(pdf, 'payment.pdf')}
      />
      <Option
        title={t('statementView.share.withSignature.title')}
        details={t('statementView.share.withSignature.details')}
        icon={ShieldCheckIcon}
        loading={loading}
        disabled={!container || isSharing}
        onPress={() => container && share(container, 'payment.asice')}
      />
    </>
  );
};

const styles = StyleSheet.create({
  option: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: MIN_TOUCH_SIZE,
    paddingVertical: Sizing.spacer.medium,
  },
  texts: { flex: 1 },
  dimmed: { opacity: 0.5 },
  loader: { width: 24, height: 24 },
});
