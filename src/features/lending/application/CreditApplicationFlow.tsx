// The three steps of a credit-card application. They fill the order sheet.
import { useState } from 'react';
import {
  useAgreementSelector,
  useAuthenticatedUserProfileSelector,
  useCurrentAccountsSelector,
  useIsCompany,
  useProfileSelector,
} from '@/core/store/selectors';
import { compareObjects } from '@/core/values';
import { useTranslation } from '@/i18n/useTranslation';
import { AnimatedFlow } from '@/ui/flow/AnimatedFlow';
import { SheetHeader } from '@/ui/flow/SheetHeader';
import { type CreditCardOrderState, initialCreditCardOrderState } from './applicationState';
import { CreditLimitSelect } from './CreditLimitSelect';
import { CompanyContactData } from './contact/CompanyContactData';
import { PrivateContactData } from './contact/PrivateContactData';
import { CreditFinancials } from './submission/CreditFinancials';
import { CreditObligations } from './submission/CreditObligations';

interface Props {
  /**
   * Passed on to all three steps.
   */
  isVirtual: boolean;
  /** What `onBack` handed over, when the user returns to the application. */
  draft?: CreditCardOrderState;
  /** Back from the first step. Without entries there is no draft. */
  onBack: (draft?: CreditCardOrderState) => void;
  /**
   * Also called when the last step continues, not only for leaving early.
   */
  onClose: () => void;
}

/**
 * Owns the entries of all steps, so moving between them loses nothing. Each step gets the shared
 * state and `update`, and moves on through its own `onContinue`.
 */
export const CreditApplicationFlow = ({ isVirtual, draft, onBack, onClose }: Props) => {
  const applicant = {
    profile: useProfileSelector(),
    ownProfile: useAuthenticatedUserProfileSelector(),
    agreement: useAgreementSelector(),
    account: useCurrentAccountsSelector(),
  };
  // Computed once, when the flow mounts. Later changes of the profile or account in the store
  // don't alter it, so it remains a steady baseline for `hasEntries`.
  const [initial] = useState(() => initialCreditCardOrderState(applicant));
  // A draft replaces the starting state but not the baseline, so entries brought back in a draft
  // still count as entries.
  const [state, setState] = useState(draft ?? initial);
  const hasEntries = !compareObjects(state, initial);
  // Counts from 0 to 2. Back from 2 goes to 1, and back from 0 leaves the flow through `onBack`,
  // with the state only if something was entered.
  const [step, setStep] = useState(0);
  const isCompany = useIsCompany();
  const { t } = useTranslation();

  // Merges into the latest state rather than the rendered one, so two updates in a row both
  // survive.
  const update = (changes: Partial<CreditCardOrderState>) => setState((last) => ({ ...last, ...changes }));
  const props = { state, update, isVirtual };
  // Companies and private customers share the first step; the second and third differ.
  const CreditContactData = isCompany ? CompanyContactData : PrivateContactData;
  const LastStep = isCompany ? CreditFinancials : CreditObligations;

  return (
    <>
      <SheetHeader
        title={t('cardsView.ordering.title')}
        onBack={() => (step === 0 ? onBack(hasEntries ? state : undefined) : setStep(step - 1))}
        hasEntries={hasEntries}
      />
      <AnimatedFlow currentStep={step}>
        <CreditLimitSelect {...props} onContinue={() => setStep(1)} />
        <CreditContactData {...props} onContinue={() => setStep(2)} />
        <LastStep {...props} onContinue={onClose} />
      </AnimatedFlow>
    </>
  );
};
