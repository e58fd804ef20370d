import { CommonActions } from '@react-navigation/native';
import { rootNavigation } from '@/banking/navigation/rootNavigation';
import { phoneTime } from '@/core/clock';

const SETTINGS = 'NamePaymentSettings';

const flowScreens: readonly string[] = ['NamePaymentSignup', 'NamePaymentReassign'];

/** Shows the linked numbers in place of the screens of a finished change, which going back must not reach. */
export const returnToAliasSettings = (params?: { fromSettingsPane?: boolean }) =>
  rootNavigation.dispatch((state) => {
    const below = state.routes.filter(({ name }) => !flowScreens.includes(name));
    const routes =
      below.at(-1)?.name === SETTINGS
        ? below
        : [...below, { key: `${SETTINGS}-${phoneTime()}`, name: SETTINGS, params }];
    return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
  });
