// The rate and the interest to receive. A campaign's figures are shown under the ordinary ones.
import { StyleSheet, View } from 'react-native';
import { formatMoney, formatRate } from '@/core/money/amount';
import { InfoButton } from '@/features/deposits/InfoButton';
import { track } from '@/features/deposits/track';
import { useTranslation } from '@/i18n/useTranslation';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { Paper } from '@/ui/layout/Paper';
import { useDialogs } from '@/ui/modal/useDialogs';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import type { InterestData } from './termRules';

/**
 * An ordinary that is null, undefined or empty leaves the value on its own in the primary tone.
 * Otherwise the ordinary figure is struck through, and the value under it takes the success tone.
 */
const Figure = ({ value, ordinary }: { value: string; ordinary?: string | null }) => (
  <>
    {ordinary ? (
      <Text variant="P14" tone="secondary" style={styles.struck}>
        {ordinary}
      </Text>
    ) : null}
    <Text variant="P20Bold" tone={ordinary ? 'success' : 'primary'}>
      {value}
    </Text>
  </>
);

/**
 * Without data both figures are dashes. The loader depends on isLoading alone, so it can also
 * stand beside figures from an earlier answer.
 */
export const Interest = ({ data, isLoading }: { data?: InterestData; isLoading: boolean }) => {
  const { inform } = useDialogs();
  const { t } = useTranslation();
  // Undefined without data and null without a campaign, the same field that hasCampaign tests. It
  // decides for both columns: the ordinary rate is passed on only when there is an ordinary
  // amount, so that an unchanged rate isn't struck through.
  const withoutCampaign = data?.interestAmountWithoutCampaign;

  const explain = () => {
    track('Term deposit calculated interest notification button clicked');
    inform({ title: t('deposits.createDeposit.disclaimer') });
  };

  return (
    <Paper style={styles.card}>
      <View aria-live="polite" style={styles.columns}>
        <View style={styles.rate}>
          <Text variant="P14" tone="secondary">
            {t('deposits.createDeposit.interest')}
          </Text>
          <Figure
            value={data ? formatRate(data.interestRate) : '–'}
            ordinary={withoutCampaign && formatRate(data.interestWithoutCampaign)}
          />
        </View>
        {isLoading ? <CustomLoader style={styles.loader} /> : null}
        <View style={styles.amount}>
          <View style={styles.label}>
            <Text variant="P14" tone="secondary" align="right" style={styles.shrinking}>
              {t('deposits.createDeposit.earned')}
            </Text>
            <InfoButton about={t('deposits.createDeposit.earned')} onPress={explain} />
          </View>
          <Figure
            value={data ? formatMoney(data.interestAmount) : '–'}
            ordinary={formatMoney(withoutCampaign)}
          />
        </View>
      </View>
    </Paper>
  );
};

/**
 * The loader is positioned absolutely, so the two columns don't move when it comes and goes. Its
 * left edge is at 50%, and the margin of -18, half of its width of 36, centres it.
 */
const styles = StyleSheet.create({
  card: { padding: Sizing.spacer.base },
  columns: { flexDirection: 'row', justifyContent: 'space-between', gap: Sizing.spacer.small },
  rate: { gap: Sizing.spacer.micro },
  amount: { flexShrink: 1, alignItems: 'flex-end', gap: Sizing.spacer.micro },
  label: { flexDirection: 'row', alignItems: 'center', gap: Sizing.spacer.extraSmall },
  shrinking: { flexShrink: 1 },
  struck: { textDecorationLine: 'line-through' },
  loader: { position: 'absolute', left: '50%', bottom: -4, width: 36, height: 36, marginLeft: -18 },
});
