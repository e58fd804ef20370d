// A page of the bank, or of a partner, inside the application.
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { userAgent } from '@/core/device/device';
import { isAndroidWebViewEnabled } from '@/core/device/deviceState';
import { Events, emit } from '@/core/events';
import { openExternalLink } from '@/core/links/links';
import { setWebViewAvailability } from '@/core/store/misc';
import { useDispatch } from '@/core/store/selectors';
import { useSelector } from '@/core/store/store';
import { captureMessage } from '@/platform/errorReports';
import { WebView } from '@/platform/webView';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { CustomLoader } from '@/ui/feedback/CustomLoader';
import { LoadingFailed } from '@/ui/feedback/LoadingFailed';
import { SheetHeader } from '@/ui/flow/SheetHeader';
import { KeyboardAvoidingModalContainer } from '@/ui/layout/keyboard';
import { useTheme } from '@/ui/theme/theme';
import { pageHeaders } from './pageHeaders';
import {
  isAllowedSender,
  mayOpen,
  readPageMessage,
  requestedLink,
  type WebViewMessage,
} from './pageMessages';

interface Props {
  /**
   * Also the address against which the sender of each message is checked.
   */
  uri: string;
  /**
   * Passes through `pageHeaders`, which leaves it out for an address that isn't the bank's.
   */
  token: string;
  /** Receives every message of the page that isn't a link request. */
  handleEvent?: (message: WebViewMessage) => void;
  /** Called each time that a page has loaded, or has failed to. */
  onLoad?: () => void;
  /** Requests the page without HTTP headers, and so without the token. */
  noHeader?: boolean;
}

/**
 * Sorts a message whose sender has been accepted. A link request never reaches `handleEvent`: the
 * link is opened, or silently dropped when this sender may not open it. An empty link counts as no
 * request, so that message goes to the handler.
 */
const followMessage = (text: string, sender: string, handleEvent: Props['handleEvent']) => {
  try {
    const message = readPageMessage(text);
    const link = requestedLink(message);
    if (!link) handleEvent?.(message);
    else if (mayOpen(sender, link)) openExternalLink(link);
  } catch {
    // The text of the message isn't part of the report.
    captureMessage('WebView received message as string, aborting.', 'warning');
  }
};

export const WebViewWrapper = ({ uri, token, handleEvent, onLoad, noHeader = false }: Props) => {
  const { backgroundChampDefault } = useTheme().colorThemeTokens;
  const onMessage = (text: string, sender: string) => {
    // An embedded frame can post messages too, so the sender is checked before the text is even
    // parsed.
    if (isAllowedSender(sender, uri)) followMessage(text, sender, handleEvent);
  };

  return (
    <WebView
      uri={uri}
      headers={noHeader ? undefined : pageHeaders(uri, token)}
      userAgent={userAgent()}
      onMessage={onMessage}
      onLoad={onLoad}
      loader={
        <View style={styles.place}>
          <CustomLoader style={styles.loader} />
        </View>
      }
      renderFailure={(retry) => (
        <View style={[styles.place, { backgroundColor: backgroundChampDefault }]}>
          <LoadingFailed onRetry={retry} />
        </View>
      )}
    />
  );
};

/** A sheet's content: its header, and the page once the phone is known to have a working web view. */
export const WebViewContent = ({ title = '', ...page }: Props & { title?: string }) => {
  const dispatch = useDispatch();
  const { showErrorMessage } = useErrorMessages();
  const isAvailable = useSelector(({ misc }) => misc.webWiewAvailable);

  const checkAvailability = async () => {
    // A check that fails counts as a missing web view.
    const isEnabled = await isAndroidWebViewEnabled().catch(() => false);
    if (isEnabled) {
      // Setting the flag renders this component again, now with the page.
      dispatch(setWebViewAvailability(true));
      return;
    }
    // Without a web view the sheet would stay empty below its header, so it closes and the error
    // is shown instead.
    emit(Events.CLOSE_MODAL);
    showErrorMessage('webViewNotAvailableMessage');
  };

  // An effect event sees the latest `isAvailable` and `checkAvailability` without being a
  // dependency. `checkAvailability` is a new function on each render, so as a dependency it would
  // start the check again and again.
  const checkIfUnavailable = useEffectEvent(() => {
    if (!isAvailable) void checkAvailability();
  });
  // Runs on opening and when the flag changes. Once the flag is true it does nothing, so later
  // sheets show their page without a check.
  useEffect(() => checkIfUnavailable(), [isAvailable]);

  return (
    <>
      <SheetHeader title={title} />
      {isAvailable ? (
        <KeyboardAvoidingModalContainer style={styles.page}>
          <WebViewWrapper {...page} />
        </KeyboardAvoidingModalContainer>
      ) : null}
    </>
  );
};

/**
 * `place` stretches over the whole page area, so the loader and the failure view are centred in
 * it.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  place: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  loader: { width: 100, height: 100 },
});
