// A loyalty card's daily limits: editable for the agreement's holder, read-only for anybody else.

import { type ReactNode, useState } from 'react';
import { StyleSheet } from 'react-native';
import { readWithLimits } from '@/banking/cards/cardApi';
import { cardChangeName, headerDetails } from '@/banking/cards/cardTexts';
import { explainCardRefusal } from '@/banking/cards/findStateChange';
import {
  CardLimitsSelectContainer,
  useMissingLimits,
} from '@/banking/cards/limits/CardLimitsSelectContainer';
import { withLimits, withParsedLimits } from '@/banking/cards/limits/limitRules';
import { useAction } from '@/banking/requests/useAction';
import type { Bank } from '@/core/graphql/bank';
import { formatMoney } from '@/core/money/amount';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import type { Orvandi } from '@/core/store/cardRecords';
import { changedFields, deepEqual } from '@/core/values';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { ToastStyle } from '@/ui/feedback/Toast';
import { SheetHeader } from '@/ui/flow/SheetHeader';
import { StepLayout } from '@/ui/flow/StepLayout';
import { useEdits } from '@/ui/form/useEdits';
import { Facts } from '@/ui/lists/Facts';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useSheetLock } from '@/ui/modal/useSheetLock';
import { Text } from '@/ui/text/Text';
import { Sizing } from '@/ui/theme/sizing';
import { changeCardLimits } from './loyalty.changes';

interface Props {
  card: Orvandi;
  onClose: () => void;
}

/**
 * The frame that both sheets share. Without a footer, as in the read-only sheet, there is no
 * button to save with.
 */
const LimitsSheet = (props: {
  card: Orvandi;
  hasEntries?: boolean;
  footer?: ReactNode;
  children: ReactNode;
}) => {
  const { t } = useTranslation();
  return (
    <>
      <SheetHeader title={t('cardsView.settings.limitsDetails.title')} hasEntries={props.hasEntries} />
      <StepLayout footer={props.footer}>
        <Text variant="P14" tone="secondary" align="center" style={styles.cardName}>
          {headerDetails(props.card, t)}
        </Text>
        {props.children}
      </StepLayout>
    </>
  );
};

/**
 * Narrows the contract's limits to the two that can be edited here, so the form's state holds
 * nothing else of the card.
 */
const dailyLimitsOf = (card: Orvandi) => {
  const { dailyPaymentLimit, dailyCashLimit } = card.contractLimits;
  return { dailyPaymentLimit, dailyCashLimit };
};

/**
 * Turns the limits into the variables of the change, as parsed values. A limit that the card lacks
 * becomes undefined.
 */
const toSentLimits = (card: Orvandi) => {
  const { dailyPaymentLimit, dailyCashLimit } = withParsedLimits(card).contractLimits;
  return { limitDailyPaymentAmount: dailyPaymentLimit?.value, limitDailyCashAmount: dailyCashLimit?.value };
};

/**
 * The bank takes both limits, and knows no versions of them: the one that the user has left as it was shown stays as it
 * is there now. Whoever has changed neither confirms both.
 */
const changeLimits = async (bank: Bank, card: Orvandi, edited: Orvandi) => {
  // The card as it was when the sheet showed it is the base for telling which limit the user has
  // touched.
  const [shown, chosen] = [toSentLimits(card), toSentLimits(edited)];
  // Say the sheet showed 300 and 100, the user typed 17 for payments, and the bank now holds 13
  // for cash. Then chosen is 17 and 100, the only changed field is the payment limit, and 17 and
  // 13 are sent. Sending chosen as it is would put the cash limit back to 100.
  const current = await readWithLimits(bank, card);
  if (!current.ok) return current;
  const limits = deepEqual(chosen, shown)
    ? chosen
    : { ...toSentLimits(current.data), ...changedFields(shown, chosen) };
  const outcome = await bank.change(changeCardLimits, {
    variables: { cardNumber: card.cardNumber, ...limits },
    select: (data) => data.changeCardLimits,
  });
  return explainCardRefusal(card, outcome);
};

export const CardLimitsDetailsModalContent = ({ card, onClose }: Props) => {
  const { t } = useTranslation();
  const { showToast } = useModalProvider();
  const [limits, edit] = useEdits(dailyLimitsOf(card));
  const [isSaved, setSaved] = useState(false);
  // Reading the current limits and sending the new ones belong in one turn, keyed by the card
  // number. Another change of this card between the two steps would be overwritten with the values
  // read before it.
  const { run, isRunning } = useAction(
    (bank, shown: Orvandi, chosen: Orvandi) =>
      bank.inTurn(`card ${shown.cardNumber}`, () => changeLimits(bank, shown, chosen)),
    { name: cardChangeName('limits', card, t) },
  );
  useSheetLock(isRunning);

  // The edits laid over the card give a whole card again, which the fields, the check for missing
  // limits and the change all take. An update starts from it too, so editing one limit keeps what
  // was typed for the other.
  const edited = withLimits(card, limits);
  // Compared in the form in which they are sent, so typing the shown value again counts as no
  // change and disables the button.
  const isChanged = !deepEqual(toSentLimits(edited), toSentLimits(card));
  // Stays true after a success, when isRunning has ended but the sheet is still closing. The
  // button keeps its loading state then, even if the reloaded card already equals the edits.
  const isSaving = isRunning || isSaved;
  const missing = useMissingLimits(edited);
  const saveTitle = t('cardsView.settings.limitsDetails.saveChanges');

  const updateOvLimits = async () => {
    registerMatomoEvent('OV+ limits', 'Update limits button click', saveTitle);
    const outcome = await run(card, edited);
    // After a failure the sheet stays open with the typed limits, ready for another try.
    if (!outcome.ok) return;
    setSaved(true);
    onClose();
    void showToast(t('ovCard.limits.success'), ToastStyle.SUCCESS);
  };

  return (
    <LimitsSheet
      card={card}
      hasEntries={isChanged}
      footer={
        <PrimaryButton
          title={saveTitle}
          disabled={!isChanged && !isSaving}
          incomplete={missing.isIncomplete}
          loading={isSaving}
          handleClick={missing.guard(updateOvLimits)}
          automationId="save-btn"
        />
      }
    >
      <CardLimitsSelectContainer
        card={edited}
        missing={missing}
        updateLimit={(change) => edit(dailyLimitsOf(withLimits(edited, change)))}
      />
    </LimitsSheet>
  );
};

export const CardLimitsReadonlyDetailsModalContent = ({ card }: Pick<Props, 'card'>) => {
  const { t } = useTranslation();
  // These amounts come from the card's usage limits, whereas the editable sheet works on the
  // limits of the contract.
  const { availableDailyPmntLimit, availableDailyCashOutLimit } = card.usageLimits;
  return (
    <LimitsSheet card={card}>
      <Facts
        rows={[
          [t('cardsView.ovCardBubbleModal.title'), card.cardAccountOwnerName],
          [t('cardsView.settings.readOnlyLimits.dailyPayment'), formatMoney(availableDailyPmntLimit)],
          [t('cardsView.settings.readOnlyLimits.dailyCash'), formatMoney(availableDailyCashOutLimit)],
        ]}
      />
    </LimitsSheet>
  );
};

const styles = StyleSheet.create({ cardName: { marginBottom: Sizing.spacer.small } });
