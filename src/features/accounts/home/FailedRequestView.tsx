// Stands in a tab for content that can't be shown, because the customer's data couldn't be loaded.
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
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
import { Sizing } from '@/ui/theme/sizing';
import { useTheme } from '@/ui/theme/theme';
import { Typography } from '@/ui/theme/typography';

export const FailedRequestView = ({ onTryAgain }: { onTryAgain: () => void }) => {
  const areAgreementsLoading = useAgreementsLoadingSelector();
  const areCardsLoading = useCardsLoadingSelector();
  const hasFailed = useAgreementRequestFailed();
  const failureMessage = useAgreementRequestFailedMessage();
  const [hasRetried, setRetried] = useState(false);
  const { textIconPrimary, textIconSecondary, textIconInteractive, backgroundWhiteDefault } =
    useTheme().colorThemeTokens;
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
        <Icon name="warning" size={48} color={textIconInteractive} />
      </Bubble>
      <Text role="heading" style={[styles.title, { color: textIconPrimary }]}>
        {t('requestError.title')}
      </Text>
      {hasRetried || failureMessage ? (
        <Text style={[styles.details, { color: textIconSecondary }]}>{t('requestError.details')}</Text>
      ) : null}
      {hasRetried ? null : <PrimaryButton title={t('tryAgain')} handleClick={retry} style={styles.button} />}
    </View>
  );
};

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: Sizing.spacer.large },
  title: { ...Typography.paragraphText.P22Bold, marginTop: Sizing.spacer.largeBase, textAlign: 'center' },
  details: { ...Typography.paragraphText.P16, marginTop: Sizing.spacer.medium, textAlign: 'center' },
  button: { alignSelf: 'stretch', marginTop: Sizing.spacer.large },
});
