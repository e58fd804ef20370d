// Opens web pages in a sheet: the internet bank's signed in, all others without any token.
import type { Bank } from '@/core/graphql/bank';
import { getState } from '@/core/store/store';
import type { ModalOperations } from '@/ui/modal/ModalProvider';
import { getHandoverUrl } from './handover';
import type { WebViewMessage } from './pageMessages';
import { WebViewContent } from './WebViewContent';

/** The string at a path in a message; empty when missing. */
export const textAt = (message: unknown, ...path: string[]) => {
  const value = path.reduce(
    (owner, name) => (typeof owner === 'object' && owner !== null ? Reflect.get(owner, name) : undefined),
    message,
  );
  return typeof value === 'string' ? value : '';
};

export const resultCodeOf = (message?: WebViewMessage) => textAt(message, 'data', 'msg');

interface BankPage {
  title?: string;
  targetUrl: string;
  /** Of the action that opens it. */
  bank: Bank;
  /** Other messages leave the page open. By default the first one ends it. */
  isFinal?: (message: WebViewMessage) => boolean;
}

/**
 * Resolves once the sheet has closed: with the page's message, if it sent one. Rejects when the handover fails. A page
 * that comes late doesn't open over what the user has opened since.
 */
export const showBankPage = async (
  { showSheet }: Pick<ModalOperations, 'showSheet'>,
  { title, targetUrl, bank, isFinal = () => true }: BankPage,
  accessToken = getState().tokens.accessToken ?? '',
) => {
  const uri = await bank.waitFor(() => getHandoverUrl(targetUrl, accessToken));
  if (!uri || bank.wait?.hasBeenLeft()) return undefined;
  let result: WebViewMessage | undefined;
  await showSheet(({ onClose }) => (
    <WebViewContent
      title={title}
      uri={uri}
      token={accessToken}
      handleEvent={(message) => {
        if (!isFinal(message)) return;
        result ??= message;
        onClose();
      }}
    />
  ));
  return result;
};

export const showOutsidePage = ({ showSheet }: Pick<ModalOperations, 'showSheet'>, uri: string) =>
  showSheet(() => <WebViewContent uri={uri} token="" noHeader />);
