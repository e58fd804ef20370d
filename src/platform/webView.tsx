// A web page inside the application. Nothing is cached, and its text ignores the system's font size.
import { type ComponentRef, useEffect, useRef, useState } from 'react';
import { WebView as NativeWebView } from 'react-native-webview';
import { openURL } from './links';
import { phoneServices } from './phoneServices';
import { navigationTarget, type WebViewProps } from './webPage';

const openOutside = (address: string) => {
  if (navigationTarget(address) !== 'blocked') openURL(address).catch(() => undefined);
};

const shouldLoad = ({ url }: { url: string }) => {
  if (navigationTarget(url) === 'page') return true;
  openOutside(url);
  return false;
};

/** Whether the storage of web pages is cleared. Otherwise a page could open in the last user's session. */
const useEmptyStorage = () => {
  const [isEmpty, setIsEmpty] = useState(false);
  useEffect(() => {
    phoneServices.clearWebStorage().then(
      () => setIsEmpty(true),
      () => setIsEmpty(true),
    );
  }, []);
  return isEmpty;
};

export const WebView = ({
  uri,
  headers,
  userAgent,
  onMessage,
  onLoad,
  loader,
  renderFailure,
}: WebViewProps) => {
  const page = useRef<ComponentRef<typeof NativeWebView>>(null);
  const [endedProcesses, setEndedProcesses] = useState(0);
  if (!useEmptyStorage()) return loader;
  return (
    <NativeWebView
      ref={page}
      // The system ends a page's process when memory is short, and its view would stay blank.
      key={endedProcesses}
      onRenderProcessGone={() => setEndedProcesses(endedProcesses + 1)}
      renderError={() => renderFailure(() => page.current?.reload())}
      // Android doesn't pass the first address through `shouldLoad`.
      source={navigationTarget(uri) === 'page' ? { uri, headers } : { uri: 'about:blank' }}
      // The package opens whatever fails this list in another application, without calling `shouldLoad`.
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={shouldLoad}
      onOpenWindow={({ nativeEvent }) => openOutside(nativeEvent.targetUrl)}
      allowFileAccess={false}
      userAgent={userAgent}
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data, nativeEvent.url)}
      onLoadEnd={onLoad}
      startInLoadingState
      renderLoading={() => loader}
      cacheEnabled={false}
      // Without the last page's cookies.
      incognito
      textZoom={100}
      overScrollMode="never"
      bounces={false}
    />
  );
};
