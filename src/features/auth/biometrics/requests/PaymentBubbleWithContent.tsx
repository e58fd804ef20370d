// The control code of a request, to be compared with the one that the other channel shows.
import { StyleSheet, Text, View } from 'react-native';
import { PaymentAmount } from '@/banking/payments/PaymentAmount';
import { PaymentBubble } from '@/banking/payments/PaymentBubble';
import { useTranslation } from '@/i18n/useTranslation';
import { Icon } from '@/ui/icons/Icon';
import { Colors } from '@/ui/theme/palette';
import { useTheme } from '@/ui/theme/theme';
import { Typography } from '@/ui/theme/typography';

export const PaymentBubbleWithContent = ({ code }: { code: string }) => {
  const { t } = useTranslation();
  const { colorThemeTokens } = useTheme();
  return (
    <PaymentBubble
      plainBubble
      showSecondBubble={false}
      color={Colors.primary.brand}
      icon={<Icon name="logIn" color={colorThemeTokens.textWhiteToWhite} />}
    >
      <View style={styles.content}>
        <Text style={[Typography.label.L14, { color: colorThemeTokens.textIconSecondary }]}>
          {t('verification.code')}
        </Text>
        <PaymentAmount initialAmount={code} shouldFormatNumber={false} />
      </View>
    </PaymentBubble>
  );
};

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});
