import type { ReactNode } from 'react';
import { ModalHeaderType } from './ModalHeader';
import { useModalProvider } from './ModalProvider';
import { type ResultBody, ResultContent } from './ResultContent';

const headerTypes = { success: ModalHeaderType.SUCCESS, failure: ModalHeaderType.FAILURE };

interface Result extends ResultBody {
  status: keyof typeof headerTypes;
  title?: string;
  /** The next steps, each a `ModalActionRow`. */
  renderActions?: (onClose: () => void) => ReactNode;
}

/** Tells how something ended, in place of any open modal. Resolves when the user has closed it. */
export const useShowResult = () => {
  const { showRegularModal } = useModalProvider();

  return ({ status, title, renderActions, ...body }: Result) =>
    showRegularModal(
      ({ onClose }) => {
        const actions = renderActions?.(onClose);
        const isEmpty = !actions && !Object.values(body).some(Boolean);
        return isEmpty ? null : <ResultContent {...body}>{actions}</ResultContent>;
      },
      { title, type: headerTypes[status] },
    );
};
