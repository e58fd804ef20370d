// The second step of an extra credit card: its holder, settings and limits.

import GlobeIcon from 'lucide/dist/esm/icons/globe.mjs';
import { StyleSheet } from 'react-native';
import { type CardHolder, missingInHolder } from '@/banking/cards/cardHolder';
import { CardContactlessSettings } from '@/banking/cards/limits/CardContactlessSettings';
import {
  explainLimitError,
  findLimitError,
  limitRangeOf,
  withLimits,
} from '@/banking/cards/limits/limitRules';
import { PersonDetailsForm } from '@/banking/cards/PersonDetailsForm';
import { formatDate } from '@/core/dates';
import { formatDecimal } from '@/core/money/amount';
import { systemCurrency } from '@/core/money/basics';
import type { CreditCard } from '@/core/store/cardRecords';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { StepLayout } from '@/ui/flow/StepLayout';
import { AmountField } from '@/ui/form/AmountField';
import { DecoratedToggle } from '@/ui/form/Toggle';
import { type Missing, useMissing } from '@/ui/form/useMissing';
import { Icon } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { LabelValue } from '@/ui/lists/LabelValue';
import { SectionTitle } from '@/ui/lists/SectionTitle';
import { Sizing } from '@/ui/theme/sizing';

/**
 * Ties each limit to its texts and to the rules that can fail for it. The name is also the key in
 * contractLimits and the stem of the keys in minMaxLimits. useLimitErrors unpacks the results by
 * position, so the order here must match the order there.
 */
const limitFields = [
  { name: 'monthlyLimit', text: 'monthlyLimit', errors: ['CARD_MONTHLY_LIMIT'] },
  { name: 'monthlyCashLimit', text: 'cashLimit', errors: ['MONTHLY_CASH_HALF_LIMIT', 'MONTHLY_CASH'] },
] as const;

/**
 * Derived from the table, so the names accepted by the field bindings follow it.
 */
type LimitName = (typeof limitFields)[number]['name'];

/**
 * Works out the message for each limit from the card alone. The form and the fields both call it
 * with the same card, so the text at a field and the state of the button agree.
 */
const useLimitErrors = (card: CreditCard) => {
  const { t } = useTranslation();
  // A rule can span two fields: with a monthly limit of 400, a cash limit above 200 fails the half
  // rule, and the message appears at the cash field.
  const errorOf = ({ name, errors }: (typeof limitFields)[number]) =>
    explainLimitError(findLimitError(card, errors), limitRangeOf(card, name), t);
  const [monthlyLimit, monthlyCashLimit] = limitFields.map(errorOf);
  return { monthlyLimit, monthlyCashLimit };
};

interface LimitFieldsProps {
  card: CreditCard;
  setCard: (card: CreditCard) => void;
  /**
   * Binds a field to useMissing by its limit's name, so that a refused order can lead the user to
   * that field.
   */
  at: Missing<LimitName>['at'];
}

const LimitFields = ({ card, setCard, at }: LimitFieldsProps) => {
  const { t } = useTranslation();
  const errors = useLimitErrors(card);

  // An absent limit shows as an empty field. Each change goes through withLimits and yields a new
  // card for the caller, with the amount in the system currency.
  return limitFields.map(({ name, text }) => {
    // For monthlyCashLimit this reads monthlyCashLimitMin and monthlyCashLimitMax. The hint about
    // the range appears only when both bounds exist.
    const [min, max] = [card.minMaxLimits[`${name}Min`], card.minMaxLimits[`${name}Max`]];
    return (
      <AmountField
        {...at(name)}
        key={name}
        label={t(`additionalCreditCard.${text}`)}
        value={card.contractLimits[name]?.value ?? ''}
        onChange={(value) => setCard(withLimits(card, { [name]: { value, currency: systemCurrency } }))}
        currency={systemCurrency}
        helperText={
          min &&
          max &&
          t(`additionalCreditCard.${text}Info`, {
            min: formatDecimal(min.value),
            max: formatDecimal(max.value),
            currency: min.currency,
          })
        }
        error={errors[name]}
      />
    );
  });
};

interface Props {
  /** The main card, with the extra card's settings and limits. */
  card: CreditCard;
  /**
   * Takes a whole card. The toggle, the contactless settings and the limits all build on the
   * current one, so an edit in one place keeps the others.
   */
  setCard: (card: CreditCard) => void;
  holder: CardHolder;
  setHolder: (holder: CardHolder) => void;
  /**
   * Only selects the title here; the fields are the same for both forms of card.
   */
  isVirtual: boolean;
  /**
   * Hides the expiry date for a company.
   */
  isCompany: boolean;
  /**
   * True while the order is on its way; the button shows it.
   */
  loading: boolean;
  /**
   * Called through the guard of useMissing, so it may rely on complete holder details and valid
   * limits.
   */
  onOrder: () => void;
}

/**
 * Keeps no entries of its own: the card and the holder come from the caller, which lets them
 * survive a return to the first step.
 */
export const AdditionalCardForm = ({
  card,
  setCard,
  holder,
  setHolder,
  isVirtual,
  isCompany,
  loading,
  onOrder,
}: Props) => {
  const { t } = useTranslation();
  // Holder and limits are merged into one set of reasons, so a single guard holds the order back
  // for either. Their keys must not overlap, since a limit would replace a holder's reason of the
  // same name.
  const missing = useMissing({ ...missingInHolder(holder, t), ...useLimitErrors(card) });

  return (
    <StepLayout
      title={t(isVirtual ? 'additionalCreditCard.virtualCard' : 'additionalCreditCard.plasticCard')}
      footer={
        <PrimaryButton
          title={t('additionalCreditCard.requestCard')}
          handleClick={missing.guard(onOrder)}
          incomplete={missing.isIncomplete}
          loading={loading}
        />
      }
    >
      <Paper style={styles.facts}>
        <LabelValue label={t('additionalCreditCard.agreementNo')} value={card.loanAgreementNumber} />
        {isCompany ? null : (
          <LabelValue label={t('additionalCreditCard.expiry')} value={formatDate(card.cardExpiryDate)} />
        )}
      </Paper>
      <SectionTitle>{t('additionalCreditCard.forWhom')}</SectionTitle>
      <PersonDetailsForm holder={holder} setHolder={setHolder} missing={missing} />
      <SectionTitle>{t('additionalCreditCard.userLimits')}</SectionTitle>
      <DecoratedToggle
        title="cardsView.activation.limits.eCommerceAllowed"
        image={<Icon icon={GlobeIcon} />}
        value={card.isECommerceAllowed}
        onUpdate={(isECommerceAllowed) => setCard({ ...card, isECommerceAllowed })}
      />
      <CardContactlessSettings card={card} onUpdate={setCard} />
      <LimitFields card={card} setCard={setCard} at={missing.at} />
    </StepLayout>
  );
};

/**
 * The frame pads the facts itself, with less room above and below than at the sides.
 */
const styles = StyleSheet.create({
  facts: { paddingHorizontal: Sizing.spacer.base, paddingVertical: Sizing.spacer.small },
});
