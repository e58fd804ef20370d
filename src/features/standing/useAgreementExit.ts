import { useNavigation } from '@react-navigation/native';
import { finishFlow } from '@/banking/navigation/rootNavigation';
import type { Routes } from '@/banking/navigation/routes';
import { useLeaveFinished } from '@/banking/navigation/useLeaveFinished';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';

type List = NonNullable<Routes['paymentsTab']>['showAgreements'];

/** The ways out of an agreement's screen: to the payments tab, unless it `goesBack` to where it was opened. */
export const useAgreementExit = (list: List, { goesBack = false } = {}) => {
  const navigation = useNavigation();
  const leaveFinished = useLeaveFinished();
  const { showToast } = useModalProvider();

  const leave = (params?: Routes['paymentsTab']) => {
    const keepsOrigin = goesBack && navigation.canGoBack();
    leaveFinished(keepsOrigin ? navigation.goBack : () => finishFlow({ name: 'paymentsTab', params }), {
      keepsOrigin,
    });
  };

  /** Once the bank has confirmed a change. */
  const finish = (message: string) => {
    leave({ showAgreements: list });
    void showToast(message, ToastStyle.SUCCESS);
  };

  return { leave, finish };
};
