/*
 * Takes a customer out of the donation programme. The hook returns one function that runs a fixed
 * sequence: a warning to confirm, the request that revokes the agreement, a thank-you modal, and
 * the way back. A refusal by the customer or a failed request ends the sequence at that point, and
 * each outcome is tracked.
 */
import { useNavigation } from '@react-navigation/native';
import { CharityType } from '@/banking/cards/cardVocabulary';
import { useLeaveFinished } from '@/banking/navigation/useLeaveFinished';
import { useChange } from '@/banking/requests/useChange';
import { useTranslation } from '@/i18n/useTranslation';
import { useDialogs } from '@/ui/modal/useDialogs';
import { revokeAgreement } from './donation.changes';
import { PROGRAMME_NAME, ProgrammePicture, track } from './programme';

const texts = 'charity.charityDetails.APM01.unsubscribe';

/** Asks, ends the agreement, thanks the customer, and returns to the screen that opened the details. */
export const useWithdrawal = () => {
  const navigation = useNavigation();
  const leaveFinished = useLeaveFinished();
  const { confirm } = useDialogs();
  const { t } = useTranslation();
  const revoke = useChange(revokeAgreement, {
    name: t('partners.changeNames.withdrawal', { partner: PROGRAMME_NAME }),
    // The part of the response that the change takes as its result.
    select: (data) => data.revokeCharityAgreement,
  });

  const showUnsubscribeSuccessModal = () =>
    confirm({
      icon: <ProgrammePicture />,
      title: t(`${texts}.success`),
      details: t(`${texts}.successDetails`),
      buttons: 'confirmOnly',
      confirmTitle: t('info.closeButton'),
    });

  const withdraw = async () => {
    track('Cancel Kilvaru donation button clicked');
    const isConfirmed = await confirm({
      title: t(`${texts}.title`),
      details: t(`${texts}.content`),
      status: 'warning',
      showCloseButton: true,
    });
    if (!isConfirmed) return track('Don´t Cancel donation button clicked');

    track('Cancel donation button clicked');
    const outcome = await revoke.run({ partnerCode: CharityType.ZORMELIN });
    // After a failure the customer stays on the current screen, without the thank-you modal.
    if (!outcome.ok) return track('Kilvaru cancel unsuccessful');

    track('Kilvaru cancel successful');
    // Awaited, so that the screen is left after the modal has been answered and not from under it.
    await showUnsubscribeSuccessModal();
    track('Unsubscribed from Kilvaru');
    leaveFinished(navigation.goBack, { keepsOrigin: true });
  };

  // `isWithdrawing` follows the request, not the modals before and after it.
  return { withdraw, isWithdrawing: revoke.isRunning };
};
