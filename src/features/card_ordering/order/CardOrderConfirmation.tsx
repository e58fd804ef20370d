// The summary of a debit order, with the reason for a replacement.
import CircleOffIcon from 'lucide/dist/esm/icons/circle-off.mjs';
import CoinsIcon from 'lucide/dist/esm/icons/coins.mjs';
import KeyRoundIcon from 'lucide/dist/esm/icons/key-round.mjs';
import MapPinIcon from 'lucide/dist/esm/icons/map-pin.mjs';
import UserIcon from 'lucide/dist/esm/icons/user.mjs';
import WalletIcon from 'lucide/dist/esm/icons/wallet.mjs';
import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getAccountLabel } from '@/banking/accounts/accountSelection';
import { holderName } from '@/banking/cards/cardHolder';
import { CardType, DebitOrderReasons } from '@/banking/cards/cardVocabulary';
import { layoutOf } from '@/banking/cards/face/artwork';
import { CardItemBaseLayout } from '@/banking/cards/face/CardItemBaseLayout';
import { moneyValues } from '@/core/money/amount';
import { useAccountsSelector } from '@/core/store/selectors';
import { type Orderer, ownerNameOf } from '@/features/card_ordering/orderer';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { StepLayout } from '@/ui/flow/StepLayout';
import { PickerRow } from '@/ui/form/PickerRow';
import { Select } from '@/ui/form/Select';
import { useMissing } from '@/ui/form/useMissing';
import { Icon, type IconSource } from '@/ui/icons/Icon';
import { Paper } from '@/ui/layout/Paper';
import { StateWithIcon } from '@/ui/lists/StateWithIcon';
import { ColorfulLabel } from '@/ui/text/ColorfulLabel';
import { Text } from '@/ui/text/Text';
import { fw, Sizing } from '@/ui/theme/sizing';
import type { OrderableCard } from './CardTypeSelect';
import { type DebitOrder, feeOf, type OrderCheck, type OrderReason } from './debitOrderRules';

/**
 * Width of the card's face; the name beside it takes what remains of the row.
 */
const FACE_WIDTH = fw(140);

type FactProps = { icon: IconSource; title: string; details?: string; automationId?: string };

/**
 * One row of the summary. Texts arrive ready to show, and translateDetails is off because the
 * details may be names or addresses.
 */
const Fact = ({ icon, automationId, ...texts }: FactProps) => (
  <StateWithIcon
    {...texts}
    icon={<Icon icon={icon} size={20} />}
    bubbleDiameter={40}
    translateDetails={false}
    titleTextAutomationId={automationId}
    hideRightIcon
    style={styles.fact}
  />
);

interface SummaryProps {
  item: OrderableCard;
  orderer: Orderer;
  order: DebitOrder;
}

/**
 * A plastic card shows the layout of the chosen item. A virtual one derives its layout from
 * whether the orderer is a company, with isCredit fixed to false because this summary is for debit
 * orders.
 */
const CardHeading = ({ item, orderer, order }: SummaryProps) => {
  const { t } = useTranslation();
  const isVirtual = order.form === CardType.VIRTUAL;
  const isCompany = orderer.kind === 'company';
  return (
    <View style={styles.card}>
      <CardItemBaseLayout
        layoutId={isVirtual ? layoutOf({ isCredit: false, isCompany, isVirtual }) : item.cardLayoutType}
        cardDesign={item.cardDesign}
        width={FACE_WIDTH}
      />
      <View style={styles.name}>
        <Text role="heading" aria-level={2} variant="P22Bold">
          {t(`cardsView.ordering.types.${item.cardClass}.name`)}
        </Text>
        {isVirtual ? <ColorfulLabel title={t('mainHeader.virtualCard')} /> : null}
      </View>
    </View>
  );
};

/**
 * Lists what the order holds and leaves out rows that do not apply: no account row when the order
 * has no account, and neither delivery address nor PIN for a virtual card.
 */
const OrderFacts = ({ orderer, order: { form, holder, account, address } }: Omit<SummaryProps, 'item'>) => {
  const { t } = useTranslation();
  const accounts = useAccountsSelector();
  return (
    <>
      <Fact
        icon={UserIcon}
        title={t('cardsView.ordering.confirmation.cardOwner')}
        details={holderName(holder)}
      />
      {account ? (
        <Fact
          icon={WalletIcon}
          title={t('cardsView.ordering.confirmation.relatedAccount')}
          details={`${ownerNameOf(orderer)}\n${getAccountLabel(accounts, account.accountNumber, account.currency)}`}
        />
      ) : null}
      {form === CardType.VIRTUAL ? null : (
        <>
          <Fact
            icon={MapPinIcon}
            title={t('cardsView.ordering.confirmation.deliveryAddress')}
            details={address.full}
          />
          <Fact
            icon={KeyRoundIcon}
            title={t('cardsView.ordering.confirmation.pin')}
            details={t('cardsView.ordering.confirmation.pinDetails')}
          />
        </>
      )}
    </>
  );
};

/**
 * The ref, error and disabled props are passed on to the PickerRow, so that the required-field
 * check can mark the row and reach it.
 */
interface ReasonFieldProps extends Pick<ComponentProps<typeof PickerRow>, 'ref' | 'error' | 'disabled'> {
  reasons: readonly OrderReason[];
  reason: OrderReason | undefined;
  fee: string | undefined;
  onSelect: (code: string) => void;
}

