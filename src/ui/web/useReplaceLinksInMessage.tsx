// Renders the bank's marked-up texts natively: bold words, bullets, pressable links.
import type { StyleProp, TextStyle } from 'react-native';
import { call, openExternalLink, sendMail } from '@/core/links/links';
import { useAuthenticationTokenSelector, useCustomerNumberSelector } from '@/core/store/selectors';
import { useTranslation } from '@/i18n/useTranslation';
import { useErrorMessages } from '@/ui/errors/GlobalErrorViewProvider';
import { useModalProvider } from '@/ui/modal/ModalProvider';
import { Text } from '@/ui/text/Text';
import { Typography } from '@/ui/theme/typography';
import { getHandoverUrl } from './handover';
import { isInternetBankPage, readLinkTarget, withProfileId } from './linkTargets';
import { readRichText } from './richText';
import { WebViewContent } from './WebViewContent';

const useOpenSignedIn = () => {
  const { accessToken = '' } = useAuthenticationTokenSelector();
  const customerNumber = useCustomerNumberSelector();
  const { closeAllOpenModals, showSheet } = useModalProvider();
  const { showErrorMessage, showTechnicalError } = useErrorMessages();

  return async (address: string) => {
    try {
      const uri = await getHandoverUrl(withProfileId(address, customerNumber), accessToken);
      if (!uri) return;
      closeAllOpenModals();
      void showSheet(() => <WebViewContent uri={uri} token={accessToken} />);
    } catch (failure) {
      if (typeof failure === 'string') showErrorMessage(failure);
      else showTechnicalError();
    }
  };
};

export const useReplaceLinksInMessage = () => {
  const { t } = useTranslation();
  const openSignedIn = useOpenSignedIn();

  const openLink = (href: string) => {
    const target = readLinkTarget(href, t('ibankLangSuffix'));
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
