// A saver's rule, or an invitation to set one.
import CoinsIcon from 'lucide/dist/esm/icons/coins.mjs';
import type { DepositAgreement } from '@/banking/deposits/depositRecords';
import { useCanChangeDeposits } from '@/banking/deposits/useCanChangeDeposits';
import { useTranslation } from '@/i18n/useTranslation';
import { BannerNotification } from '@/ui/feedback/BannerNotification';
import { ValueRow } from '@/ui/lists/ValueRow';
import { describeRule } from './savingRule';

/**
 * `onSet` answers the invitation and `onChange` a tap on an existing rule, so that a parent can
 * treat the first choice differently.
 */
interface Props {
  agreement: DepositAgreement;
  onChange: () => void;
  onSet: () => void;
}

export const RuleOption = ({ agreement, onChange, onSet }: Props) => {
  const canChange = useCanChangeDeposits();
  const { t } = useTranslation();
  // Undefined when the agreement has no rule, so this text also decides which of the two forms
  // appears.
  const rule = describeRule(agreement, t);

  if (rule)
    return (
      <ValueRow
        icon={CoinsIcon}
        label={t('digitalSaver.register.collectionType.title')}
        value={rule}
        onPress={canChange ? onChange : undefined}
      />
    );
  // Without the right to change deposits, an existing rule is still shown but cannot be pressed,
  // whereas the invitation is dropped, as nobody could act on it.
  if (!canChange) return null;
  return (
    <BannerNotification
      title={t('digitalSaver.register.collectTypeTitle')}
      details={t('digitalSaver.register.collectTypeDetails')}
      buttonText={t('digitalSaver.register.collectTypeButtonText')}
      buttonAction={onSet}
    />
  );
};
