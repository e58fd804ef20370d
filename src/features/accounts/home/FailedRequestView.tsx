// Replaces a tab's content when the customer's data failed to load.

import TriangleAlertIcon from 'lucide-react-native/icons/triangle-alert';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  useAgreementRequestFailed,
  useAgreementRequestFailedMessage,
  useAgreementsLoadingSelector,
  useCardsLoadingSelector,
} from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { captureMessage } from '@/platform/errorReports';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { Notice } from '@/ui/feedback/Notice';
import { Sizing } from '@/ui/theme/sizing';

/**
 * Moves between a loader and an error notice according to the store's flags, and allows a single
 * retry for as long as it stays mounted.
 */
export const FailedRequestView = ({ onTryAgain }: { onTryAgain: () => void }) => {
  const areAgreementsLoading = useAgreementsLoadingSelector();
  const areCardsLoading = useCardsLoadingSelector();
  const hasFailed = useAgreementRequestFailed();
  const failureMessage = useAgreementRequestFailedMessage();
  // Never set back to false. It outlives the loader shown during the retry, so a second failure
  // shows the details without the button.
  const [hasRetried, setRetried] = useState(false);
  const { t } = useTranslation();

  // The empty dependency list ties the report to mounting, so renders and retries add no further
  // ones.
  useEffect(() => {
    captureMessage('Ilmnes probleem', 'info');
  }, []);

  // Marks the retry before starting it, so the button goes away and can't start a second request.
  const retry = () => {
    setRetried(true);
    onTryAgain();
  };

  // A failure outranks loading: while the failed flag is set, the notice stays up even if
  // something is loading.
  if (!hasFailed && (areAgreementsLoading || areCardsLoading)) return <CustomLoader />;
  return (
    <View style={styles.page}>
      <Notice
        icon={TriangleAlertIcon}
        title={t('requestError.title')}
        details={hasRetried || failureMessage ? t('requestError.details') : undefined}
      />
      {hasRetried ? null : <PrimaryButton title={t('tryAgain')} handleClick={retry} style={styles.button} />}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: Sizing.spacer.large },
  button: { alignSelf: 'stretch', marginTop: Sizing.spacer.large },
});
