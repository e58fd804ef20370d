/*
 * Lists the rights that an authority gives over agreements and, for a company, the office rights
 * it includes. With `onEdit`, pressing an agreement row opens a dialog that starts from the
 * present level, and confirming hands the parent a function that changes this one right. Nothing
 * is kept here: the new level shows once the parent passes a changed `authority`.
 */
import BanknoteIcon from 'lucide/dist/esm/icons/banknote.mjs';
import FileTextIcon from 'lucide/dist/esm/icons/file-text.mjs';
import { View } from 'react-native';
import type { Authority } from '@/core/store/limitsAndRights';
import { useIsCompany } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { AutomationIds } from '@/ui/accessibility/automationIds';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { agreements } from './agreements';
import type { AuthorityEdit } from './editor/editorRules';
import { RightsSelectModal } from './editor/RightsSelectModal';
import { MoreInfoButton } from './MoreInfoButton';
import { RightRow } from './RightRow';
import { convertRightsToLocalizedString } from './rightsTexts';
import { track } from './track';

const ids = AutomationIds.limitsAndRights;

/**
 * Each `right` is read as a key of `authority.rights`, and each `text` completes a translation
 * key. These rows get no `onPress`, so they stay read-only even when `onEdit` is given.
 */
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

  // The dialog's level is that of the render in which the row was pressed.
  const openAgreementRightsModal = ({ right, text, event }: (typeof agreements)[number]) => {
    track(event);
    showDialog(
      ({ onClose }) => (
        <RightsSelectModal
          initial={rights[right]}
          onConfirm={(level) => {
            track(`${event} Confirm button clicked`);
            // Passes a function and not a finished edit, so the change builds on the latest state
            // and keeps the other rights that were edited before it.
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
