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
import { Icon } from '@/ui/icons/Icon';
import { Bubble } from '@/ui/shapes/Bubble';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';

export const FailedRequestView = ({ onTryAgain }: { onTryAgain: () => void }) => {
  const areAgreementsLoading = useAgreementsLoadingSelector();
  const areCardsLoading = useCardsLoadingSelector();
  const hasFailed = useAgreementRequestFailed();
  const failureMessage = useAgreementRequestFailedMessage();
  const [hasRetried, setRetried] = useState(false);
  const { backgroundWhiteDefault } = useTheme().colorThemeTokens;
  const { t } = useTranslation();

  useEffect(() => {
    captureMessage('Ilmnes probleem', 'info');
  }, []);

  const retry = () => {
    setRetried(true);
    onTryAgain();
  };

  if (!hasFailed && (areAgreementsLoading || areCardsLoading)) return <CustomLoader />;
  return (
    <View style={styles.page}>
      <Bubble sizeConstant={0.4} color={backgroundWhiteDefault}>
        <Icon icon={TriangleAlertIcon} size={48} tone="interactive" />
      </Bubble>
      <Text role="heading" variant="P22Bold" align="center" style={styles.title}>
        {t('requestError.title')}
      </Text>
      {hasRetried || failureMessage ? (
        <Text tone="secondary" align="center" style={styles.details}>
          {t('requestError.details')}
        </Text>
      ) : null}
      {hasRetried ? null : <PrimaryButton title={t('tryAgain')} handleClick={retry} style={styles.button} />}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: Sizing.spacer.large },
  title: { marginTop: Sizing.spacer.largeBase },
  details: { marginTop: Sizing.spacer.medium },
  button: { alignSelf: 'stretch', marginTop: Sizing.spacer.large },
});
