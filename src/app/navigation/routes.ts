// The screens that the shell opens itself. Features declare theirs in their own `routes.tsx`.
import type { NavigatorScreenParams } from '@react-navigation/native';
import type { StackParams, TabParams } from '@/banking/navigation/routes';

/** The navigators need a type with an implicit index signature, which an interface lacks. */
type Plain<Params> = { [Name in keyof Params]: Params[Name] };

export type TabParamList = Plain<TabParams>;

type ShellParams = {
  Overview: (NavigatorScreenParams<TabParamList> & { showWalletAdvertisement?: boolean }) | undefined;
  PendingBiometricServiceView: { pendingBioServiceData: string };
  BiometricLogin: undefined;
  ExtendedLogin: undefined;
  /** The only screen while an update is required. */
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
