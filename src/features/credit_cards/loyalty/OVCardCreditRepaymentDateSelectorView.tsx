/*
 * Lets the customer pick the day of the month on which the loyalty credit is repaid. A press on a
 * day first asks for consent if that day costs extra interest, then sends the change, leaves the
 * screen and shows a toast. The day in force comes from the card record, while a change still to
 * come is read from the contract, and the two together decide what a press on the marked day does.
 */
import { useNavigation } from '@react-navigation/native';
import CalendarClockIcon from 'lucide/dist/esm/icons/calendar-clock.mjs';
import { useState } from 'react';
import { WithCard } from '@/banking/cards/WithCard';
import type { ScreenProps } from '@/banking/navigation/routes';
import { useLeaveFinished } from '@/banking/navigation/useLeaveFinished';
import { useChange } from '@/banking/requests/useChange';
import { CardClass } from '@/core/enumerations';
import type { Orvandi } from '@/core/store/cardRecords';
import { FinePrint } from '@/features/credit_cards/FinePrint';
import { useTranslation } from '@/i18n/useTranslation';
import { ToastStyle } from '@/ui/feedback/Toast';
import { StepTitle } from '@/ui/flow/StepLayout';
import { Screen } from '@/ui/layout/Screen';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { useDialogs } from '@/ui/modal/useDialogs';
import { CircleGrid } from './CircleGrid';
import { changeOvPaymentDay } from './loyalty.changes';
import { trackLoyaltyCredit, useGetOVContract } from './loyaltyApi';
import { costsExtraInterest, REPAYMENT_DAYS } from './loyaltyRules';

const TEXTS = 'ovCard.repaymentDateSelector';

const DaySelector = ({ card, title }: { card: Orvandi; title: string }) => {
  const { t } = useTranslation();
  const navigation = useNavigation();
  const leaveFinished = useLeaveFinished();
  const { confirm: ask } = useDialogs();
  const { showToast } = useModalProvider();
  // Undefined while the contract is loading as well as when it holds no such day. Until it
  // arrives, the fine print is the general one.
  const pendingDay = useGetOVContract().data?.newPaymentDay;
  // Keeps the circles disabled after the request has ended, while the screen is being left, so a
  // second day can't be sent.
  const [isSaved, setSaved] = useState(false);
  const { run, isRunning } = useChange(changeOvPaymentDay, {
    name: ({ paymentDay }) => `${title} ${paymentDay}`,
    select: (data) => data.changeOVPaymentDay,
  });

  // Resolves to the answer itself, and reports a yes and a no alike before returning it.
  const acceptsExtraInterest = async (day: number) => {
    const isConfirmed = await ask({
      title: t(`${TEXTS}.extraInterestConfirmation.title`, { day }),
      details: t(`${TEXTS}.extraInterestConfirmation.details`),
      confirmTitle: t('confirmation.confirm.yes'),
      declineTitle: t('confirmation.confirm.no'),
      icon: CalendarClockIcon,
      showCloseButton: true,
    });
    trackLoyaltyCredit(`Repayment date later than 10 ${isConfirmed ? 'confirmation' : 'decline'} click`);
    return isConfirmed;
  };

  const changeDay = async (paymentDay: number) => {
    trackLoyaltyCredit('Repayment date select', String(paymentDay));
    // The order matters: the consent is asked only for days that need it, and a no returns before
    // anything is sent.
    if (costsExtraInterest(paymentDay) && !(await acceptsExtraInterest(paymentDay))) return;
    // On failure the screen stays open with its circles enabled again, as isSaved is still false.
    if (!(await run({ paymentDay })).ok) return;
    setSaved(true);
    leaveFinished(navigation.goBack, { keepsOrigin: true });
    void showToast(t(`${TEXTS}.futureRepaymentDay`, { date: paymentDay }), ToastStyle.SUCCESS);
  };

  // The mark shows the day in force, never the pending one, which appears in the fine print. Say
  // the card's day is 10 and newPaymentDay is 15: pressing 10 sends paymentDay 10 as a new change.
  // With no pending day, the same press just goes back.
  return (
    <Screen title={title} backDisabled={isRunning}>
      <StepTitle>{t(`${TEXTS}.heading`)}</StepTitle>
      <CircleGrid
        label={title}
        options={REPAYMENT_DAYS.map((day) => ({
          value: day,
          label: `${day}.`,
          isSelected: day === card.loanRepaymentDay,
        }))}
        disabled={isRunning || isSaved}
        // The present day is a change only in place of another that is to come.
        onSelect={({ value, isSelected }) =>
          isSelected && !pendingDay ? navigation.goBack() : changeDay(value)
        }
      />
      <FinePrint>
        {pendingDay ? t(`${TEXTS}.futureRepaymentDay`, { date: pendingDay }) : t(`${TEXTS}.fineprint`)}
      </FinePrint>
    </Screen>
  );
};

/**
 * Hands DaySelector a card that has been found. The card serves to mark the present day; the
 * change itself carries just the payment day.
 */
export const OVCardCreditRepaymentDateSelectorView = ({
  route,
}: ScreenProps<'OVCardCreditRepaymentDateSelector'>) => {
  const title = useTranslation().t(`${TEXTS}.title`);
  return (
    <WithCard cardClass={CardClass.OV} cardNumber={route.params?.cardNumber} title={title}>
      {(card) => <DaySelector card={card} title={title} />}
    </WithCard>
  );
};
