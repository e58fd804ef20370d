// Step 3 of a new term deposit: the summary that gets signed. An agreement that exists already is concluded here too.

import { StyleSheet, View } from 'react-native';
import {
  formatAccountString,
  getinterestFrequencyDescription,
  getProlongationDescription,
} from '@/banking/deposits/depositDisplay';
import { Redirect } from '@/banking/navigation/Redirect';
import type { Routes, ScreenProps } from '@/banking/navigation/routes';
import { addMonths, formatDay, nowInModelFormat } from '@/core/dates';
import { formatAmountForUser } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import { formatCount } from '@/features/deposits/agreement/timeLeft';
import { returnToDeposits } from '@/features/deposits/depositNavigation';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { Paper } from '@/ui/layout/Paper';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { CreationStep } from './CreationStep';
import { getStartDates, toNewDepositProfile } from './termRules';
import { useConcludeAgreement } from './useConcludeAgreement';

type Props = ScreenProps<'CreateDepositInfo'>;

/** Renders nothing without a value. Two that aren't `wide` share a line. */
const LabelValueLarge = ({ label, value, wide }: { label: string; value: string; wide?: boolean }) =>
  value ? (
    <View style={[styles.fact, wide && styles.wide]}>
      <Text variant="P12" tone="secondary">
        {label.replaceAll('\n', ' ')}
      </Text>
      <Text variant="P16Bold">{value}</Text>
    </View>
  ) : null;

const Summary = ({
  params,
  navigation,
}: Pick<Props, 'navigation'> & { params: NonNullable<Routes['CreateDepositInfo']> }) => {
  const deposit = params.activationFlow ? params.depositProfile : toNewDepositProfile(params);
  const { run: conclude, isRunning, mayExist } = useConcludeAgreement(deposit, params.account);
  const translation = useTranslation();
  const { t } = translation;

  const agreement = deposit.depositAgreement;
  const { depositAmount, lengthenPeriod, depositId: agreementId } = agreement;
  const start = getStartDates(agreement, nowInModelFormat());
  const interest = params.activationFlow ? '' : formatAmountForUser(params.calculatedAmount, systemCurrency);

  const goBack = () => {
    // Other terms would make a second agreement. The list shows whether there is a first.
    if (mayExist) returnToDeposits();
    else if (params.activationFlow && params.isFailedSignFlow)
      navigation.replace('DepositDetailsView', { agreementId, isFailedSignFlow: true });
    else navigation.goBack();
  };

  return (
    <CreationStep
      step={3}
      hasIndicator={!params.activationFlow}
      onBack={goBack}
      isBusy={isRunning}
      primaryButton={
        <PrimaryButton
          title={t('deposits.createDeposit.submit')}
          loading={isRunning}
          handleClick={() => conclude(start.sent)}
        />
      }
    >
      <Paper style={styles.card}>
        <LabelValueLarge
          label={t('depositDetails.agreementDetails.amount')}
          value={formatAmountForUser(depositAmount.value, depositAmount.currency, true, 0)}
        />
        <LabelValueLarge
          label={t('depositDetails.agreementDetails.periodInMonths')}
          value={formatCount(lengthenPeriod, 'month', translation)}
        />
        <LabelValueLarge
          label={t('depositDetails.agreementDetails.interestPayout')}
          value={t(getinterestFrequencyDescription(agreement.interestPaymentFrequencyType))}
        />
        <LabelValueLarge
          label={t('depositDetails.agreementDetails.interest')}
          value={`${formatAmountForUser(agreement.interestRate)}%`}
        />
        <LabelValueLarge
          wide
          label={t('depositDetails.agreementDetails.calculatedInterest')}
          value={interest}
        />
        <LabelValueLarge
          label={t('depositDetails.agreementDetails.startDate')}
          value={formatDay(start.shown)}
        />
        <LabelValueLarge
          label={t('depositDetails.agreementDetails.endDate')}
          value={formatDay(addMonths(start.shown, lengthenPeriod))}
        />
        <LabelValueLarge
          wide
          label={t('depositDetails.agreementDetails.account')}
          value={formatAccountString(params.account)}
        />
        <LabelValueLarge
          wide
          label={t('depositDetails.agreementDetails.automaticExtension')}
          value={t(getProlongationDescription(agreement.automaticProlongation))}
        />
        <LabelValueLarge wide label={t('depositDetails.nameTitle')} value={agreement.depositName} />
      </Paper>
    </CreationStep>
  );
};

export const CreateDepositInfoView = ({ route: { params }, navigation }: Props) =>
  params?.account ? <Summary params={params} navigation={navigation} /> : <Redirect to="moreTab" />;

const styles = StyleSheet.create({
  card: { flexDirection: 'row', flexWrap: 'wrap', padding: Sizing.spacer.small },
  fact: { width: '50%', padding: Sizing.spacer.small },
  wide: { width: '100%' },
});
