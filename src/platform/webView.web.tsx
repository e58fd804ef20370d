// An iframe. Its request can't carry custom headers, so a page that needs to know the user takes a
// one-time token in its address.
import { useEffect, useRef, useState } from 'react';
import { navigationTarget, type WebViewProps } from './webPage';

const isWebPage = (uri: string) => navigationTarget(URL.parse(uri, location.href)?.href ?? '') === 'page';

export const WebView = ({ uri, onMessage, onLoad, loader }: WebViewProps) => {
  const frame = useRef<HTMLIFrameElement>(null);
  const [isLoaded, setIsLoaded] = useState(false);

  useEffect(() => {
    const receive = ({ source, data, origin }: MessageEvent) => {
      if (source === frame.current?.contentWindow && typeof data === 'string') onMessage(data, origin);
    };
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, [onMessage]);

  return (
    <>
      {!isLoaded && loader}
      <iframe
        ref={frame}
        src={isWebPage(uri) ? uri : 'about:blank'}
        title={document.title}
        sandbox="allow-forms allow-popups allow-same-origin allow-scripts"
        onLoad={() => {
          setIsLoaded(true);
          onLoad?.();
        }}
        style={{ flex: 1, width: '100%', border: 0, display: isLoaded ? 'block' : 'none' }}
      />
    </>
  );
};
