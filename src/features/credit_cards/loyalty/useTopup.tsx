// Tops the loyalty card up through the payment form or, without an account, by a transfer from another bank.
import { useNavigation } from '@react-navigation/native';
import CheckIcon from 'lucide/dist/esm/icons/check.mjs';
import CopyIcon from 'lucide/dist/esm/icons/copy.mjs';
import LandmarkIcon from 'lucide/dist/esm/icons/landmark.mjs';
import { View } from 'react-native';
import { allowsPayments } from '@/banking/accounts/accountSelection';
import { useAction } from '@/banking/requests/useAction';
import { systemCurrency } from '@/core/money/basics';
import { setPaymentTemplate } from '@/core/store/selectedPayment';
import { useAccountsEurSelector } from '@/core/store/selectors';
import { dispatch } from '@/core/store/store';
import { paneStyles } from '@/features/credit_cards/credit/panes';
import { useTranslation } from '@/i18n/useTranslation';
import { copyText } from '@/platform/clipboard';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { Icon } from '@/ui/icons/Icon';
import { ValueRow } from '@/ui/lists/ValueRow';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { IS_NARROW } from '@/ui/theme/sizing';
import { GetOvPaymentObjectDocument, type GetOvPaymentObjectQuery } from './loyalty.generated';
import { trackLoyaltyCredit } from './loyaltyApi';

const TEXTS = 'ovCard.topup.infoPane';

type Sent = NonNullable<GetOvPaymentObjectQuery['getOVPaymentObject']>;

/**
 * Fills the fields that the bank may leave null with empty text, so the payment form and the rows
 * to copy can rely on strings.
 */
const toTemplate = (sent: Sent) => ({
  ...sent,
  description: sent.description ?? '',
  beneficiaryName: sent.beneficiaryName ?? '',
  beneficiaryReference: sent.beneficiaryReference ?? '',
  dueDate: sent.dueDate ?? '',
});

type Template = ReturnType<typeof toTemplate>;

const OVCardTopupInfoModalContent = ({ template }: { template: Template }) => {
  const { t } = useTranslation();
  const { showSnackBar } = useModalProvider();
  const { showTechnicalError } = useErrorMessages();
  // The first item of a row is both its key in the list and the last part of its translation key.
  const rows = [
    ['beneficiaryLabel', template.beneficiaryName],
    ['accountLabel', template.beneficiaryAccount.accountNumber],
    ['referenceLabel', template.beneficiaryReference],
  ] as const;

  // The error handler is the second argument of then, so it answers for a failed copy and not for
  // a failure to show the snack bar.
  const copy = (value: string) =>
    copyText(value).then(
      () =>
        void showSnackBar(
          t(`${TEXTS}.copiedSuccessfully`),
          <Icon icon={CheckIcon} size={20} tone="success" />,
        ),
      () => showTechnicalError(),
    );

  return (
    <View style={paneStyles.column}>
      {rows.map(([label, value]) => (
        <ValueRow
          key={label}
          onWhite
          label={t(`${TEXTS}.${label}`)}
          value={value}
          valueVariant={IS_NARROW ? 'P14Bold' : 'P16Bold'}
          right={<Icon icon={CopyIcon} size={20} />}
          onPress={() => copy(value)}
        />
      ))}
    </View>
  );
};

export const useTopup = (cardNumber: string) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const { showDialog } = useModalProvider();
  // The first euro account that the user may pay from. Without one, payer is undefined and the
  // transfer details are shown instead of the form.
  const payer = useAccountsEurSelector().find(({ rights }) => allowsPayments(rights));

  return useAction(async (bank) => {
    // Logged before the query, so presses that end in a failure are counted too.
    trackLoyaltyCredit(
      'OV+ from account to card button click',
      t('ovCard.creditSettings.payToCreditAccountButton'),
    );
    const outcome = await bank.query(GetOvPaymentObjectDocument, {
      select: (data) => data.getOVPaymentObject && toTemplate(data.getOVPaymentObject),
    });
    // The user may have left the screen while the query ran. Neither the form nor the dialog may
    // then open over whatever is shown now.
    if (!outcome.ok || !navigation.isFocused()) return outcome;
    // Needs no check for null, because a null selection has already come back as a failed outcome.
    const template = outcome.data;

    if (payer) {
      // The template goes into the store before the navigation, so it is there when the form
      // opens. The amount is left empty for the user to type.
      dispatch(
        setPaymentTemplate({
          ...template,
          amount: { value: '', currency: systemCurrency },
          beneficiaryAccount: { ...template.beneficiaryAccount, currency: systemCurrency },
          remitterAccount: { accountNumber: payer.accountNumber, currency: payer.currency },
        }),
      );
      // Passes the card's number along, so the form knows that this payment tops up a card.
      navigation.navigate('NewPaymentForm', { mode: 'pay', toppedUpCard: cardNumber });
    } else {
      // Not awaited, so the action ends, and its button is free again, while the dialog is still
      // open.
      void showDialog(() => <OVCardTopupInfoModalContent template={template} />, {
        title: t(`${TEXTS}.title`),
        icon: LandmarkIcon,
      });
    }
    return outcome;
  });
};
