// A web page inside the application. Nothing is cached, and its text ignores the system's font size.
import { WebView as NativeWebView } from 'react-native-webview';
import { openURL } from './links';
import { navigationTarget, type WebViewProps } from './webPage';

const openOutside = (address: string) => {
  if (navigationTarget(address) !== 'blocked') openURL(address).catch(() => undefined);
};

const shouldLoad = ({ url }: { url: string }) => {
  if (navigationTarget(url) === 'page') return true;
  openOutside(url);
  return false;
};

export const WebView = ({ uri, headers, userAgent, onMessage, loader }: WebViewProps) => (
  <NativeWebView
    // Android doesn't pass the first address through `shouldLoad`.
    source={navigationTarget(uri) === 'page' ? { uri, headers } : { uri: 'about:blank' }}
    // The package opens whatever fails this list in another application, without calling `shouldLoad`.
    originWhitelist={['*']}
    onShouldStartLoadWithRequest={shouldLoad}
    onOpenWindow={({ nativeEvent }) => openOutside(nativeEvent.targetUrl)}
    allowFileAccess={false}
    userAgent={userAgent}
    onMessage={({ nativeEvent }) => onMessage(nativeEvent.data, nativeEvent.url)}
    startInLoadingState
    renderLoading={() => loader}
    cacheEnabled={false}
    // Otherwise a page gets the cookies, and so the session, of whoever has opened it before.
    incognito
    textZoom={100}
    overScrollMode="never"
    bounces={false}
  />
);
