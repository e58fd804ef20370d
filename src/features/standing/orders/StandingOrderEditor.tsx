/*
 * Edits a standing order, new or existing, and hands the result to `useStandingOrderActions`. The
 * agreement is turned into a form, the fields write partial changes into it, and both the
 * differences and the missing fields are worked out again from the form on each render. A new
 * order shows all its fields and is concluded from the whole form; an existing one shows its fixed
 * parts as facts and is modified by its differences. While an action runs, `isBusy` locks the
 * screen and stops further edits.
 */
import { StyleSheet } from 'react-native';
import { allowsPayments, getAccount } from '@/banking/accounts/accountSelection';
import type { RegularPaymentAgreement } from '@/banking/standing/regularPayments';
import type { BankQuery } from '@/core/graphql/useBankQuery';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { useAccountsSelector, useProfileSelector } from '@/core/store/selectors';
import { stringContainsSpecialCharacters } from '@/core/validation/validation';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { TransparentButton } from '@/ui/buttons/TransparentButton';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { QueryView } from '@/ui/feedback/QueryView';
import { FormInput } from '@/ui/form/FormInput';
import { useEdits } from '@/ui/form/useEdits';
import { useMissing } from '@/ui/form/useMissing';
import { Screen } from '@/ui/layout/Screen';
import { Facts } from '@/ui/lists/Facts';
import { Sizing } from '@/ui/theme/sizing';
import { ReasonFields, SumField } from './AmountAndReason';
import { StandingOrderFacts } from './StandingOrderFacts';
import { AmountTypeField, PartyFields, ScheduleFields, TermField } from './StandingOrderFields';
import {
  type AmountType,
  changesIn,
  missingIn,
  type StandingOrderForm,
  toAgreement,
  toForm,
} from './standingOrderForm';
import { useStandingOrderActions } from './useStandingOrderActions';

interface Props {
  agreement: RegularPaymentAgreement;
  /** Where the agreement comes from. Absent for a new one. */
  query?: BankQuery<unknown>;
  navigateBack?: boolean;
}

/**
 * The automation ids are shared with the list row, which marks its title from the same group.
 */
const ids = AutomationIds.recurringPayment;
const ANALYTICS_CATEGORY = 'Recurring payment agreement details';
const LONGEST_NAME = 25;

/** Shows nothing for a fixed amount, which needs no explanation. */
const AmountTypeFact = ({ amountType }: { amountType: AmountType }) => {
  const { t } = useTranslation();
  if (amountType === 'fixedAmount') return null;
  // `allBalance` is the whole answer, as no sum field follows it, and so stands under `amount`.
  // `sumOverBalance` stands under `paymentAmount`, with the sum field after it.
  const label = amountType === 'allBalance' ? 'amount' : 'paymentAmount';
  return (
    <Facts
      rows={[
        [t(`recurringPaymentAgreementDetails.${label}`), t(`recurringPaymentAgreementDetails.${amountType}`)],
      ]}
    />
  );
};

