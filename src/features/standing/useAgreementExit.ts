import { useNavigation } from '@react-navigation/native';
import { finishFlow } from '@/banking/navigation/rootNavigation';
import type { Routes } from '@/banking/navigation/routes';
import { useLeaveFinished } from '@/banking/navigation/useLeaveFinished';
import { ToastStyle } from '@/ui/feedback/Toast';
import { useModalProvider } from '@/ui/modal/ModalProvider';

type List = NonNullable<Routes['paymentsTab']>['showAgreements'];

/** Leaves an agreement's screen for the list, unless it `goesBack` to where it was opened. */
export const useAgreementExit = (list: List, { goesBack = false } = {}) => {
  const navigation = useNavigation();
  const leaveFinished = useLeaveFinished();
  const { showToast } = useModalProvider();

  /** Once the bank has confirmed a change. */
  const finish = (message: string) => {
    const keepsOrigin = goesBack && navigation.canGoBack();
    const showList = () => finishFlow({ name: 'paymentsTab', params: { showAgreements: list } });
    leaveFinished(keepsOrigin ? navigation.goBack : showList, { keepsOrigin });
    void showToast(message, ToastStyle.SUCCESS);
  };

  return { finish };
};
