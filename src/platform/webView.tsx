// A web page inside the application. It keeps nothing, and its text doesn't follow the phone's font size.
import { WebView as NativeWebView } from 'react-native-webview';
import type { WebViewProps } from './webPage';

export const WebView = ({ uri, headers, userAgent, onMessage, loader }: WebViewProps) => (
  <NativeWebView
    source={{ uri, headers }}
    userAgent={userAgent}
    onMessage={({ nativeEvent }) => onMessage(nativeEvent.data, nativeEvent.url)}
    startInLoadingState
    renderLoading={() => loader}
    cacheEnabled={false}
    textZoom={100}
    overScrollMode="never"
    bounces={false}
  />
);