export const StandingOrderEditor = ({ agreement, query, navigateBack }: Props) => {
  // Decides between `conclude` and `modify`, which fields are shown and whether the order can be
  // revoked. A caller that has an existing order must therefore pass its query.
  const isNew = query === undefined;
  const { t } = useTranslation();
  const { showErrorMessage } = useErrorMessages();
  const { customerName } = useProfileSelector();
  const { conclude, modify, revoke, isBusy } = useStandingOrderActions({ navigateBack });
  const [form, edit] = useEdits(toForm(agreement));

  // Measured against the agreement as given, not against the last edit. The same object is what
  // `modify` receives, so what enables the button is also what gets sent.
  const changes = changesIn(form, agreement);
  const isEdited = Object.keys(changes).length > 0;
  // A new order may be confirmed as prefilled, an existing one only after a change. `lacksTerms`
  // blocks both.
  const canConfirm = (isNew || isEdited) && !agreement.lacksTerms;
  const lacks = missingIn(form);
  // Looked up among all accounts, not just those that may pay, so that a payer without the right
  // is found and can get its own message below.
  const payer = getAccount(useAccountsSelector(), form.remitterAccount, undefined);
  // The spread comes first so that the two entries after it win. A payer that is known but may not
  // pay counts as missing even when the field is filled; the description only gets another text
  // when `missingIn` has already reported it.
  const missing = useMissing({
    ...lacks,
    remitterAccount:
      payer && !allowsPayments(payer.rights) ? t('deposits.noRightToPay') : lacks.remitterAccount,
    description: lacks.description && t('recurringPaymentAgreementDetails.descriptionOrReference'),
  });
  const confirmTitle = t(
    isNew ? 'recurringPaymentAgreementDetails.sign' : 'recurringPaymentAgreementDetails.confirmChanges',
  );
  const revokeTitle = t('recurringPaymentAgreementDetails.revokeAgreement');

  // The parameter hides the outer `changes`: here it is one field's edit, not all the differences
  // from the agreement.
  const update = (changes: Partial<StandingOrderForm>) => {
    // The form must go on showing what is being signed, also while a field has the keyboard.
    if (!isBusy) edit(changes);
  };

  // The click is recorded before the texts are checked, so a refused one is counted too. A special
  // character in either the description or the short name shows the error and sends nothing. After
  // that, a new order goes out as a full agreement, an existing one as the original with its
  // differences.
  const submit = missing.guard(() => {
    registerMatomoEvent(ANALYTICS_CATEGORY, 'Confirmation button click', confirmTitle);
    if ([form.description, form.regularPaymentName].some(stringContainsSpecialCharacters))
      showErrorMessage(t('recurringPaymentAgreementDetails.specialCharacterError'));
    else if (isNew) void conclude(toAgreement(form));
    else void modify(agreement, changes);
  });

  // Also called by the fields through `onSubmit`, where the button's disabled state has no effect,
  // so the conditions are tested again here.
  const confirm = () => {
    if (canConfirm && !isBusy) submit();
  };

  // Revokes the agreement as it was given; edits in the form that weren't confirmed play no part.
  const end = () => {
    registerMatomoEvent(ANALYTICS_CATEGORY, 'Cancel button click', revokeTitle);
    void revoke(agreement);
  };

  // One set of props for all the field groups, so that each edit goes through `update` and its
  // check of `isBusy`.
  const fields = { form, onChange: update, onSubmit: confirm, missing };

  return (
    <Screen
      title={t('recurringPaymentAgreementDetails.title')}
      details={customerName}
      hasEntries={isEdited}
      locked={isBusy}
      contentStyle={styles.form}
      footer={
        <>
          <PrimaryButton
            title={confirmTitle}
            handleClick={confirm}
            disabled={!canConfirm}
            incomplete={missing.isIncomplete}
            loading={isBusy}
            automationId={ids.concludeAgreement}
          />
          {isNew ? null : <TransparentButton title={revokeTitle} handleClick={end} disabled={isBusy} />}
        </>
      }
    >
      {isNew ? (
        <>
          <PartyFields {...fields} agreement={agreement} />
          <AmountTypeField {...fields} />
        </>
      ) : (
        <>
          <QueryView query={query} skeleton={null}>
            {() => null}
          </QueryView>
          <StandingOrderFacts agreement={agreement} endDate={form.endDate} />
          <AmountTypeFact amountType={form.amountType} />
        </>
      )}
      {form.amountType === 'allBalance' ? null : <SumField {...fields} />}
      <ReasonFields
        {...fields}
        hasDescription={isNew || agreement.description !== ''}
        hasReference={isNew || Boolean(agreement.externalReference)}
      />
      {isNew ? <ScheduleFields {...fields} /> : null}
      <TermField {...fields} />
      <FormInput
        label={t('recurringPaymentAgreementDetails.regularPaymentName')}
        value={form.regularPaymentName}
        onChange={(regularPaymentName) => update({ regularPaymentName })}
        maxLength={LONGEST_NAME}
        onSubmit={confirm}
        automationId={ids.name}
      />
    </Screen>
  );
};

const styles = StyleSheet.create({ form: { gap: Sizing.spacer.small } });
