// Renders the bank's marked-up texts natively: bold words, bullets, pressable links.
import { useRef } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { call, openExternalLink, sendMail } from '@/core/links/links';
import { useAuthenticationTokenSelector, useCustomerNumberSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { leaveFor } from '@/ui/flow/backSteps';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { countDepartures, usePlace } from '@/ui/navigation/place';
import { Text } from '@/ui/text/Text';
import { Typography } from '@/ui/theme/typography';
import { getHandoverUrl } from './handover';
import { isInternetBankPage, readLinkTarget, withProfileId } from './linkTargets';
import { readRichText } from './richText';
import { WebViewContent } from './WebViewContent';

/** One page at a time. On a slow line, its user may have gone on by the time that it comes. */
const useOpenSignedIn = () => {
  const place = usePlace();
  // A ref changes at once and without a new render, so a second press sees it even before React
  // has rendered again.
  const isOnItsWay = useRef(false);
  const { accessToken = '' } = useAuthenticationTokenSelector();
  const customerNumber = useCustomerNumberSelector();
  const { closeAllOpenModals, showSheet } = useModalProvider();
  const { showTechnicalError } = useErrorMessages();

  const open = async (address: string) => {
    // Taken before the wait and compared after it: if the count has gone from 3 to 4 meanwhile,
    // the user has left, and the page is dropped without a message.
    const departures = countDepartures(place);
    const targetUrl = withProfileId(address, customerNumber);
    // A failure becomes undefined once its error is shown, so `open` ends normally and the caller
    // can clear its flag.
    const uri = await getHandoverUrl(targetUrl, accessToken).catch(() => void showTechnicalError());
    if (!uri || countDepartures(place) !== departures) return;
    const show = () => {
      // The modals must close first, or the new sheet would be closed along with them.
      closeAllOpenModals();
      void showSheet(() => <WebViewContent uri={uri} token={accessToken} />);
    };
    leaveFor(show, { inModals: true });
  };

  return async (address: string) => {
    if (isOnItsWay.current) return;
    isOnItsWay.current = true;
    await open(address);
    // Cleared after a failure or a departure too, so that the link can be pressed again.
    isOnItsWay.current = false;
  };
};

export const useReplaceLinksInMessage = () => {
  const { t } = useTranslation();
  const openSignedIn = useOpenSignedIn();

  const openLink = (href: string) => {
    const target = readLinkTarget(href, t('ibankLangSuffix'));
    // The order decides who gets the token: mail and phone targets have no page to sign in to, a
    // page of the internet bank opens signed in, and any other address goes outside without the
    // token.
    if (target.kind === 'mail') sendMail(target.address);
    else if (target.kind === 'phone') call(target.number);
    else if (isInternetBankPage(target.address)) void openSignedIn(target.address);
    else openExternalLink(target.address);
  };

  /** Returns inline runs that flow as one paragraph inside the caller's own text element. */
  const replaceLinksInMessage = (
    message: string,
    textStyle?: StyleProp<TextStyle>,
    linkStyle?: StyleProp<TextStyle>,
  ) =>
    readRichText(message).map(({ text, isBold, target }, index) => {
      // The index keeps keys unique when two runs read the same, such as two links named "here".
      const key = `${index} ${text}`;
      return target ? (
        <Text key={key} role="link" style={[textStyle, linkStyle]} onPress={() => openLink(target)}>
          {text}
        </Text>
      ) : (
        <Text key={key} style={[textStyle, isBold && Typography.fontWeight.bold700]}>
          {text}
        </Text>
      );
    });

  return { replaceLinksInMessage };
};
