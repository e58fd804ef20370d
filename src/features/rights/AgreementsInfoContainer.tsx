import BanknoteIcon from 'lucide/dist/esm/icons/banknote.mjs';
import CreditCardIcon from 'lucide/dist/esm/icons/credit-card.mjs';
import FileTextIcon from 'lucide/dist/esm/icons/file-text.mjs';
import HandCoinsIcon from 'lucide/dist/esm/icons/hand-coins.mjs';
import IdCardIcon from 'lucide/dist/esm/icons/id-card.mjs';
import PiggyBankIcon from 'lucide/dist/esm/icons/piggy-bank.mjs';
import ReceiptTextIcon from 'lucide/dist/esm/icons/receipt-text.mjs';
import RepeatIcon from 'lucide/dist/esm/icons/repeat.mjs';
import { View } from 'react-native';
import type { Authority } from '@/core/store/limitsAndRights';
import { useIsCompany } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import type { AuthorityEdit } from './editor/editorRules';
import { RightsSelectModal } from './editor/RightsSelectModal';
import { MoreInfoButton } from './MoreInfoButton';
import { RightRow } from './RightRow';
import { convertRightsToLocalizedString } from './rightsTexts';
import { track } from './track';

const ids = AutomationIds.limitsAndRights;

const agreements = [
  {
    right: 'depositAgreementRight',
    text: 'depositAgreements',
    icon: PiggyBankIcon,
    id: ids.deposit,
    event: 'Modify deposit agreements',
  },
  {
    right: 'directOrderRight',
    text: 'ebillAgreements',
    icon: ReceiptTextIcon,
    id: ids.eInvoice,
    event: 'Modify e-invoice standing order agreements',
  },
  {
    right: 'regularPaymentRight',
    text: 'recurringAgreements',
    icon: RepeatIcon,
    id: ids.standingOrder,
    event: 'Modify standing order agreements',
  },
  {
    right: 'loanAgreementRight',
    text: 'creditAgreements',
    icon: HandCoinsIcon,
    id: ids.creditCard,
    event: 'Modify credit agreements',
  },
  {
    right: 'debitCardRight',
    text: 'debitCards',
    icon: CreditCardIcon,
    id: ids.debitCard,
    event: 'Modify debit card agreements',
  },
  {
    right: 'clientDataRight',
    text: 'clientData',
    icon: IdCardIcon,
    id: ids.clientData,
    event: 'Modify client data',
  },
] as const;

const officeRights = [
  { right: 'statementRight', text: 'statement', icon: FileTextIcon, id: ids.accountStatement },
  { right: 'cashDepositRight', text: 'cash', icon: BanknoteIcon, id: ids.cashDeposit },
] as const;

interface Props {
  authority: Authority;
  /** Makes the agreement rights editable. */
  onEdit?: (edit: AuthorityEdit) => void;
}

export const AgreementsInfoContainer = ({ authority, onEdit }: Props) => {
  const { t } = useTranslation();
  const { showDialog } = useModalProvider();
  const isCompany = useIsCompany();
  const { rights } = authority;

  const openAgreementRightsModal = ({ right, text, event }: (typeof agreements)[number]) => {
    track(event);
    showDialog(
      ({ onClose }) => (
        <RightsSelectModal
          initial={rights[right]}
          onConfirm={(level) => {
            track(`${event} Confirm button clicked`);
            onEdit?.((current) => ({ ...current, rights: { ...current.rights, [right]: level } }));
            onClose();
          }}
        />
      ),
      { title: t(`settings.limitsAndRights.${text}`) },
    ).then(() => track(`${event} Close button clicked`));
  };

  return (
    <>
      <MoreInfoButton topic="agreementRights" />
      <View>
        {agreements.map((agreement) => (
          <RightRow
            key={agreement.right}
            icon={agreement.icon}
            title={t(`settings.limitsAndRights.${agreement.text}`)}
            details={convertRightsToLocalizedString(rights[agreement.right], t)}
            onPress={onEdit && (() => openAgreementRightsModal(agreement))}
            automationId={agreement.id}
          />
        ))}
        {officeRights
          .filter(({ right }) => isCompany && rights[right])
          .map(({ right, text, icon, id }) => (
            <RightRow
              key={right}
              icon={icon}
              title={t(`settings.limitsAndRights.${text}`)}
              details={t('confirmation.yesno.yes')}
              automationId={id}
            />
          ))}
      </View>
    </>
  );
};
