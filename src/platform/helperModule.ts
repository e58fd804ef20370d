// Whether the system's web view is installed and enabled.
import { phoneServices } from './phoneServices';

export const HelperModule: { webViewEnabled(): Promise<unknown> } = {
  webViewEnabled: () => phoneServices.webViewEnabled(),
};
