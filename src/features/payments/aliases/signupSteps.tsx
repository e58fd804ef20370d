// The steps of the sign-up that only explain.
import BookUserIcon from 'lucide/dist/esm/icons/book-user.mjs';
import CircleCheckIcon from 'lucide/dist/esm/icons/circle-check.mjs';
import SmartphoneIcon from 'lucide/dist/esm/icons/smartphone.mjs';
import { registerMatomoEvent } from '@/core/reporting/analytics';
import { askForContactPermission } from '@/features/payments/recipients/contactsPermission';
import { useTranslation } from '@/i18n/useTranslation';
import { PrimaryButton } from '@/ui/buttons/PrimaryButton';
import { SecondaryButton } from '@/ui/buttons/SecondaryButton';
import { Notice } from '@/ui/feedback/Notice';
import { StepLayout } from '@/ui/flow/StepLayout';

/**
 * The steps know nothing of what follows them: each one reports through this single callback, and
 * whoever renders them decides the order.
 */
type Props = { onContinue: () => void };

export const SignupIntro = ({ onContinue }: Props) => {
  const { t } = useTranslation();
  const title = t('namePaymentSignup.intro.continueButton');

  // The event carries the translated title that the button shows, so its wording follows the
  // language of the app. It is registered before the step is left.
  const start = () => {
    registerMatomoEvent('Name payment sign up', 'Bind account phone number button click', title);
    onContinue();
  };

  return (
    <StepLayout centered footer={<PrimaryButton title={title} handleClick={start} />}>
      <Notice
        icon={SmartphoneIcon}
        title={t('namePaymentSignup.intro.title')}
        details={t('namePaymentSignup.intro.details')}
      />
    </StepLayout>
  );
};

export const ContactsPermission = ({ onContinue }: Props) => {
  const { t } = useTranslation();
  const allowTitle = t('namePaymentSignup.contactsPermission.allowButton');
  const denyTitle = t('namePaymentSignup.contactsPermission.denyButton');

  // Moves on only when the permission request ends in a truthy answer. Otherwise the step stays as
  // it is, and the user can press again or choose the other button, so a refusal in the request
  // never leaves them without a way on.
  const allow = async () => {
    registerMatomoEvent('Name payment contacts permission', 'Grant access button click', allowTitle);
    if (await askForContactPermission()) onContinue();
  };

  // Goes on without asking for the permission, so what follows must also work without access to
  // the contacts.
  const deny = () => {
    registerMatomoEvent('Name payment contacts permission', 'Deny access button click', denyTitle);
    onContinue();
  };

  return (
    <StepLayout
      centered
      footer={
        <>
          <PrimaryButton title={allowTitle} handleClick={allow} />
          <SecondaryButton title={denyTitle} handleClick={deny} />
        </>
      }
    >
      <Notice
        icon={BookUserIcon}
        title={t('namePaymentSignup.contactsPermission.title')}
        details={t('namePaymentSignup.contactsPermission.details')}
      />
    </StepLayout>
  );
};

/**
 * Closing is the same `onContinue` as in the other steps, here without an event of its own.
 */
export const SignupSuccess = ({ onContinue }: Props) => {
  const { t } = useTranslation();
  return (
    <StepLayout centered footer={<PrimaryButton title={t('info.closeButton')} handleClick={onContinue} />}>
      <Notice
        icon={CircleCheckIcon}
        title={t('namePaymentSignup.success.title')}
        details={t('namePaymentSignup.success.details')}
      />
    </StepLayout>
  );
};
