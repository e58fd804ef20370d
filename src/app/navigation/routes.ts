// The screens that the shell opens itself. Features declare theirs in their own `routes.tsx`.
import type { NavigatorScreenParams } from '@react-navigation/native';
import type { StackParams, TabParams } from '@/banking/navigation/routes';

/** The navigators take a plain record, which an interface is not. */
type Plain<Params> = { [Name in keyof Params]: Params[Name] };

export type TabParamList = Plain<TabParams>;

type ShellParams = {
  Overview: (NavigatorScreenParams<TabParamList> & { showWalletAdvertisement?: boolean }) | undefined;
  PendingBiometricServiceView: { pendingBioServiceData: string };
  BiometricLogin: undefined;
  ExtendedLogin: undefined;
  /** All there is while this version of the application has to be updated. */
  Update: undefined;
};

export type LoggedInParams = Plain<StackParams> & ShellParams;

export type LoggedOutParams = Pick<ShellParams, 'PendingBiometricServiceView' | 'Update'> & {
  AuthenticationKnownUserViewLoading: undefined;
  UserLoggedOutAuthentication: undefined;
  AuthenticateWithBiometricsView: undefined;
  AuthenticationKnownUserView: undefined;
  MainView: undefined;
  Authentication: undefined;
  Languages: undefined;
};

type ShellRoutes = ShellParams & LoggedOutParams;

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ShellRoutes {}
  }
}
