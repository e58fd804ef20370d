// The second step of an extra credit card: its holder, settings and limits.

import GlobeIcon from 'lucide-react-native/icons/globe';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { CardContactlessSettings } from '@/banking/cards/limits/CardContactlessSettings';
import { areLimitsValid, validateLimits, withLimits } from '@/banking/cards/limits/limitRules';
import { initialExtraCardInfo, isHolderComplete } from '@/banking/cards/orderSteps';
import { PersonDetailsForm } from '@/banking/cards/PersonDetailsForm';
import { formatDate } from '@/core/dates';
import { formatDecimal, rangeValues } from '@/core/money/amount';
import type { CreditCard } from '@/core/store/cardRecords';
import { useHolderForm } from '@/features/card_ordering/HolderStep';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { useBackStep } from '@/ui/flow/backSteps';
import { StepLayout } from '@/ui/flow/StepLayout';
import { AmountField } from '@/ui/form/AmountField';
import { DecoratedToggle } from '@/ui/form/Toggle';
import { Icon } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { LabelValue } from '@/ui/lists/LabelValue';
import { SectionTitle } from '@/ui/lists/SectionTitle';
import { Sizing } from '@/ui/theme/sizing';
import { createOrderMessage, type OrderMessage, withPresetLimits } from './additionalCardRules';

const limitFields = [
  { name: 'monthlyLimit', text: 'monthlyLimit', errors: ['CARD_MONTHLY_LIMIT'] },
  { name: 'monthlyCashLimit', text: 'cashLimit', errors: ['MONTHLY_CASH_HALF_LIMIT', 'MONTHLY_CASH'] },
] as const;

const LimitFields = ({ card, setCard }: { card: CreditCard; setCard: (card: CreditCard) => void }) => {
  const { t } = useTranslation();
  const limitErrors = validateLimits(card);

  return limitFields.map(({ name, text, errors }) => {
    const limit = card.contractLimits[name];
    const [min, max] = [card.minMaxLimits[`${name}Min`], card.minMaxLimits[`${name}Max`]];
    const error = errors.map((key) => limitErrors[key]).find(Boolean);
    return (
      <AmountField
        key={name}
        label={t(`additionalCreditCard.${text}`)}
        value={limit.value}
        onChange={(value) => setCard(withLimits(card, { [name]: { ...limit, value } }))}
        currency={limit.currency}
        helperText={t(`additionalCreditCard.${text}Info`, {
          min: formatDecimal(min.value),
          max: formatDecimal(max.value),
          currency: min.currency,
        })}
        error={error && t(error, rangeValues(min.value, max.value, limit.currency))}
      />
    );
  });
};

interface Props {
  mainCard: CreditCard;
  isVirtual: boolean;
  isCompany: boolean;
  loading: boolean;
  onOrder: (message: OrderMessage) => void;
}

export const AdditionalCardForm = ({ mainCard, isVirtual, isCompany, loading, onOrder }: Props) => {
  const { t } = useTranslation();
  const [holder, setHolder] = useState(initialExtraCardInfo);
  const [preset] = useState(() => withPresetLimits(mainCard));
  const [card, setCard] = useState(preset);
  useBackStep({ hasEntries: holder !== initialExtraCardInfo || card !== preset });
  const { form, checkCode } = useHolderForm(holder, setHolder);

  const order = () => {
    if (checkCode()) onOrder(createOrderMessage({ card, holder, isVirtual, isCompany }));
  };

  return (
    <StepLayout
      footer={
        <PrimaryButton
          title={t('additionalCreditCard.requestCard')}
          handleClick={order}
          disabled={!isHolderComplete(holder) || form.identityCodeError || !areLimitsValid(card)}
          loading={loading}
        />
      }
    >
      <Paper style={styles.facts}>
        <LabelValue label={t('additionalCreditCard.agreementNo')} value={mainCard.loanAgreementNumber} />
        {isCompany ? null : (
          <LabelValue label={t('additionalCreditCard.expiry')} value={formatDate(mainCard.cardExpiryDate)} />
        )}
      </Paper>
      <SectionTitle>{t('additionalCreditCard.forWhom')}</SectionTitle>
      <PersonDetailsForm {...form} />
      <SectionTitle>{t('additionalCreditCard.userLimits')}</SectionTitle>
      <DecoratedToggle
        title="cardsView.activation.limits.eCommerceAllowed"
        image={<Icon icon={GlobeIcon} />}
        value={card.isECommerceAllowed}
        onUpdate={(isECommerceAllowed) => setCard({ ...card, isECommerceAllowed })}
      />
      <CardContactlessSettings card={card} onUpdate={setCard} />
      <LimitFields card={card} setCard={setCard} />
    </StepLayout>
  );
};

const styles = StyleSheet.create({
  facts: { paddingHorizontal: Sizing.spacer.base, paddingVertical: Sizing.spacer.small },
});