/**
 * A row that shows the chosen reason with its fee, and the list it opens. The choice itself
 * belongs to the parent; only whether the list is open is kept here.
 */
const ReasonField = ({ reasons, reason, fee, onSelect, ...field }: ReasonFieldProps) => {
  const { t, language } = useTranslation();
  // Selecting a reason reports its code but does not reset this; the list does so through
  // onClosed.
  const [isOpen, setOpen] = useState(false);
  const label = t('cardsView.ordering.confirmation.reason');
  // Falls back from the current language to the et name, then to the bare code. Because ?? skips
  // only null and undefined, an empty name would be shown as empty.
  const nameOf = (named: OrderReason) => named[language] ?? named.et ?? named.code;
  return (
    <View style={styles.reason}>
      <PickerRow
        {...field}
        label={label}
        value={reason && nameOf(reason)}
        details={fee}
        onPress={() => setOpen(true)}
        automationId={AutomationIds.cards.dropDown}
      />
      <Select
        visible={isOpen}
        title={label}
        options={reasons.map((offered) => ({
          id: offered.code,
          title: nameOf(offered),
          automationId: reasonAutomationIds.get(offered.code),
        }))}
        selectedId={reason?.code}
        onSelect={({ id }) => onSelect(String(id))}
        onClosed={() => setOpen(false)}
        titleRowNumberOfLines={2}
      />
    </View>
  );
};

interface Props extends SummaryProps {
  check: OrderCheck;
  reason: OrderReason | undefined;
  onReasonSelect: (code: string) => void;
  loading: boolean;
  onConfirmed: () => void;
}

/**
 * Shows the order for a last look and confirms it. The reason is controlled from outside: a pick
 * goes out through onReasonSelect and comes back as reason, which in turn updates the fee and the
 * missing-field check on the next render.
 */
export const CardOrderConfirmation = ({
  item,
  orderer,
  order,
  check,
  reason,
  onReasonSelect,
  loading,
  onConfirmed,
}: Props) => {
  const { t } = useTranslation();
  const isReplacement = check.status === 'REPLACEMENT';
  // Empty for an order that is no replacement, and for a replacement that comes without reasons.
  // An empty list means no picker and no required field.
  const reasons = (isReplacement && check.reasons) || [];
  // With two reasons on offer and none chosen, the reason counts as missing, and the guarded
  // button leads to the required-field error instead of onConfirmed. Once one is chosen, or with
  // none on offer, the guard lets the press through.
  const missing = useMissing({ reason: reasons.length > 0 && !reason });
  // Without a fee the title below stays falsy, and then neither the fee row nor the picker's
  // details mention one.
  const fee = feeOf(reason);
  // Used twice: as the details under the chosen reason and as the title of the fee row.
  const feeTitle = fee && t('cardsView.ordering.confirmation.feeTitle', moneyValues(fee));
  const feeFact = feeTitle ? (
    <Fact
      icon={CoinsIcon}
      title={feeTitle}
      details={t('cardsView.ordering.confirmation.feeDetails')}
      automationId={AutomationIds.orderDebit.issuanceFee}
    />
  ) : null;

  // A virtual order has no address step, so its summary is step 2; a plastic one is at step 3.
  return (
    <StepLayout
      step={order.form === CardType.VIRTUAL ? 2 : 3}
      footer={
        <>
          {/* Pinned, so that the price of pressing the button is in view. */}
          {reasons.length > 0 ? (
            <ReasonField
              {...missing.at('reason')}
              reasons={reasons}
              reason={reason}
              fee={feeTitle}
              onSelect={onReasonSelect}
              disabled={loading}
            />
          ) : null}
          <PrimaryButton
            title={t('cardsView.ordering.confirmation.confirmButton')}
            handleClick={missing.guard(onConfirmed)}
            incomplete={missing.isIncomplete}
            loading={loading}
          />
        </>
      }
    >
      <CardHeading item={item} orderer={orderer} order={order} />
      <Paper style={styles.facts}>
        {isReplacement ? (
          <Fact
            icon={CircleOffIcon}
            title={t('cardsView.ordering.confirmation.cardWillBeClosed')}
            details={t('cardsView.ordering.confirmation.cardWillBeClosedDetails')}
          />
        ) : null}
        {reasons.length > 0 ? null : feeFact}
        <OrderFacts orderer={orderer} order={order} />
        {/* A fee that comes with the chosen reason must not push down what is being read. */}
        {reasons.length > 0 ? feeFact : null}
      </Paper>
    </StepLayout>
  );
};

/**
 * Reasons outside this map get no automation id. The components above read the map and the styles
 * when they render, after the module has been evaluated, so declaring them down here works.
 */
const reasonAutomationIds = new Map<string, string>([
  [DebitOrderReasons.STOLEN, AutomationIds.orderDebit.lostStolen],
  [DebitOrderReasons.SUSPICIOUS_TRANSACTION, AutomationIds.orderDebit.suspiciousTransaction],
  [DebitOrderReasons.OTHER, AutomationIds.orderDebit.other],
]);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Sizing.spacer.base,
    marginVertical: Sizing.spacer.small,
  },
  name: { flex: 1, alignItems: 'flex-start', gap: Sizing.spacer.macro },
  facts: { paddingVertical: Sizing.spacer.small },
  fact: { paddingVertical: Sizing.spacer.small },
  reason: { marginBottom: Sizing.spacer.macro },
});
