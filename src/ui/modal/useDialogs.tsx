// The dialogs that a call opens, and whose answer it returns.
import type { ReactNode } from 'react';
import { TextContent } from '@/ui/text/TextContent';
import { Description } from './Description';
import type { DialogOptions } from './Dialog';
import type { FooterOptions } from './ModalFooter';
import { useModalProvider } from './ModalProvider';
import { type ResultBody, ResultContent } from './ResultContent';

interface Question extends DialogOptions, FooterOptions {
  /** A text, whose links can be pressed, or an element. */
  details?: ReactNode;
  /** Called only by the No button, not when the question is dismissed. */
  onDecline?: () => void;
}

interface Notice extends DialogOptions {
  /** A text, whose links can be pressed, or an element. */
  body?: ReactNode;
}

interface Result extends ResultBody {
  status: 'success' | 'failure';
  title?: string;
  /** The next steps, each a `ModalActionRow`. */
  renderActions?: (onClose: () => void) => ReactNode;
}

const Explanation = ({ text }: { text?: ReactNode }) => (
  <Description>
    <TextContent text={text} />
  </Description>
);

export const useDialogs = () => {
  const { showDialog, showQuestion, showResultDialog } = useModalProvider();

  /** Asks a yes/no question, also over a sheet. Resolves with true only for Yes. */
  const confirm = async ({ details, onDecline, ...options }: Question) => {
    const ending = await showQuestion(() => <Explanation text={details} />, options);
    if (ending === 'declined') onDecline?.();
    return ending === 'confirmed';
  };

  /** Resolves with the value that the content picks, or with undefined when it is dismissed. */
  const choose = async <Value,>(
    renderContent: (pick: (value: Value) => void) => ReactNode,
    options: DialogOptions,
  ) => {
    let picked: Value | undefined;
    const createContent = ({ onClose }: { onClose: () => void }) =>
      renderContent((value) => {
        picked = value;
        onClose();
      });
    await showDialog(createContent, options);
    return picked;
  };

  /** Explains something. */
  const inform = ({ body, ...options }: Notice) =>
    void showDialog(() => body && <Explanation text={body} />, { status: 'info', ...options });

  /** Tells how something ended, over whatever the user has gone on to. Resolves when they have closed it. */
  const showResult = ({ status, title, renderActions, ...body }: Result) =>
    showResultDialog(
      ({ onClose }) => {
        const actions = renderActions?.(onClose);
        const isEmpty = !actions && !Object.values(body).some(Boolean);
        return isEmpty ? null : <ResultContent {...body}>{actions}</ResultContent>;
      },
      { title, status },
    );

  return { confirm, choose, inform, showResult };
};
