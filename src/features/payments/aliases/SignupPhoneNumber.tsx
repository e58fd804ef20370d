/*
 * Takes a phone number and settles whether it may be linked to the chosen account. The parent
 * holds the number, and the alias is derived from it on each render. Continuing runs one action
 * that looks for an existing link, asks about taking it over and asks for consent, in that order.
 * A new number then goes on to the code step with nothing changed at the bank yet, while the
 * number that is linked already is moved right here.
 */
import FileTextIcon from 'lucide/dist/esm/icons/file-text.mjs';
import WalletIcon from 'lucide/dist/esm/icons/wallet.mjs';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { getAccountLabel } from '@/banking/accounts/accountSelection';
import { useAction } from '@/banking/requests/useAction';
import { systemCurrency } from '@/core/money/basics';
import { useAccountsSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { StepLayout } from '@/ui/flow/StepLayout';
import { FormField } from '@/ui/form/FormField';
import { PickerRow } from '@/ui/form/PickerRow';
import { Select } from '@/ui/form/Select';
import { useMissing } from '@/ui/form/useMissing';
import { ValueRow } from '@/ui/lists/ValueRow';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useDialogs } from '@/ui/modal/useDialogs';
import { TermsText } from '@/ui/text/TermsText';
import { Sizing } from '@/ui/theme/sizing';
import { type Alias, getAliasRecords, updateAlias } from './aliasApi';
import { countryPrefixes, type PhoneNumber, toAlias, toNationalNumber } from './phoneNumbers';

interface Props {
  phoneNumber: PhoneNumber;
  onChange: (phoneNumber: PhoneNumber) => void;
  /** The number that is linked already: it only moves to the account, without a code. */
  linkedNumber: string;
  /**
   * The account and name that the alias will lead to. They are shown above the field and sent
   * along when the number moves.
   */
  owner: Omit<Alias, 'alias'>;
  /**
   * Called after the bank has moved the number. For a new number onConsent is called instead, when
   * nothing has been linked yet.
   */
  onMoved: () => void;
  onConsent: () => void;
}

export const SignupPhoneNumber = ({
  phoneNumber,
  onChange,
  linkedNumber,
  owner,
  onMoved,
  onConsent,
}: Props) => {
  const { t } = useTranslation();
  const accounts = useAccountsSelector();
  const { confirm } = useDialogs();
  const { whenClosed } = useModalProvider();
  const [isPickerOpen, setPickerOpen] = useState(false);
  // Undefined as long as the entry is no valid number for its prefix, such as 555 with +372. With
  // 5550 1006 it is +37255501006.
  const alias = toAlias(phoneNumber);
  const missing = useMissing({ number: !alias && t('namePaymentSignup.phoneNumber.invalid') });
  // The effect event lets the field take the focus once, when the step mounts, without making the
  // changing missing object a dependency. Otherwise the focus would be pulled back on later
  // renders.
  const focusNumber = useEffectEvent(() => missing.focus('number'));
  useEffect(() => focusNumber(), []);

  const confirmTakeover = () => confirm({ title: t('namePaymentSignup.phoneNumberInUse'), status: 'info' });

  const askForConsent = () =>
    confirm({
      title: t('namePaymentSignup.phoneNumber.consent.title'),
      details: (
        <TermsText
          pieces={[
            t('namePaymentSignup.phoneNumber.consent.details.1'),
            [
              t('namePaymentSignup.phoneNumber.consent.details.2'),
              t('namePaymentSignup.phoneNumber.consent.details.2URL'),
            ],
          ]}
        />
      ),
      icon: FileTextIcon,
      confirmTitle: t('confirmation.agree.yes'),
      declineTitle: t('confirmation.agree.no'),
    });

  // Returning nothing ends the action quietly, as when the customer declines. Failed requests are
  // returned instead, so that useAction gets to see them.
  const { run, isRunning } = useAction(
    async (bank) => {
      if (!alias) return;
      // The linked number would find its own record here and ask the customer to take it over from
      // themselves, so only another number is looked up.
      if (alias !== linkedNumber) {
        const records = await getAliasRecords(bank, alias);
        if (!records.ok) return records;
        // An empty list means that the number is free, and no question is asked. Declining leaves
        // the typed number in place, and continuing asks again.
        if (records.data.length > 0 && !(await confirmTakeover())) return;
      }
      // Consent is needed on both paths and comes before the first change at the bank, so
      // declining it leaves each link as it was.
      if (!(await askForConsent())) return;
      // The code field can't take the focus while the modal is still closing.
      if (alias !== linkedNumber) return (await whenClosed()) && onConsent();
      // Reached only when the number is the one already linked, which is why no code is asked for.
      const moved = await updateAlias(bank, { alias, ...owner });
      if (moved.ok) onMoved();
      return moved;
    },
    { name: t('paymentsView.changeNames.linking', { number: alias ?? '' }) },
  );

  // The button and the keyboard's submit share this guard, so an invalid number shows its message
  // instead of starting the action.
  const next = missing.guard(run);

  // Prefix and number are locked while the action runs: the parent builds the alias for the code
  // step from its current number, which has to stay the one that the customer agreed to. Each
  // change hands over a whole PhoneNumber, with the other half copied from the present one.
  return (
    <StepLayout
      title={t('namePaymentSignup.phoneNumber.title')}
      footer={
        <PrimaryButton
          title={t('namePaymentSignup.phoneNumber.continueButton')}
          leadsOn
          handleClick={next}
          incomplete={missing.isIncomplete}
          loading={isRunning}
        />
      }
    >
      <ValueRow
        icon={WalletIcon}
        value={getAccountLabel(accounts, owner.iban, systemCurrency)}
        hint={owner.name}
      />
      <View style={styles.row}>
        <View style={styles.prefix}>
          <PickerRow label={phoneNumber.prefix} onPress={() => setPickerOpen(true)} disabled={isRunning} />
        </View>
        <View style={styles.number}>
          <FormField
            {...missing.at('number')}
            label={t('namePaymentSignup.phoneNumber.numberPlaceholder')}
            value={phoneNumber.number}
            tidy={(number) => toNationalNumber({ ...phoneNumber, number })}
            onChange={(number) => onChange({ ...phoneNumber, number })}
            onSubmit={next}
            editable={!isRunning}
            keyboardType="phone-pad"
            isReplaceable={alias === linkedNumber}
          />
        </View>
      </View>
      <Select
        title={t('namePaymentSignup.phoneNumber.title')}
        visible={isPickerOpen}
        options={countryPrefixes.map(({ prefix, country }) => ({
          id: prefix,
          title: prefix,
          details: t(country),
        }))}
        selectedId={phoneNumber.prefix}
        onSelect={({ id }) => onChange({ ...phoneNumber, prefix: String(id) })}
        onClosed={() => setPickerOpen(false)}
      />
    </StepLayout>
  );
};

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: Sizing.spacer.small },
  prefix: { width: 104 },
  number: { flex: 1 },
});
